import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import { type ReactElement, Suspense } from 'react';

import { Loader } from '@/components/Loader';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';

const screenLayout = ({ children }: { children: ReactElement }) => (
  <Suspense fallback={<Loader />}>{children}</Suspense>
);

/** The look that both homes give their bar of tabs. */
export function tabBar(height: number) {
  const screenOptions: BottomTabNavigationOptions = {
    headerShown: false,
    sceneStyle: { backgroundColor: palette.pureWhite },
    tabBarActiveTintColor: palette.black,
    tabBarInactiveTintColor: '#757575',
    tabBarLabelStyle: { ...fontStyles.CircularStdBook, fontSize: 11 },
    tabBarLabelPosition: 'below-icon',
    tabBarHideOnKeyboard: true,
    tabBarStyle: {
      height,
      borderTopWidth: 1,
      borderTopColor: '#E0E0E0',
      backgroundColor: palette.pureWhite,
    },
  };
  return { screenLayout, screenOptions };
}
