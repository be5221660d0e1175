import type { NetworkRoutes, NetworkTabs } from '@/navigation/params/network';

import { comingSoon } from '../comingSoon';
import type { Rows } from '../RouteStack';

export const networkRoutes = {
  Network: { screen: comingSoon('Network') },

  PeopleSearch: { screen: comingSoon('People') },
  PeopleProfile: { screen: comingSoon('Profile') },
} satisfies Rows<NetworkRoutes>;

export const networkTabs = {
  Network: { screen: comingSoon('Network') },
} satisfies Rows<NetworkTabs>;
