import { Pressable, StyleSheet, View } from 'react-native';
import { Switch } from 'react-native-paper';

import { Text } from '@/components/Text';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

type Props = { label: string; note: string; value: boolean; disabled: boolean; onChange: (value: boolean) => void };

export const PrivacySwitch = ({ label, note, value, disabled, onChange }: Props) => (
  <View style={styles.row}>
    <Pressable
      accessible={false}
      tabIndex={-1}
      disabled={disabled}
      onPress={() => onChange(!value)}
      style={styles.texts}
    >
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.note}>{note}</Text>
    </Pressable>
    <Switch
      accessibilityLabel={label}
      accessibilityHint={note}
      value={value}
      disabled={disabled}
      onValueChange={onChange}
      color={themeColors.primary_color}
    />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  texts: { flex: 1, gap: 4 },
  label: { fontSize: 16, lineHeight: 22 },
  note: { fontSize: 14, lineHeight: 20, color: palette.grayLight },
});
