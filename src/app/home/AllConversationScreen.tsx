import { lazy } from 'react';

import { WHITE_LABEL } from '@/config/app';
import type { ScreenProps } from '@/navigation/params';

import { usePushNotifications } from '../notifications';
import { BottomTabs } from './BottomTabs';

const HomeTabsScreen = lazy(() => import('./HomeTabsScreen'));

/** The home screen: one community's tabs in white-label builds, otherwise the product's own. */
export function AllConversationScreen({ route: { params } }: ScreenProps<'Home'>) {
  usePushNotifications();
  return WHITE_LABEL ? <BottomTabs /> : <HomeTabsScreen tab={params?.tab} />;
}
