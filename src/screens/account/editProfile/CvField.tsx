import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, View } from 'react-native';

import { IconButton } from '@/components/buttons/IconButton';
import { FormGroup } from '@/components/forms/FormGroup';
import { Loader } from '@/components/query/Loader';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

type Props = { hasCv: boolean; isUploading: boolean; onUpload: () => void; onRemove: () => void };

export const CvField = ({ hasCv, isUploading, onUpload, onRemove }: Props) => (
  <FormGroup title="Upload CV">
    <View>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={hasCv ? 'Replace the CV' : 'Upload'}
        accessibilityState={{ busy: isUploading }}
        disabled={isUploading}
        onPress={onUpload}
        style={({ pressed }) => [styles.box, hasCv && styles.filled, pressed && styles.pressed]}
      >
        {isUploading ? (
          <Loader height={40} />
        ) : (
          <>
            <Ionicons
              name={hasCv ? 'document-text-outline' : 'cloud-upload-outline'}
              size={28}
              color={hasCv ? palette.grayLight : themeColors.primary_color}
            />
            <Text style={[styles.label, hasCv && styles.quiet]}>{hasCv ? 'Uploaded' : 'Upload'}</Text>
          </>
        )}
      </Pressable>
      {hasCv && !isUploading && (
        <IconButton
          icon="close-circle"
          label="Remove the CV"
          color={palette.danger}
          onPress={onRemove}
          style={styles.remove}
        />
      )}
    </View>
  </FormGroup>
);

const styles = StyleSheet.create({
  box: {
    minHeight: 96,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: palette.inputBorder,
  },
  filled: { backgroundColor: palette.itemSep },
  pressed: { opacity: 0.6 },
  label: { ...fontStyles.CircularStdMedium, fontSize: 16, lineHeight: 22, color: themeColors.primary_color },
  quiet: { color: palette.grayLight },
  remove: { position: 'absolute', top: 0, right: 0 },
});
