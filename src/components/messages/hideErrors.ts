import { useEffect, useEffectEvent } from 'react';

import { currentRouteKey, navigationRef } from '@/navigation/rootNavigation';
import { hideSnackbar, snackbarMessage } from '@/state/snackbar';

import { shownToast } from './toast';

/** Call it when a new attempt starts. An error that offers an action, such as a failed upload's, stays. */
export function hideErrors() {
  if (!snackbarMessage.get()?.action) hideSnackbar();
  if (shownToast.get()?.icon === 'danger') shownToast.set(undefined);
}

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
