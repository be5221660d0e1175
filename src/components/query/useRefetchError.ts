import { useEffect, useEffectEvent } from 'react';

import { errorMessage } from '@/api';
import { showSnackbar } from '@/state/snackbar';

type Query = { data: unknown; error: unknown; isFetching: boolean };

/** Shows a snackbar when a request fails while earlier data stays on screen. `text` replaces the error's message. */
export function useRefetchError({ data, error, isFetching }: Query, text?: string) {
  const hasFailed = data !== undefined && !!error && !isFetching;
  const report = useEffectEvent(() => showSnackbar(text ?? errorMessage(error)));
  useEffect(() => {
    if (hasFailed) report();
  }, [hasFailed]);
}
