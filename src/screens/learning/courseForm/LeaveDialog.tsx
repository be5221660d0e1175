import { StyleSheet } from 'react-native';

import { DialogButton } from '@/components/dialogs/DialogButton';
import { DialogFrame } from '@/components/dialogs/DialogFrame';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';

const QUESTION = 'Are you sure you want to discard changes?';

type Props = { onStay: () => void; onDiscard: () => void; onKeep: () => void };

/** Asks what should become of an unfinished course. */
export const LeaveDialog = ({ onStay, onDiscard, onKeep }: Props) => (
  <DialogFrame label={QUESTION} visible onClose={onStay} dim={0.5} hidesKeyboard isOverOthers style={styles.card}>
    <Text style={styles.question}>{QUESTION}</Text>
    <DialogButton label="No ! STAY HERE" color={palette.textBlack} onPress={onStay} style={styles.button} />
    <DialogButton label="Yes ! GO BACK" color={palette.danger} onPress={onDiscard} style={styles.button} />
    <DialogButton
      label="I will complete it later"
      color={themeColors.primary_color}
      onPress={onKeep}
      style={styles.button}
    />
  </DialogFrame>
);

const styles = StyleSheet.create({
  card: { borderRadius: 12, backgroundColor: palette.pureWhite },
  question: { ...textStyles.heading, padding: 24, textAlign: 'center' },
  button: { borderTopWidth: 1, borderColor: palette.seperator },
});
