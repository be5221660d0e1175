import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { Avatar } from '@/components/avatars/Avatar';
import { letterColors } from '@/components/avatars/letterColors';
import { useSheet } from '@/components/overlays/useSheet';
import { useIsNarrow } from '@/components/sizes';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { useAuthor } from '@/state/community/author';
import { useAppSelector } from '@/state/store';

import { FeedModal } from './FeedModal';
import { NoFeed } from './NoFeed';
import type { FeedChoice } from './useFeedChoice';

/** A tint of the initial's colour. Only lower-case initials have one. */
function chipColor(text: string) {
  const color = letterColors[text.charAt(0)];
  return color ? `${color}26` : '#f8f4fa';
}

function FeedDropDown({ choice }: { choice: FeedChoice }) {
  const sheet = useSheet();
  const isNarrow = useIsNarrow();
  function open() {
    choice.clearSelectAll();
    sheet.open();
  }
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`Posting to : ${choice.text}`}
        onPress={open}
        style={({ pressed }) => [styles.dropDown, !isNarrow && styles.underName, pressed && styles.pressed]}
      >
        <Text style={styles.lead}>{'Posting to : '}</Text>
        <View style={[styles.chip, { backgroundColor: chipColor(choice.text) }]}>
          <Text numberOfLines={1} style={styles.feed}>
            {choice.text}
          </Text>
          <Ionicons name="chevron-down" size={14} color={palette.textBlack} />
        </View>
      </Pressable>
      <FeedModal visible={sheet.visible} choice={choice} onClose={sheet.close} />
    </>
  );
}

/** The author row of a composer, with a feed picker for admins. `children` render at the end of the row. */
export function ProfileView({ feeds, children }: { feeds?: FeedChoice; children?: ReactNode }) {
  const { first_name = '', last_name, profile_pic_url } = useAuthor();
  const isNarrow = useIsNarrow();
  const isAdmin = useAppSelector(({ community }) => community.follower_roles?.name.includes('ADMIN'));
  const hasFeeds = !!feeds?.hasSpaces && feeds.feeds.length > 0;
  const dropDown = hasFeeds && isAdmin && <FeedDropDown choice={feeds} />;
  return (
    <View>
      <View style={styles.row}>
        <Avatar uri={profile_pic_url} name={first_name} size={40} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.name}>
            {first_name} {last_name}
          </Text>
          {!isNarrow && dropDown}
        </View>
        {children}
      </View>
      {isNarrow && dropDown}
      {feeds?.hasSpaces && !hasFeeds && <NoFeed />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, alignItems: 'flex-start' },
  name: { ...fontStyles.CircularStdMedium, maxWidth: '100%', fontSize: 16, lineHeight: 22, color: palette.textBlack },
  dropDown: { maxWidth: '100%', minHeight: 44, flexDirection: 'row', alignItems: 'center' },
  // The touch target extends up over the name.
  underName: { marginTop: -22, paddingTop: 24 },
  pressed: { opacity: 0.6 },
  lead: { flexShrink: 0, fontSize: 13, color: palette.grayLight },
  chip: {
    flexShrink: 1,
    minHeight: 24,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: 12,
    borderColor: palette.inputBorder,
  },
  feed: { ...fontStyles.CircularStdMedium, flexShrink: 1, fontSize: 13, color: palette.textBlack },
});
