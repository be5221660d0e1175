import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';

import { communityApi } from '@/api';
import { setAppDump } from '@/state/appDump';
import { store, useAppSelector } from '@/state/store';

/** What the community says of itself. Where that can't be read, the screen asks again whenever it comes to the front. */
export function useAppDump() {
  const appDump = useAppSelector((state) => state.appDump);
  const [hasAsked, setHasAsked] = useState(false);
  useFocusEffect(
    useCallback(() => {
      if (store.getState().appDump.app_name) return;
      void communityApi
        .getAppDump()
        .then((answer) => store.dispatch(setAppDump(answer)))
        .catch(() => {})
        .then(() => setHasAsked(true));
    }, []),
  );
  return { appDump, isLoading: !hasAsked && !appDump.app_name };
}
