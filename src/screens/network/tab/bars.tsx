import { StyleSheet, View } from 'react-native';

import { IconButton } from '@/components/buttons/IconButton';
import { TabRow } from '@/components/buttons/TabRow';
import type { IconName } from '@/components/icons';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { UnreadBadge } from '@/features/chats/UnreadBadge';
import { goBack, navigate } from '@/navigation/rootNavigation';
import { useIsPushed } from '@/navigation/useIsPushed';
import { useChatUser } from '@/state/chat/chatHooks';

import { SectionBar } from '../SectionBar';

type IconProps = { icon: IconName; label: string; count: number; countsWhat: string; onPress: () => void };

const CountedIcon = ({ icon, label, count, countsWhat, onPress }: IconProps) => (
  <View>
    <IconButton
      icon={icon}
      label={count ? `${label}, ${count} ${countsWhat}` : label}
      color={palette.textBlack}
      onPress={onPress}
    />
    <View aria-hidden style={styles.badge}>
      <UnreadBadge count={count} />
    </View>
  </View>
);

export function TitleRow({ hasChats }: { hasChats: boolean }) {
  const isPushed = useIsPushed();
  const unread = useChatUser('total_unread_count') ?? 0;
  return (
    <View style={styles.titleRow}>
      {isPushed && (
        <IconButton icon="arrow-back" label="Back" color={palette.textBlack} onPress={goBack} style={styles.back} />
      )}
      <Text role="heading" style={styles.title}>
        Networking
      </Text>
      {hasChats && (
        <CountedIcon
          icon="chatbubbles-outline"
          label="Messages"
          count={unread}
          countsWhat="unread"
          onPress={() => navigate('Message&Invite')}
        />
      )}
    </View>
  );
}

const TABS = ['Groups', 'People'] as const;

export type Tab = (typeof TABS)[number];

export const TabSwitch = ({ active, onSelect }: { active: Tab; onSelect: (tab: Tab) => void }) => (
  <View style={styles.switch}>
    <TabRow
      look="switch"
      labels={[...TABS]}
      selected={TABS.indexOf(active)}
      onSelect={(index) => onSelect(TABS[index]!)}
    />
  </View>
);

type BarProps = { title: string; filterSize: number; onSearch: () => void; onFilter: () => void };

export const DiscoverBar = ({ title, filterSize, onSearch, onFilter }: BarProps) => (
  <SectionBar title={title}>
    <IconButton icon="search" label="Search" size={22} color={palette.textBlack} onPress={onSearch} />
    <CountedIcon icon="options-outline" label="Filter" count={filterSize} countsWhat="applied" onPress={onFilter} />
  </SectionBar>
);

const styles = StyleSheet.create({
  titleRow: { minHeight: 60, flexDirection: 'row', alignItems: 'center', paddingLeft: 16, paddingRight: 8 },
  back: { marginLeft: -12 },
  title: { ...textStyles.title, flex: 1 },
  // In line with the cards.
  switch: { marginHorizontal: -4 },
  badge: { position: 'absolute', top: -4, right: -4, pointerEvents: 'none' },
});
