import { StyleSheet, View } from 'react-native';

import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

import { Text } from '../text/Text';
import { DialogButton } from './DialogButton';
import { DialogFrame } from './DialogFrame';

export type Question = {
  isVisible: boolean;
  closeModal: () => void;
  infoText: string;
  subText?: string;
  /** Label of the left (cancel) button. */
  option1: string;
  onContinue: () => void;
  /** Label of the right (confirm) button. */
  option2: string;
  onDone: () => void;
};

/** A confirmation dialog with two buttons. */
export function CustomModal(props: Question & { opt2Color?: string; isOverOthers?: boolean }) {
  const { isVisible, closeModal, infoText, subText, option1, onContinue, option2, onDone, opt2Color } = props;
  return (
    <DialogFrame
      label={infoText}
      visible={isVisible}
      onClose={closeModal}
      dim={0.1}
      hidesKeyboard
      isOverOthers={props.isOverOthers}
      style={styles.card}
    >
      <View style={styles.texts}>
        <Text style={styles.info}>{infoText}</Text>
        {subText ? <Text style={styles.sub}>{subText}</Text> : null}
      </View>
      <View style={styles.choices}>
        <DialogButton label={option1} color={palette.grayLight} onPress={onContinue} style={styles.half} />
        <View style={styles.between} />
        <DialogButton
          label={option2}
          color={opt2Color || themeColors.primary_color}
          onPress={onDone}
          style={styles.half}
        />
      </View>
    </DialogFrame>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 16, backgroundColor: palette.pureWhite, boxShadow: '0 8px 32px rgba(0, 0, 0, 0.2)' },
  texts: { padding: 24, gap: 8 },
  info: { ...fontStyles.CircularStdMedium, fontSize: 18, lineHeight: 24, textAlign: 'center' },
  sub: { fontSize: 14, lineHeight: 20, textAlign: 'center', color: palette.sheetText },
  choices: { flexDirection: 'row', minHeight: 60, borderTopWidth: 1, borderColor: palette.seperator },
  between: { width: 1, backgroundColor: palette.seperator },
  half: { flex: 1 },
});
