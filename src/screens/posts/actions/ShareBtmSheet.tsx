import Ionicons from '@expo/vector-icons/Ionicons';
import { use, useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import type { Activity } from '@/api/records';
import { GuardContext } from '@/components/forms/guard';
import type { IconName } from '@/components/icons';
import { Sheet } from '@/components/overlays/Sheet';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { copyLink } from '@/features/selling/links';
import { debounce } from '@/lib/debounce';
import { sleep } from '@/lib/sleep';
import { currentRouteKey, goBack, navigationRef } from '@/navigation/rootNavigation';
import { shareLink } from '@/platform/share';
import { WENT_WRONG } from '@/state/community/requests';
import { LINK_COPIED, showSnackbar } from '@/state/snackbar';
import { type RootState, useAppSelector } from '@/state/store';

import type { PostSheetProps } from './openSheet';
import { ReShare } from './ReShare';

const WAIT = 500;

function mayReShare({ community: { follower_roles: roles }, communityMetadata }: RootState) {
  const mayPost = communityMetadata.has_spaces ? roles?.can_create_post : roles?.can_users_post;
  return !!(roles?.can_reshare_post && mayPost);
}

async function offerLink({ share_url: url, user_details }: Activity) {
  if (!url) return showSnackbar(WENT_WRONG);
  const title = user_details?.first_name ? `Post by ${user_details.first_name}` : 'Post';
  // Wait for our sheet to close before opening the system share sheet.
  await sleep(WAIT);
  if (await shareLink({ title, message: title, url })) showSnackbar(LINK_COPIED);
}

const later = debounce(async (action: () => void) => action(), WAIT);

function Ways({ post }: { post: Activity }) {
  const { ask, close } = use(GuardContext);
  const leave = (then: () => unknown) =>
    ask(() => {
      close();
      void then();
    });
  return (
    <View style={styles.ways}>
      <Way icon="link-outline" label="Copy Link" onPress={() => leave(() => copyLink(post.share_url))} />
      <Way icon="ellipsis-horizontal" label="Share Link" onPress={() => later(() => leave(() => offerLink(post)))} />
    </View>
  );
}

/** Share options for a post: re-share to the feed, copy the link, or send it to another app. */
export default function ShareBtmSheet({ post, place, screen }: PostSheetProps) {
  const [visible, setVisible] = useState(true);
  useEffect(
    () => navigationRef.addListener('state', () => void (currentRouteKey() === screen || setVisible(false))),
    [screen],
  );
  const reShares = useAppSelector(mayReShare);

  function stay() {
    if (currentRouteKey() !== screen) goBack();
    setVisible(true);
  }

  return (
    <Sheet
      label="Share"
      visible={visible}
      onClose={() => setVisible(false)}
      onStay={stay}
      height={reShares ? 75 : 20}
      grows={reShares}
    >
      {reShares && <ReShare post={post} place={place} />}
      <Ways post={post} />
    </Sheet>
  );
}

const Way = ({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    onPress={onPress}
    style={({ pressed }) => [styles.way, pressed && styles.pressed]}
  >
    <View style={styles.disc}>
      <Ionicons name={icon} size={24} color={palette.textBlack} />
    </View>
    <Text style={styles.label}>{label}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  ways: { flexDirection: 'row', gap: 24, paddingHorizontal: 16, paddingTop: 16 },
  way: { alignItems: 'center', gap: 8 },
  pressed: { opacity: 0.6 },
  disc: {
    width: 52,
    height: 52,
    borderRadius: 26,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.grayVar3,
  },
  label: { fontSize: 14, color: palette.textBlack },
});
