import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { ComponentType } from 'react';

import { useWording } from '@/components/text/wording';
import { navigate } from '@/navigation/rootNavigation';
import { useMarkHomeReady } from '@/state/links/openWhenReady';
import { useAppSelector } from '@/state/store';

import { tabRoutes } from '../routes/tabs';
import { tabBar } from './tabBar';
import { type ShownTab, shownTabs, TabIcon } from './tabs';

const Tab = createBottomTabNavigator();

/** The tab navigator of a white-label build, with the tabs configured for this member. */
export function HomeTabs() {
  useMarkHomeReady();
  const metadata = useAppSelector(({ communityMetadata }) => communityMetadata);
  const wording = useWording();

  const listeners = ({ page }: ShownTab) =>
    page && {
      tabPress: (event: { preventDefault: () => void }) => {
        event.preventDefault();
        navigate('CustomWebView', { auth: true, secret: metadata.toolsSecretKey, ...page });
      },
    };

  return (
    <Tab.Navigator {...tabBar(56)}>
      {shownTabs(metadata).map((shown) => (
        <Tab.Screen
          key={shown.name}
          name={shown.name}
          component={tabRoutes.tabs[shown.name].screen as ComponentType}
          initialParams={shown.params}
          // Remount when the params change, as they can with the feed space.
          navigationKey={JSON.stringify(shown.params)}
          listeners={listeners(shown)}
          options={{
            title: String(wording(shown.title)),
            tabBarIcon: (state) => <TabIcon shown={shown} {...state} />,
          }}
        />
      ))}
    </Tab.Navigator>
  );
}
