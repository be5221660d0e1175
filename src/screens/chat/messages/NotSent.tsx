import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { Announced } from '@/components/text/Announced';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';

import { useConversation } from '../conversation/context';
import { sendVoiceMessage } from '../voice/voiceMessage';
import { RowButton, useRow } from './row';

const Choice = ({ label, color, onPress }: { label: string; color: string; onPress: () => void }) => (
  <RowButton onPress={onPress} style={styles.choice}>
    <View style={styles.pill}>
      <Text style={[styles.label, { color }]}>{label}</Text>
    </View>
  </RowButton>
);

/** Shown below a message that failed to send. */
export function NotSent() {
  const { channel, tryAgain } = useConversation();
  const { message, theme } = useRow();
  const voice = message.attachments.find(({ type }) => type === 'voice-message');
  return (
    <View style={styles.line}>
      <Ionicons aria-hidden name="alert-circle" size={16} color={palette.danger} />
      <Announced style={[styles.label, styles.problem]}>Not sent</Announced>
      <Choice
        label="Try again"
        color={theme.accent}
        onPress={() => (voice ? void sendVoiceMessage(channel, voice, message.id) : tryAgain(message))}
      />
      <Choice label="Delete" color={palette.grayLight} onPress={() => channel.removeLocalMessage(message.id)} />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-end', columnGap: 4 },
  label: { ...fontStyles.CircularStdMedium, fontSize: 13 },
  problem: { marginEnd: 4, color: palette.danger },
  choice: { minHeight: 44, justifyContent: 'center' },
  pill: { paddingHorizontal: 12, paddingVertical: 7, borderRadius: 16, backgroundColor: palette.pureWhite },
});
