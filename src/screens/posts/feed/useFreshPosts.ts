import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { useSignal } from '@/lib/signal';
import { onReturn } from '@/state/queries';

import { hasOldPosts, isAtTop, readPosts, refreshOldFeed } from './loader';

/** Reads outdated posts again, and on each return those that couldn't be read. */
export function useFreshPosts(isTop: boolean) {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) isAtTop.set(isTop);
  }, [isFocused, isTop]);

  const isDue = useSignal(hasOldPosts) && isTop && isFocused;
  useEffect(() => {
    if (isDue) void readPosts();
  }, [isDue]);

  const refreshOld = useEffectEvent(() => isFocused && refreshOldFeed());
  useEffect(() => onReturn(refreshOld), []);
}
