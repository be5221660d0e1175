import { ActivityIndicator, StyleSheet } from 'react-native';

import { palette } from '@/config/palette';

import { DialogFrame } from '../dialogs/DialogFrame';
import { Text } from '../text/Text';

/** Blocks the screen during a large upload; the user can't dismiss it. */
export const UploadDialog = ({ visible }: { visible: boolean }) => (
  <DialogFrame label="Uploading" visible={visible} onClose={() => {}} dim={0.7} style={styles.card}>
    <ActivityIndicator accessibilityLabel="Loading" size="large" color={palette.pureWhite} />
    <Text style={styles.text}>{'Uploading might take few minutes\n Do not close this screen'}</Text>
  </DialogFrame>
);

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 24, padding: 32, borderRadius: 12, backgroundColor: palette.blackVar },
  text: { fontSize: 16, lineHeight: 24, textAlign: 'center', color: palette.pureWhite },
});
