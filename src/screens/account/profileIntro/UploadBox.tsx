import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, View } from 'react-native';

import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

import { Note } from './parts';

type Props = { label: string; note: string; onPress: () => void };

/** Placeholder shown until something is uploaded. */
export const UploadBox = ({ label, note, onPress }: Props) => (
  <View>
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityHint={note}
      onPress={onPress}
      style={({ pressed }) => [styles.box, pressed && styles.pressed]}
    >
      <Ionicons name="cloud-upload-outline" size={48} color={themeColors.primary_color} />
      <Text style={styles.label}>{label}</Text>
    </Pressable>
    <Note>{note}</Note>
  </View>
);

const styles = StyleSheet.create({
  box: {
    height: 200,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: 12,
    backgroundColor: palette.itemSep,
  },
  pressed: { opacity: 0.6 },
  label: { fontSize: 16, lineHeight: 22, color: palette.textBlack },
});
