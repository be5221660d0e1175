import { useEffect, useEffectEvent } from 'react';

import { currentRouteKey, navigationRef } from '@/navigation/rootNavigation';

/** Calls `hide` when the screen that the message has appeared on is left. */
export function useHideOnLeave(message: object | undefined, hide: () => void) {
  const onLeave = useEffectEvent(hide);
  useEffect(() => {
    const page = currentRouteKey();
    if (!message || !page) return;
    return navigationRef.addListener('state', () => {
      if (currentRouteKey() !== page) onLeave();
    });
  }, [message]);
}
