import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet } from 'react-native';

import type { IconName } from '@/components/icons';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { themeColors } from '@/config/theme';

type Props = { icon?: IconName; label: string; color?: string; background?: string; onPress: () => void };

/** A flat button on an offering's card. Buttons in a row share the width. */
export const ActionButton = ({ icon, label, color = themeColors.primary_color, background, onPress }: Props) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    onPress={onPress}
    style={({ pressed }) => [styles.button, { backgroundColor: background }, pressed && styles.pressed]}
  >
    {icon && <Ionicons name={icon} size={18} color={color} />}
    <Text style={[styles.label, { color }]}>{label}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 12,
    borderRadius: 8,
  },
  pressed: { opacity: 0.6 },
  label: { ...fontStyles.CircularStdBold, flexShrink: 1, fontSize: 14, letterSpacing: 0.5 },
});
