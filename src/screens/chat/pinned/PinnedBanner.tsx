import Ionicons from '@expo/vector-icons/Ionicons';
import { useQuery } from '@tanstack/react-query';
import { Pressable, StyleSheet, Text as PlainText, View } from 'react-native';

import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { navigate } from '@/navigation/rootNavigation';
import type { ChatChannel } from '@/platform/chat/client';
import { useChannel } from '@/state/chat/chatHooks';

import { findPinned, holdsAllPinned } from './pinnedMessages';

/** Fetches the most recently pinned message. Returns null if the channel state already has it. */
async function findLacking(channel: ChatChannel) {
  const held = channel.state.pinnedMessages;
  const [first] = await findPinned(channel);
  return first && !held.some(({ id }) => id === first.id) ? first : null;
}

/** The most recently pinned message. Uses the live channel state while the search is loading or if it fails. */
function useLastPinned(channel: ChatChannel) {
  const last = useChannel(channel, ({ state }) => state.pinnedMessages.at(-1));
  const { data: lacking } = useQuery({
    queryKey: ['lastPinned', channel.cid],
    enabled: !useChannel(channel, holdsAllPinned),
    queryFn: () => findLacking(channel),
    gcTime: 0,
  });
  return lacking?.pinned_at && last?.pinned_at && lacking.pinned_at > last.pinned_at ? lacking : last;
}

export function PinnedBanner({ channel }: { channel: ChatChannel }) {
  const message = useLastPinned(channel);
  if (!message) return null;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`Pinned Message: ${message.text}`}
      onPress={() => navigate('PinnedMessageLists', { channelID: channel.id, channelType: channel.type })}
      style={({ pressed }) => [styles.banner, pressed && styles.pressed]}
    >
      <View style={styles.texts}>
        <View style={styles.line}>
          <Ionicons name="pin" size={14} color={themeColors.primary_color} />
          <Text style={styles.title}>Pinned Message</Text>
        </View>
        <PlainText numberOfLines={1} style={styles.text}>
          {message.text}
        </PlainText>
      </View>
      <Ionicons name="chevron-forward" size={18} color={palette.gray} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: palette.seperator,
    backgroundColor: palette.pureWhite,
  },
  pressed: { backgroundColor: palette.itemSep },
  texts: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  title: { ...fontStyles.CircularStdMedium, fontSize: 13, lineHeight: 18, color: themeColors.primary_color },
  text: { minHeight: 20, fontSize: 14, lineHeight: 20, color: palette.textBlack },
});
