import { QueryClient } from '@tanstack/react-query';

import { clearings } from './store';

/** No retries or refetch on focus. Offline requests fail instead of waiting for the network. */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: { retry: false, networkMode: 'always', refetchOnWindowFocus: false },
    mutations: { retry: false, networkMode: 'always' },
  },
});

clearings.subscribe(() => queryClient.clear());
