import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { IconButton } from '@/components/IconButton';
import type { IconName } from '@/components/icons';
import { Sheet } from '@/components/Sheet';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { navigate } from '@/state/navigation/rootNavigation';
import { useAppSelector } from '@/state/store';

import { RoundIcon, SheetRow } from './sheetParts';

type Tile = { label: string; right: `can_${string}`; icon: IconName; open: (commID?: string) => void };

const tiles: Tile[] = [
  { label: 'Post', right: 'can_create_post', icon: 'create-outline', open: () => navigate('SharePost') },
  {
    label: 'Question',
    right: 'can_create_question',
    icon: 'chatbubbles-outline',
    open: () => navigate('CommunityInteraction'),
  },
  { label: 'Poll', right: 'can_create_poll', icon: 'stats-chart-outline', open: () => navigate('CommunityPoll') },
  { label: 'Quiz', right: 'can_create_qna', icon: 'bulb-outline', open: () => navigate('CommunityQuestion') },
  {
    label: 'Locked message',
    right: 'can_create_locked_message',
    icon: 'lock-closed-outline',
    open: (commID) => navigate('SendLockedMessage', { commID }),
  },
];

/** The feed's "+", and behind it what the member may create. */
export function PlusBtmSheet() {
  const commID = useAppSelector(({ community }) => community.community_id);
  const rights = useAppSelector(({ community }) => community.follower_roles);
  const isFocused = useIsFocused();
  const [isOpen, setIsOpen] = useState(false);
  const allowed = tiles.filter(({ right }) => rights?.[right]);
  if (isOpen && (!isFocused || !allowed.length)) setIsOpen(false);

  if (!allowed.length) return null;
  return (
    <>
      <IconButton
        icon="add"
        label="Create"
        size={30}
        color={palette.pureWhite}
        onPress={() => setIsOpen(true)}
        style={styles.button}
      />
      <Sheet visible={isOpen} onClose={() => setIsOpen(false)} height={(1 + allowed.length) * 8}>
        {allowed.map(({ label, icon, open }) => (
          <SheetRow
            key={label}
            label={label}
            before={<RoundIcon name={icon} color={palette.likeIconColor} />}
            onPress={() => {
              setIsOpen(false);
              open(commID);
            }}
          />
        ))}
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 13,
    bottom: 19,
    width: 52,
    height: 52,
    borderRadius: 26,
    backgroundColor: themeColors.primary_color,
    boxShadow: '0 4px 12px rgba(0, 0, 0, 0.25)',
  },
});
