import Ionicons from '@expo/vector-icons/Ionicons';
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import type { IconName } from '@/components/icons';
import { BelowSnackbar } from '@/components/messages/BelowSnackbar';
import { Sheet } from '@/components/overlays/Sheet';
import { Image } from '@/components/pictures/Image';
import { NoContent } from '@/components/query/NoContent';
import { Text } from '@/components/text/Text';
import { SampleImage } from '@/config/app';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { useSignal } from '@/lib/signal';
import { navigate, openOverHome } from '@/navigation/rootNavigation';
import { ownPostCount } from '@/state/community/localChanges';
import { useAppSelector } from '@/state/store';

import { invite } from './invite';
import { BackRow } from './Step';

const COMPOSERS: { label: string; icon: IconName; open: (community?: string) => void }[] = [
  { label: 'Post', icon: 'create-outline', open: () => navigate('SharePost', { firstTimeUser: true }) },
  { label: 'Questions', icon: 'help-circle-outline', open: () => navigate('CommunityQuestion') },
  { label: 'Poll', icon: 'stats-chart-outline', open: () => navigate('CommunityPoll') },
  { label: 'Locked message', icon: 'lock-closed-outline', open: (commID) => navigate('SendLockedMessage', { commID }) },
];

export default function CommunityFirstTimeFeed() {
  const community = useAppSelector((state) => state.community);
  const { name, community_pic, community_id } = community;
  const isFocused = useIsFocused();
  const postCount = useSignal(ownPostCount);
  const [countAtStart] = useState(postCount);
  /** Set while the sheet is open. A new post closes it, because it would hide the message about the post. */
  const [openedAt, setOpenedAt] = useState<number>();

  return (
    <View style={styles.fill}>
      <BackRow onBack={() => openOverHome()}>
        <IconButton
          icon="share-social-outline"
          label="Share"
          color={palette.textBlack}
          onPress={() => invite(community)}
        />
      </BackRow>
      <View style={[styles.row, styles.community]}>
        <Image source={community_pic || SampleImage || undefined} style={styles.picture} />
        <Text accessibilityRole="header" numberOfLines={2} style={[textStyles.heading, styles.fill]}>
          {name || 'Community Name'}
        </Text>
      </View>
      <View style={styles.empty}>
        {postCount > countAtStart ? (
          <NoContent
            icon="checkmark-circle-outline"
            mainText="Your first post is live"
            subText="Members will see it when they join."
          />
        ) : (
          <NoContent icon="newspaper-outline" subText="Your community's posts will appear here." />
        )}
      </View>
      <BelowSnackbar style={styles.foot}>
        <IconButton
          icon="add"
          label="Create"
          size={32}
          color={palette.pureWhite}
          onPress={() => setOpenedAt(postCount)}
          style={styles.create}
        />
      </BelowSnackbar>
      {/* Sheets render above all screens, so this one hides while a composer is open. */}
      <Sheet label="Create" visible={openedAt === postCount && isFocused} onClose={() => setOpenedAt(undefined)}>
        {COMPOSERS.map(({ label, icon, open }) => (
          <Touchable key={label} label={label} highlight onPress={() => open(community_id)} style={styles.row}>
            <View style={styles.tile}>
              <Ionicons name={icon} size={24} color={palette.textBlack} />
            </View>
            <Text style={textStyles.label}>{label}</Text>
          </Touchable>
        ))}
      </Sheet>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 8 },
  community: { paddingBottom: 16, borderBottomWidth: 1, borderColor: palette.seperator },
  picture: { width: 48, height: 48, borderRadius: 24, backgroundColor: palette.itemSep },
  empty: { flex: 1, justifyContent: 'center' },
  tile: { padding: 12, borderRadius: 12, backgroundColor: palette.itemSep },
  foot: { alignItems: 'flex-end', padding: 16, paddingBottom: 24 },
  create: {
    width: 56,
    height: 56,
    borderRadius: 28,
    backgroundColor: themeColors.primary_color,
    boxShadow: '0 4px 12px rgba(0, 0, 0, 0.25)',
  },
});
