import { NavigationContext } from '@react-navigation/native';
import { CancelledError } from '@tanstack/react-query';
import { use, useState } from 'react';

import { errorMessage } from '@/api';
import { showReadError } from '@/state/snackbar';

type Result = { data: unknown; error: unknown };

/** True if earlier data hides the failure. Without any, the screen shows the error itself. */
const failedUnseen = (result: unknown) => {
  const { data, error } = (result ?? {}) as Partial<Result>;
  return data !== undefined && !!error && !(error instanceof CancelledError);
};

/**
 * Props for `PullToRefresh`. The spinner shows for a pull only, not for background refetches. `refetch` resolves to the
 * query's result, or to several; if one failed, a snackbar says so while the screen is in front.
 */
export function usePullToRefresh(refetch: () => unknown) {
  const navigation = use(NavigationContext);
  const [refreshing, setRefreshing] = useState(false);
  async function refresh() {
    setRefreshing(true);
    const results = [await refetch()].flat();
    setRefreshing(false);
    const failed = results.find(failedUnseen) as Result | undefined;
    if (failed && navigation?.isFocused() !== false) showReadError(errorMessage(failed.error));
  }
  return { refreshing, onRefresh: () => void refresh() };
}
