import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, Text, View } from 'react-native';

import { IconButton } from '@/components/buttons/IconButton';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import type { Message } from '@/platform/chat/client';

import { useConversation } from '../conversation/context';
import { summaryOf } from '../messages/summary';
import { useMessageInputContext } from './MessageInputProvider';

/** Preview of the message being edited or replied to. */
export function ReferenceStrip({ message }: { message: Message }) {
  const { userId } = useConversation();
  const { editing, clearEditingState, clearQuotedMessageState } = useMessageInputContext();
  const sender = message.user.id === userId ? 'yourself' : message.user.name;
  return (
    <View style={styles.strip}>
      <View style={styles.icon}>
        <Ionicons name={editing ? 'pencil' : 'arrow-undo'} size={20} color={themeColors.primary_color} />
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.title}>
          {editing ? 'Editing message' : `Reply to ${sender}`}
        </Text>
        <Text numberOfLines={1} style={styles.text}>
          {summaryOf(message).text}
        </Text>
      </View>
      <IconButton
        icon="close"
        label={editing ? 'Cancel editing' : 'Cancel reply'}
        size={22}
        color={palette.grayLight}
        onPress={editing ? clearEditingState : clearQuotedMessageState}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 4, paddingTop: 8 },
  icon: { width: 44, alignItems: 'center' },
  texts: { flex: 1, gap: 2, paddingLeft: 8, borderLeftWidth: 3, borderColor: themeColors.primary_color },
  title: { ...fontStyles.CircularStdMedium, fontSize: 14, color: themeColors.primary_color },
  text: { fontSize: 14, color: palette.grayLight },
});
