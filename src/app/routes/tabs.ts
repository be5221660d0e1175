import { lazy } from 'react';

import type { Navigators } from '@/navigation/params';

import type { Rows } from '../RouteStack';
import { catalogHomeTabs, catalogTabs } from './catalog';
import { chatTabs } from './chat';
import { communityHomeTabs } from './community';
import { creatorTabs } from './creator';
import { networkTabs } from './network';
import { pluginsTabs } from './plugins';
import { postsTabs } from './posts';

const DrawerContent = lazy(() => import('../home/profile/DrawerContent'));
const NoScreen = () => null;

/**
 * The home's tab screens: `tabs` in white-label builds, `homeTabs` in the others.
 * The shell's own tabs are listed here because `shell.ts` imports the home, which imports this file.
 */
export const tabRoutes = {
  tabs: {
    ...catalogTabs,
    ...chatTabs,
    ...creatorTabs,
    ...networkTabs,
    ...pluginsTabs,
    ...postsTabs,
    // Never rendered: pressing the tab opens a web page.
    External: { screen: NoScreen },
    DrawerProfile: { screen: DrawerContent },
  },
  homeTabs: {
    ...catalogHomeTabs,
    ...communityHomeTabs,
    Drawer: { screen: DrawerContent },
  },
} satisfies { [N in 'tabs' | 'homeTabs']: Rows<Navigators[N]> };
