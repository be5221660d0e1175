import { QueryClient } from '@tanstack/react-query';

import { clearings } from './store';

/** Nothing is asked twice by itself, and a call without a network fails instead of waiting for one. */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: { retry: false, networkMode: 'always', refetchOnWindowFocus: false },
    mutations: { retry: false, networkMode: 'always' },
  },
});

clearings.subscribe(() => queryClient.clear());
