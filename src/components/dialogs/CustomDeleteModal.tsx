import { StyleSheet, View } from 'react-native';

import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';

import { Text } from '../text/Text';
import type { Question } from './CustomModal';
import { DialogButton } from './DialogButton';
import { DialogFrame } from './DialogFrame';

/** A confirmation dialog for deleting. */
export function CustomDeleteModal(props: Question) {
  const { isVisible, closeModal, infoText, subText, option1, onContinue, option2, onDone } = props;
  return (
    <DialogFrame label={infoText} visible={isVisible} onClose={closeModal} dim={0.5} hidesKeyboard style={styles.card}>
      <Text style={styles.info}>{infoText}</Text>
      {subText ? <Text style={styles.sub}>{subText}</Text> : null}
      <View style={styles.choices}>
        <DialogButton label={option1} color={palette.grayLight} onPress={onContinue} style={styles.cancel} />
        <DialogButton label={option2} color={palette.pureWhite} onPress={onDone} style={styles.remove} />
      </View>
    </DialogFrame>
  );
}

const styles = StyleSheet.create({
  card: { padding: 30, borderRadius: 16, backgroundColor: palette.pureWhite },
  info: { ...fontStyles.CircularStdMedium, fontSize: 24, lineHeight: 30, textAlign: 'center' },
  sub: {
    ...fontStyles.CircularStdLight,
    fontSize: 18,
    lineHeight: 24,
    marginTop: 8,
    textAlign: 'center',
    color: palette.hint,
  },
  choices: { flexDirection: 'row', gap: 20, marginTop: 30 },
  cancel: { flex: 1, borderWidth: 1, borderRadius: 5, borderColor: palette.grayLight },
  remove: { flex: 1, borderRadius: 5, backgroundColor: '#b82e2a' },
});
