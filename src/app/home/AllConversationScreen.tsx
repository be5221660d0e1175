import { lazy } from 'react';

import { WHITE_LABEL } from '@/config/app';
import type { ScreenProps } from '@/navigation/params';

import { usePushNotifications } from '../notifications';
import { BottomTabs } from './BottomTabs';

const HomeTabsScreen = lazy(() => import('./HomeTabsScreen'));

/** The home: of one creator's community, or of the product itself. */
export function AllConversationScreen({ route: { params } }: ScreenProps<'Home'>) {
  usePushNotifications();
  return WHITE_LABEL ? <BottomTabs /> : <HomeTabsScreen tab={params?.tab} />;
}
