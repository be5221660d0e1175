import { useIsFocused } from '@react-navigation/native';
import type { UseQueryResult } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';

import { useToday } from '@/lib/clock';

/** Refetches outdated data when the screen gains focus, and on it when a day begins or the app is back in front. */
export function useRefetchInFront(query: UseQueryResult, isOutdated: () => boolean) {
  const isFocused = useIsFocused();
  const today = useToday();
  const check = useEffectEvent(() => {
    if (query.data !== undefined && isOutdated()) void query.refetch({ cancelRefetch: false });
  });
  useEffect(() => {
    if (!isFocused) return;
    check();
    const listener = AppState.addEventListener('change', (state) => state === 'active' && check());
    return () => listener.remove();
  }, [isFocused, today]);
}
