import { ActivityIndicator, Pressable, StyleSheet } from 'react-native';

import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

import { Text } from './Text';

type Props = {
  label: string;
  onPress: () => void;
  /** Shows that the work is under way, and takes no press meanwhile. */
  busy?: boolean;
  disabled?: boolean;
  /** For the less important choice. */
  quiet?: boolean;
  /** Black in place of the brand's colour. */
  dark?: boolean;
};

export function Button({ label, onPress, busy = false, disabled = false, quiet = false, dark = false }: Props) {
  const inactive = busy || disabled;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityState={{ busy, disabled: inactive }}
      disabled={inactive}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        quiet ? styles.quietButton : styles.fullButton,
        dark && styles.darkButton,
        disabled && !quiet && styles.disabledButton,
        pressed && styles.pressed,
      ]}
    >
      {busy ? (
        <ActivityIndicator color={quiet ? themeColors.primary_color : palette.pureWhite} />
      ) : (
        <Text style={quiet ? styles.quietLabel : styles.fullLabel}>{label}</Text>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { minHeight: 52, borderRadius: 12, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16 },
  fullButton: { backgroundColor: themeColors.primary_color },
  darkButton: { backgroundColor: palette.black },
  quietButton: { minHeight: 44 },
  disabledButton: { backgroundColor: palette.silver },
  pressed: { opacity: 0.7 },
  fullLabel: { ...fontStyles.CircularStdMedium, fontSize: 17, color: palette.pureWhite },
  quietLabel: { ...fontStyles.CircularStdMedium, fontSize: 16, color: themeColors.primary_color },
});
