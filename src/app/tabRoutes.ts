import { lazy } from 'react';

import { FeedScreen } from '@/screens/posts/feed/FeedScreen';
import type { Navigators } from '@/navigation/params';

import { comingSoon } from './comingSoon';
import type { Rows } from './RouteStack';

const DrawerContent = lazy(() => import('./home/profile/DrawerContent'));

/** The screens of the home's tabs: of white-label builds, and of the others. */
export const tabRoutes: { [N in 'tabs' | 'homeTabs']: Rows<Navigators[N]> } = {
  tabs: {
    Courses: { screen: comingSoon('Courses') },
    Feed: { screen: FeedScreen },
    DevaDave: { screen: comingSoon('Coaching') },
    Chats: { screen: lazy(() => import('@/screens/chat/list/Chats')) },
    Network: { screen: comingSoon('Network') },
    Money: { screen: comingSoon('Money') },
    Products: { screen: comingSoon('Products') },
    Offerings: { screen: comingSoon('Offerings') },
    Purchases: { screen: comingSoon('Purchases') },
    Dashboard: { screen: comingSoon('Dashboard') },
    Premium: { screen: comingSoon('Premium') },
    Tools: { screen: comingSoon('Tools') },
    // A press opens its page instead.
    External: { screen: () => null },
    DrawerProfile: { screen: DrawerContent },
  },
  homeTabs: {
    Communities: { screen: comingSoon('Communities') },
    ZovePay: { screen: comingSoon('Products') },
    Locked: { screen: comingSoon('Purchases') },
    Drawer: { screen: DrawerContent },
  },
};
