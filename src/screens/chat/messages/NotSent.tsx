import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { Announced } from '@/components/text/Announced';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';

import { useConversation } from '../conversation/context';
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
  const { channel, tryAgain, edit } = useConversation();
  const { message, theme } = useRow();
  const { id, refusal, text } = message;
  return (
    <View style={styles.line}>
      <View style={styles.reason}>
        <Ionicons aria-hidden name="alert-circle" size={16} color={palette.danger} />
        <Announced style={[styles.label, styles.problem]}>{refusal ? `Not sent: ${refusal}` : 'Not sent'}</Announced>
      </View>
      {refusal && !!text && <Choice label="Edit" color={theme.accent} onPress={() => edit(message)} />}
      <Choice label="Try again" color={theme.accent} onPress={() => tryAgain(message)} />
      <Choice label="Delete" color={palette.grayLight} onPress={() => channel.removeLocalMessage(id)} />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-end', columnGap: 4 },
  reason: { flexDirection: 'row', alignItems: 'center', gap: 4, maxWidth: '100%' },
  label: { ...fontStyles.CircularStdMedium, fontSize: 13 },
  problem: { flexShrink: 1, marginEnd: 4, color: palette.danger },
  choice: { minHeight: 44, justifyContent: 'center' },
  pill: { paddingHorizontal: 12, paddingVertical: 7, borderRadius: 16, backgroundColor: palette.pureWhite },
});
