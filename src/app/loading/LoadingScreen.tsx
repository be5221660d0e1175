import { type RouteProp, useFocusEffect, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';

import { Loader } from '@/components/query/Loader';
import type { Navigators } from '@/navigation/params';
import { openOverHome } from '@/navigation/rootNavigation';

import { loadingTargets } from './targets';

/** Resets the stack to the home, with this route's target on top. */
export function LoadingScreen() {
  const { name, params = {} } = useRoute<RouteProp<Navigators['main'], keyof typeof loadingTargets>>();
  useFocusEffect(
    useCallback(() => {
      let isLeft = false;
      // Deferred until the navigator has finished mounting this screen.
      setTimeout(async () => {
        const targets = await loadingTargets[name](params);
        if (!isLeft) openOverHome(...targets);
      });
      return () => {
        isLeft = true;
      };
    }, [name, params]),
  );
  return <Loader />;
}
