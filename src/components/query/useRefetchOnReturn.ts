import { useIsFocused } from '@react-navigation/native';
import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useRef } from 'react';

import { MINUTE } from '@/lib/units';

/**
 * Refetches a query, with all of its loaded pages, whenever the screen regains focus. A screen that was covered by a
 * form has usually been refetched already, when that was saved.
 */
export function useRefetchOnReturn(queryKey: QueryKey) {
  const client = useQueryClient();
  const isFocused = useIsFocused();
  const leftAt = useRef<number>(undefined);
  const refetch = useEffectEvent((since: number) => {
    const { dataUpdatedAt = 0, isInvalidated } = client.getQueryState(queryKey) ?? {};
    const isFresh = !isInvalidated && dataUpdatedAt > since && Date.now() - dataUpdatedAt < MINUTE;
    if (!isFresh) void client.invalidateQueries({ queryKey }, { cancelRefetch: false });
  });
  useEffect(() => {
    if (!isFocused) leftAt.current = Date.now();
    else if (leftAt.current) refetch(leftAt.current);
  }, [isFocused]);
}
