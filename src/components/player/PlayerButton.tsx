import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type { ReactElement } from 'react';
import { Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

import { palette } from '@/config/palette';

type Props = {
  /** A picture of the player's icon font, or one of another. */
  icon: keyof typeof MaterialIcons.glyphMap | ReactElement;
  label: string;
  size?: number;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<TextStyle>;
};

export const PlayerButton = ({ icon, label, size, onPress, style, iconStyle }: Props) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    onPress={onPress}
    style={({ pressed }) => [styles.button, style, pressed && styles.pressed]}
  >
    {typeof icon === 'string' ? (
      <MaterialIcons name={icon} size={size} color={palette.pureWhite} style={iconStyle} />
    ) : (
      icon
    )}
  </Pressable>
);

const styles = StyleSheet.create({
  button: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
});
