import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';

import { communityApi } from '@/api';
import { setAppDump } from '@/state/slices/appDump';
import { store, useAppSelector } from '@/state/store';

/** Milliseconds to wait for the request before showing the form anyway. */
const PATIENCE = 5000;

/** The community's public configuration. If the request fails, it is retried whenever the screen gains focus. */
export function useAppDump() {
  const appDump = useAppSelector((state) => state.appDump);
  const [hasAsked, setHasAsked] = useState(false);
  useFocusEffect(
    useCallback(() => {
      if (store.getState().appDump.app_name) return;
      const goOn = () => setHasAsked(true);
      const timer = setTimeout(goOn, PATIENCE);
      void communityApi
        .getAppDump()
        .then((answer) => answer && store.dispatch(setAppDump(answer)))
        .catch(() => {})
        .then(goOn);
      return () => clearTimeout(timer);
    }, []),
  );
  return { appDump, isLoading: !hasAsked && !appDump.app_name };
}
