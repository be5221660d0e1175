import { lazy } from 'react';

import type { NetworkRoutes, NetworkTabs } from '@/navigation/params/network';

import type { Rows } from '../RouteStack';

const NetworkMain = lazy(() => import('@/screens/network/tab/NetworkMain'));

export const networkRoutes = {
  Network: { screen: NetworkMain },

  PeopleSearch: { screen: lazy(() => import('@/screens/network/people/PeopleSearch')) },
  PeopleProfile: { screen: lazy(() => import('@/screens/network/profile/PeopleProfile')) },
} satisfies Rows<NetworkRoutes>;

export const networkTabs = {
  Network: { screen: NetworkMain },
} satisfies Rows<NetworkTabs>;
