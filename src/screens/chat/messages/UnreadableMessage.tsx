import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, View } from 'react-native';

import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import type { Message } from '@/platform/chat/client';

import { useConversation } from '../conversation/context';
import { themeOf } from '../look/themes';
import { HOLD, opensMenu } from './row';

/** Replaces a message that fails to render. It keeps the menu, so that the message can be deleted. */
export function UnreadableMessage({ message }: { message: Message }) {
  const { userId, isInterestBased, openMenu } = useConversation();
  const { ownBubble, otherBubble } = themeOf(isInterestBased);
  const isOwn = message.user.id === userId;
  return (
    <View testID="message" style={[styles.row, isOwn && styles.own]}>
      <Pressable
        delayLongPress={HOLD}
        {...opensMenu(() => openMenu(message))}
        style={[styles.bubble, { backgroundColor: isOwn ? ownBubble : otherBubble }]}
      >
        <Ionicons aria-hidden name="alert-circle-outline" size={16} color={palette.grayLight} />
        <Text style={styles.text}>{"This message can't be shown."}</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'flex-start', paddingHorizontal: 15, paddingVertical: 4 },
  own: { alignItems: 'flex-end' },
  bubble: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: 16,
    boxShadow: '0 1px 1px rgba(0, 0, 0, 0.14)',
  },
  text: { flexShrink: 1, fontSize: 14, color: palette.grayLight },
});
