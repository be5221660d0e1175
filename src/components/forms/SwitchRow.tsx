import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, View } from 'react-native';

import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';

import type { IconName } from '../icons';
import { Text } from '../text/Text';
import { Switch } from './controls';

type Props = {
  icon?: IconName;
  label: string;
  note?: string;
  value: boolean;
  disabled?: boolean;
  onChange: (value: boolean) => void;
};

/** An on/off setting. Pressing the label also toggles it. */
export const SwitchRow = ({ icon, label, note, value, disabled = false, onChange }: Props) => (
  <View style={styles.row}>
    {icon && (
      <Ionicons
        aria-hidden
        name={icon}
        size={24}
        color={palette.textBlack}
        style={[styles.icon, !!note && styles.top]}
      />
    )}
    <Pressable
      accessible={false}
      tabIndex={-1}
      disabled={disabled}
      onPress={() => onChange(!value)}
      style={styles.texts}
    >
      <Text style={textStyles.body}>{label}</Text>
      {note && <Text style={textStyles.note}>{note}</Text>}
    </Pressable>
    <Switch
      accessibilityLabel={label}
      accessibilityHint={note}
      value={value}
      disabled={disabled}
      onValueChange={onChange}
    />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  icon: { marginRight: -8 },
  top: { alignSelf: 'flex-start' },
  texts: { flex: 1, justifyContent: 'center', gap: 4, minHeight: 48 },
});
