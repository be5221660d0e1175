import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactElement } from 'react';
import { type ColorValue, Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import type { IconName } from '../icons';

type Props = {
  /** An Ionicons name, or an element for any other icon. */
  icon: IconName | ReactElement;
  /** For screen readers. */
  label: string;
  size?: number;
  color?: ColorValue;
  disabled?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

export const IconButton = ({ icon, label, size = 24, color, disabled, onPress, style }: Props) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [styles.button, style, pressed && styles.pressed, disabled && styles.disabled]}
  >
    {typeof icon === 'string' ? <Ionicons name={icon} size={size} color={color} /> : icon}
  </Pressable>
);

const styles = StyleSheet.create({
  button: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.4 },
  pressed: { opacity: 0.6 },
});
