import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { ComponentType } from 'react';

import { ScreenHeader } from '@/components/headers/ScreenHeader';
import type { IconName } from '@/components/icons';
import type { Navigators } from '@/navigation/params';
import { useMarkHomeReady } from '@/state/links/openWhenReady';

import { tabRoutes } from '../routes/tabs';
import { tabBar } from './tabBar';
import { TabBarIcon } from './tabs';

type HomeTab = keyof Navigators['homeTabs'];

const Tab = createBottomTabNavigator();

const looks: Record<HomeTab, { label: string; icon: IconName }> = {
  Communities: { label: 'Communities', icon: 'people' },
  ZovePay: { label: 'Products', icon: 'cart' },
  Locked: { label: 'Purchases', icon: 'wallet' },
  Drawer: { label: 'Profile', icon: 'person' },
};

/** The home of builds that aren't white-label. */
export default function HomeTabsScreen({ tab }: { tab?: string }) {
  useMarkHomeReady();
  return (
    <>
      <ScreenHeader title="ZOVE" hideBack />
      <Tab.Navigator initialRouteName={tab === 'olvopay' ? 'ZovePay' : 'Communities'} {...tabBar(60)}>
        {(Object.keys(looks) as HomeTab[]).map((name) => (
          <Tab.Screen
            key={name}
            name={name}
            component={tabRoutes.homeTabs[name].screen as ComponentType}
            options={{
              title: looks[name].label,
              tabBarIcon: (state) => <TabBarIcon icon={looks[name].icon} {...state} />,
            }}
          />
        ))}
      </Tab.Navigator>
    </>
  );
}
