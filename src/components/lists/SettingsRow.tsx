import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';

import type { IconName } from '../icons';

type Props = {
  title: string;
  hint: string;
  icon?: IconName;
  /** Shows a divider below the row. */
  ruled?: boolean;
  onPress: () => void;
};

/** A row that navigates to a settings screen. */
export const SettingsRow = ({ title, hint, icon, ruled = true, onPress }: Props) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={title}
    accessibilityHint={hint}
    onPress={onPress}
    style={({ pressed }) => [styles.row, ruled && styles.rule, pressed && styles.pressed]}
  >
    {icon && <Ionicons name={icon} size={18} color={palette.textBlack} />}
    <View style={styles.texts}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.hint}>{hint}</Text>
    </View>
    <Ionicons name="chevron-forward" size={20} color={palette.gray} />
  </Pressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  rule: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: palette.seperator },
  pressed: { opacity: 0.6 },
  texts: { flex: 1, gap: 4 },
  title: { ...fontStyles.CircularStdMedium, fontSize: 16, color: palette.textBlack },
  hint: { fontSize: 14, lineHeight: 20, color: palette.grayLight },
});
