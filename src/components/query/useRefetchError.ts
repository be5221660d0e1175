import { useEffect, useEffectEvent } from 'react';

import { errorMessage, ownMessage } from '@/api';
import { showReadError } from '@/state/snackbar';

import { useIsInFront } from '../useIsInFront';

type Query = { data: unknown; error: unknown; isFetching: boolean };

/**
 * Shows a snackbar when a request fails while earlier data stays on screen, unless another screen is in front. `text`
 * replaces the error's message.
 */
export function useRefetchError({ data, error, isFetching }: Query, text?: string) {
  const hasFailed = data !== undefined && !!error && !isFetching;
  const isInFront = useIsInFront();
  const report = useEffectEvent(() => isInFront && showReadError(text ? ownMessage(error, text) : errorMessage(error)));
  useEffect(() => {
    if (hasFailed) report();
  }, [hasFailed]);
}
