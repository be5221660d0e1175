import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { fontStyles } from '@/config/fonts';

import { Text } from '../text/Text';

type Props = { label: string; color: string; onPress: () => void; style?: StyleProp<ViewStyle> };

export const DialogButton = ({ label, color, onPress, style }: Props) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.button, style, pressed && styles.pressed]}
  >
    <Text style={[styles.label, { color }]}>{label}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  button: { minHeight: 48, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 8, paddingVertical: 12 },
  pressed: { opacity: 0.7 },
  label: { ...fontStyles.CircularStdMedium, fontSize: 16, textAlign: 'center' },
});
