import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { menuGestures } from '@/components/overlays/menuGestures';
import { palette } from '@/config/palette';
import { UnreadBadge } from '@/features/chats/UnreadBadge';
import type { ChatChannel } from '@/platform/chat/client';

import { useMuted } from '../actions';
import { ChatPicture } from '../look/ChatPicture';
import { NameWithBadge } from '../look/NameWithBadge';
import { Ticks } from '../messages/Ticks';
import { usePinned } from './changes';
import { openChat } from './openChat';
import { OnlineDot } from './rowParts';
import { useRow } from './useRow';

type Props = { chat: ChatChannel; onMenu: (chat: ChatChannel) => void };

const PaidBadge = () => (
  <View accessible role="img" aria-label="Paid" style={styles.paidPlace}>
    <View style={styles.paid}>
      <Ionicons name="star" size={10} color={palette.pureWhite} />
    </View>
  </View>
);

const Mark = ({ icon, label }: { icon: 'volume-mute' | 'pin'; label: string }) => (
  <Ionicons role="img" aria-label={label} name={icon} size={16} color={palette.likeIconColor} />
);

/** A row of the Chats tab. */
export function ChatRow({ chat, onMenu }: Props) {
  const row = useRow(chat);
  const { title, picture, pictureName, other, isVerified, isPaid, preview, isUnsent, time, unread, ownMessage } = row;
  const isMuted = useMuted(chat);
  const isPinned = usePinned().includes(chat.cid);
  return (
    <Pressable
      accessibilityRole="button"
      testID={`chat:${title}`}
      onPress={() => openChat(chat, other)}
      {...menuGestures('Hide, mute or pin', () => onMenu(chat))}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View>
        <View aria-hidden>
          <ChatPicture uri={picture} name={pictureName} size={40} fontSize={20} />
        </View>
        {other?.online && <OnlineDot />}
        {isPaid && <PaidBadge />}
      </View>
      <View style={styles.lines}>
        <View style={styles.line}>
          <View style={styles.words}>
            <NameWithBadge name={title} verified={isVerified} style={styles.title} />
            {isMuted && <Mark icon="volume-mute" label="Muted" />}
          </View>
          {ownMessage && <Ticks channel={chat} message={ownMessage} />}
          <Text style={styles.small}>{time}</Text>
        </View>
        <View style={styles.line}>
          <View style={styles.words}>
            {preview.icon && (
              <Ionicons
                aria-hidden
                name={preview.icon}
                size={12}
                color={isUnsent ? palette.danger : palette.grayVar2}
              />
            )}
            <Text numberOfLines={1} style={[styles.small, styles.preview, isUnsent && styles.unsent]}>
              {preview.text}
            </Text>
          </View>
          {isPinned && <Mark icon="pin" label="Pinned" />}
          <UnreadBadge count={unread} />
        </View>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: 16, userSelect: 'none' },
  pressed: { backgroundColor: palette.itemSep },
  lines: { flex: 1, gap: 4, paddingVertical: 12, paddingRight: 16, borderBottomWidth: 1, borderColor: palette.itemSep },
  line: { minHeight: 20, flexDirection: 'row', alignItems: 'center', gap: 4 },
  words: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 4, marginRight: 4 },
  title: { fontSize: 15, color: palette.black },
  small: { fontSize: 12, color: palette.hint },
  preview: { flexShrink: 1 },
  unsent: { color: palette.danger },
  paidPlace: { position: 'absolute', top: -5, left: -5, width: 24, height: 24 },
  paid: {
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 2,
    borderColor: palette.pureWhite,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.gold,
  },
});
