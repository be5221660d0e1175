import { type RouteProp, useFocusEffect, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';

import { Loader } from '@/components/query/Loader';
import type { Navigators } from '@/navigation/params';
import { openOverHome } from '@/navigation/rootNavigation';

import { loadingTargets } from './targets';

/** Opens what its route is for on the home, in place of all else that was open. */
export function LoadingScreen() {
  const { name, params = {} } = useRoute<RouteProp<Navigators['main'], keyof typeof loadingTargets>>();
  useFocusEffect(
    useCallback(() => {
      // Not before the navigator is through with this screen.
      setTimeout(() => openOverHome(...loadingTargets[name](params)));
    }, [name, params]),
  );
  return <Loader />;
}
