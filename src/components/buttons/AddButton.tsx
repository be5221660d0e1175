import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet } from 'react-native';

import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

import { Text } from '../text/Text';
import { disabledFill, faded } from './disabled';

type Props = {
  label: string;
  disabled?: boolean;
  /** Filled for a group's primary action; otherwise outlined. */
  filled?: boolean;
  /** The colour of an outlined button's label; the brand's by default. */
  tint?: string;
  onPress: () => void;
};

/** Adds an entry to a list in a form. */
export function AddButton({ label, disabled = false, filled = false, tint, onPress }: Props) {
  const color = filled ? palette.pureWhite : (tint ?? themeColors.primary_color);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityState={{ disabled }}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        filled && styles.filled,
        disabled && (filled ? disabledFill : faded),
        pressed && styles.pressed,
      ]}
    >
      <Ionicons name="add" size={20} color={color} />
      <Text style={[styles.label, { color }]}>{label}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    alignSelf: 'flex-start',
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 12,
    paddingRight: 20,
    borderWidth: 1,
    borderRadius: 22,
    borderColor: palette.inputBorder,
  },
  filled: { borderColor: 'transparent', backgroundColor: themeColors.primary_color },
  pressed: { opacity: 0.6 },
  label: { ...fontStyles.CircularStdMedium, fontSize: 16, lineHeight: 24 },
});
