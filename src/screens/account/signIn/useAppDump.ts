import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';

import { communityApi } from '@/api';
import { setAppDump } from '@/state/slices/appDump';
import { store } from '@/state/store';
import { readIntoStore } from '@/state/storeReads';

/** Milliseconds to wait for the request before showing the form anyway. */
const PATIENCE = 5000;

/**
 * Fetches the community's public configuration into the store: on each mount, because signing in clears its custom
 * wording.
 */
export function useAppDump() {
  const [hasAsked, setHasAsked] = useState(false);
  const hasLoaded = useRef(false);
  useFocusEffect(
    useCallback(() => {
      if (hasLoaded.current) return;
      const goOn = () => setHasAsked(true);
      const timer = setTimeout(goOn, PATIENCE);
      void readIntoStore('appDump', async (isCurrent) => {
        const answer = await communityApi.getAppDump();
        if (!isCurrent()) return;
        hasLoaded.current = !!answer?.app_name;
        if (answer) store.dispatch(setAppDump(answer));
      })
        .catch(() => {})
        .then(goOn);
      return () => clearTimeout(timer);
    }, []),
  );
  return { isLoading: !hasAsked };
}
