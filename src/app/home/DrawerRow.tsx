import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactElement } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import type { IconName } from '@/components/icons';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';

type Props = {
  label: string;
  /** The name of an icon, or a picture. */
  icon: IconName | ReactElement | false;
  onPress: () => void;
  color?: string;
  selected?: boolean;
};

/** One line of a menu. */
export const DrawerRow = ({ label, icon, onPress, color = palette.textBlack, selected = false }: Props) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    accessibilityState={{ selected }}
    onPress={onPress}
    style={({ pressed }) => [styles.row, (selected || pressed) && styles.marked]}
  >
    <View style={styles.icon}>
      {typeof icon === 'string' ? <Ionicons name={icon} size={24} color={color} /> : icon}
    </View>
    <Text numberOfLines={2} style={[styles.label, { color }]}>
      {label}
    </Text>
  </Pressable>
);

export const Divider = () => <View style={styles.divider} />;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    marginRight: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  marked: { backgroundColor: '#f4f4f4', borderTopRightRadius: 24, borderBottomRightRadius: 24 },
  icon: { width: 32, alignItems: 'center' },
  label: { ...fontStyles.CircularStdBook, flex: 1, fontSize: 16, lineHeight: 20 },
  divider: { height: 1, marginVertical: 8, backgroundColor: palette.seperator },
});
