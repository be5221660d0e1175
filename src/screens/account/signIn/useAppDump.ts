import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';

import { communityApi } from '@/api';
import { setAppDump } from '@/state/slices/appDump';
import { store, useAppSelector } from '@/state/store';

/** The form doesn't wait longer. */
const PATIENCE = 5000;

/** What the community says of itself. Where that can't be read, the screen asks again whenever it comes to the front. */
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
