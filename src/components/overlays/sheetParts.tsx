import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { faded } from '@/components/buttons/disabled';
import type { IconName } from '@/components/icons';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

// Texts here skip the community's wording lookup, because they can be names or user input.

/** A title with a divider below it and `children` to its right. `SheetTitle` has a close button instead. */
export const SheetHeader = ({ title, children }: { title: string; children?: ReactNode }) => (
  <View style={styles.heading}>
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

type RowProps = {
  label: string;
  role?: 'button' | 'radio' | 'checkbox';
  checked?: boolean;
  disabled?: boolean;
  before?: ReactNode;
  /** Rendered right after the label. */
  badge?: ReactNode;
  /** Rendered at the end of the row. */
  mark?: ReactNode;
  minHeight?: number;
  onPress: () => void;
};

export const SheetRow = ({
  label,
  role = 'button',
  checked,
  disabled,
  before,
  badge,
  mark,
  minHeight = 44,
  onPress,
}: RowProps) => (
  <Pressable
    role={role}
    aria-label={label}
    aria-checked={checked}
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [styles.row, { minHeight }, pressed && styles.pressed, disabled && faded]}
  >
    {before}
    <View style={styles.texts}>
      <Text style={styles.label}>{label}</Text>
      {badge}
    </View>
    {mark}
  </Pressable>
);

export const Tick = () => <Ionicons name="checkmark-circle" size={22} color={palette.green} />;

export const RoundIcon = ({ name, color = themeColors.primary_color }: { name: IconName; color?: string }) => (
  <View style={styles.disc}>
    <Ionicons name={name} size={22} color={color} />
  </View>
);

const styles = StyleSheet.create({
  heading: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: 4,
    paddingLeft: 16,
    paddingRight: 8,
    borderBottomWidth: 1,
    borderColor: palette.seperator,
  },
  title: { ...fontStyles.CircularStdMedium, flex: 1, fontSize: 18, color: palette.textBlack },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  pressed: { backgroundColor: palette.itemSep },
  texts: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 11 },
  label: { flexShrink: 1, fontSize: 16, lineHeight: 22, color: palette.textBlack },
  disc: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: 2,
    borderRadius: 20,
    backgroundColor: palette.itemSep,
  },
});
