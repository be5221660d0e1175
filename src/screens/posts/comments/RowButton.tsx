import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';

type Props = {
  text: string;
  /** Screen reader label, for when the text doesn't describe the action. */
  label?: string;
  icon?: ReactNode;
  color?: string;
  onPress: () => void;
};

/** A text button below a comment or beside the input. */
export const RowButton = ({ text, label = text, icon, color = palette.grayLight, onPress }: Props) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    onPress={onPress}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
  >
    {icon}
    {text ? <Text style={[styles.text, { color }]}>{text}</Text> : null}
  </Pressable>
);

const styles = StyleSheet.create({
  button: { minWidth: 44, minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 12 },
  pressed: { opacity: 0.6 },
  text: { ...fontStyles.CircularStdMedium, fontSize: 14 },
});
