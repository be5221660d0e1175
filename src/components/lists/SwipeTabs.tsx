import { type ReactNode, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { TabBar, TabView } from 'react-native-tab-view';

import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { isIoS } from '@/platform/os';

import { useWording } from '../text/wording';

export type SwipeTab<Key> = { key: Key; title: string; content: ReactNode };

type Props<Key> = {
  tabs: readonly SwipeTab<Key>[];
  /** Set it to control the selection. A missing key selects the first tab. */
  selected?: Key;
  /** Called after a press and after a swipe. */
  onSelect?: (key: Key) => void;
};

/**
 * Tabs with swipeable pages; fills its parent. A page mounts when it is first shown, then stays mounted. Up to three
 * tabs share the width, more scroll.
 */
export function SwipeTabs<Key extends string>({ tabs, selected, onSelect }: Props<Key>) {
  const wording = useWording();
  const { width } = useWindowDimensions();
  const [own, setOwn] = useState<Key>();
  if (!tabs.length) return null;

  const routes = tabs.map(({ key, title }) => ({ key, title: wording(title) }));
  const index = tabs.findIndex(({ key }) => key === (selected ?? own));

  function select(position: number) {
    const tab = tabs[position];
    if (!tab) return;
    setOwn(tab.key);
    onSelect?.(tab.key);
  }

  return (
    <TabView
      lazy
      navigationState={{ index: Math.max(0, index), routes }}
      onIndexChange={select}
      initialLayout={{ width }}
      commonOptions={options}
      renderScene={({ route }) => tabs.find(({ key }) => key === route.key)?.content}
      renderTabBar={(bar) => (
        <TabBar
          {...bar}
          scrollEnabled
          activeColor={palette.blackVar}
          inactiveColor={palette.grayLight}
          pressColor={palette.seperator}
          pressOpacity={0.6}
          style={styles.bar}
          tabStyle={[styles.tab, { minWidth: bar.layout.width / Math.min(3, tabs.length) }]}
          indicatorStyle={styles.indicator}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  bar: {
    borderBottomWidth: 1,
    borderColor: palette.seperator,
    backgroundColor: palette.pureWhite,
    elevation: 0,
    boxShadow: 'none',
  },
  tab: { width: 'auto', paddingHorizontal: 12 },
  label: { ...fontStyles.CircularStdMedium, fontSize: isIoS ? 18 : 16 },
  indicator: { height: 2, backgroundColor: palette.blackVar },
});

const options = { labelStyle: styles.label };
