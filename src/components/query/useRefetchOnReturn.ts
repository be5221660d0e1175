import { type QueryKey, useQueryClient } from '@tanstack/react-query';

import { useOnRefocus } from '../useOnRefocus';

/** Refetches a query, with all of its loaded pages, whenever the screen regains focus. */
export function useRefetchOnReturn(queryKey: QueryKey) {
  const client = useQueryClient();
  useOnRefocus(() => client.invalidateQueries({ queryKey }));
}
