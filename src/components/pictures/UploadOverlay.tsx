import Ionicons from '@expo/vector-icons/Ionicons';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';

import { Touchable } from '../buttons/Touchable';
import { Text } from '../text/Text';

type Props = {
  /** What is uploaded, for screen readers. */
  name: string;
  upload: { isUploading: boolean; hasFailed: boolean; retry: () => void };
};

/** Covers a preview with a spinner while it uploads, and with "Retry" after a failure. */
export function UploadOverlay({ name, upload: { isUploading, hasFailed, retry } }: Props) {
  if (hasFailed) {
    return (
      <Touchable
        label={`Retry ${name}`}
        accessibilityHint="Its upload failed"
        onPress={retry}
        style={[StyleSheet.absoluteFill, styles.cover, styles.failed]}
      >
        <Ionicons name="refresh" size={24} color={palette.pureWhite} />
        <Text style={styles.retry}>Retry</Text>
      </Touchable>
    );
  }
  if (!isUploading) return null;
  return (
    <View style={[StyleSheet.absoluteFill, styles.cover, styles.uploading]}>
      <ActivityIndicator accessibilityLabel={`Uploading ${name}`} color={palette.pureWhite} />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { alignItems: 'center', justifyContent: 'center' },
  uploading: { pointerEvents: 'none', backgroundColor: palette.pictureShade },
  failed: { backgroundColor: `${palette.danger}B3` },
  retry: { ...textStyles.label, color: palette.pureWhite },
});
