import type { NetworkRoutes, NetworkTabs } from '@/navigation/params/network';

import { comingSoon } from '../comingSoon';
import type { Rows } from '../RouteStack';

export const networkRoutes: Rows<NetworkRoutes> = {
  Network: { screen: comingSoon('Network') },

  PeopleSearch: { screen: comingSoon('People') },
  PeopleProfile: { screen: comingSoon('Profile') },
};

export const networkTabs: Rows<NetworkTabs> = {
  Network: { screen: comingSoon('Network') },
};
