import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';

import { communityApi } from '@/api';
import { setAppDump } from '@/state/slices/appDump';
import { store, useAppSelector } from '@/state/store';

/** Milliseconds to wait for the request before showing the form anyway. */
const PATIENCE = 5000;

/**
 * The community's public configuration. Fetched on each mount, because signing in clears its custom wording. A failed
 * request is retried whenever the screen gains focus.
 */
export function useAppDump() {
  const appDump = useAppSelector((state) => state.appDump);
  const [hasAsked, setHasAsked] = useState(false);
  const hasLoaded = useRef(false);
  useFocusEffect(
    useCallback(() => {
      if (hasLoaded.current) return;
      const goOn = () => setHasAsked(true);
      const timer = setTimeout(goOn, PATIENCE);
      void communityApi
        .getAppDump()
        .then((answer) => {
          hasLoaded.current = !!answer?.app_name;
          if (answer) store.dispatch(setAppDump(answer));
        })
        .catch(() => {})
        .then(goOn);
      return () => clearTimeout(timer);
    }, []),
  );
  return { appDump, isLoading: !hasAsked };
}
