import { type QueryKey, useQueryClient } from '@tanstack/react-query';

import { MINUTE } from '@/lib/units';

import { useOnRefocus } from '../useOnRefocus';

/**
 * Refetches a query, with all of its loaded pages, whenever the screen regains focus. A screen that was covered by a
 * form has usually been refetched already, when that was saved.
 */
export function useRefetchOnReturn(queryKey: QueryKey) {
  const client = useQueryClient();
  useOnRefocus((leftAt) => {
    const { dataUpdatedAt = 0, isInvalidated } = client.getQueryState(queryKey) ?? {};
    const isFresh = !isInvalidated && dataUpdatedAt > leftAt && Date.now() - dataUpdatedAt < MINUTE;
    if (!isFresh) void client.invalidateQueries({ queryKey }, { cancelRefetch: false });
  });
}
