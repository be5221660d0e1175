import { useIsFocused } from '@react-navigation/native';
import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useRef } from 'react';

/** Refetches a query, with all of its loaded pages, whenever the screen regains focus. */
export function useRefetchOnReturn(queryKey: QueryKey) {
  const client = useQueryClient();
  const isFocused = useIsFocused();
  const wasLeft = useRef(false);
  const refetch = useEffectEvent(() => client.invalidateQueries({ queryKey }));
  useEffect(() => {
    if (isFocused && wasLeft.current) void refetch();
    wasLeft.current = !isFocused;
  }, [isFocused]);
}
