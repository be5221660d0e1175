import { ActivityIndicator, StyleSheet } from 'react-native';

import { palette } from '@/config/palette';

import { DialogButton } from '../dialogs/DialogButton';
import { DialogFrame } from '../dialogs/DialogFrame';
import { Text } from '../text/Text';

type Props = { visible: boolean; text?: string; onCancel?: () => void };

const UPLOADING = 'Uploading might take few minutes\n Do not close this screen';

/** Blocks the screen during a large upload; only its "Cancel" button, if it has one, dismisses it. */
export const UploadDialog = ({ visible, text = UPLOADING, onCancel }: Props) => (
  <DialogFrame label="Uploading" visible={visible} onClose={() => {}} dim={0.7} style={styles.card}>
    <ActivityIndicator accessibilityLabel="Loading" size="large" color={palette.pureWhite} />
    <Text style={styles.text}>{text}</Text>
    {onCancel && <DialogButton label="Cancel" color={palette.pureWhite} onPress={onCancel} style={styles.cancel} />}
  </DialogFrame>
);

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 24, padding: 32, borderRadius: 12, backgroundColor: palette.blackVar },
  cancel: { alignSelf: 'stretch', marginTop: -8, marginBottom: -16 },
  text: { fontSize: 16, lineHeight: 24, textAlign: 'center', color: palette.pureWhite },
});
