import { StyleSheet, View } from 'react-native';
import { Switch } from 'react-native-paper';

import { Text } from '@/components/Text';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { restartApp } from '@/platform/restart';

/** Keys of localStorage that the browser's stand-ins for a phone read. */
const settings = [
  { key: 'developer.os', on: 'ios', label: 'The phone is an iPhone' },
  { key: 'developer.storeUpdate', on: 'true', label: 'The store has an update' },
];

/** What the browser pretends to be. */
export const Device = () => (
  <View style={styles.page}>
    {settings.map(({ key, on, label }) => {
      const isOn = localStorage.getItem(key) === on;
      return (
        <View key={key} style={styles.row}>
          <Text style={styles.label}>{label}</Text>
          <Switch
            accessibilityLabel={label}
            value={isOn}
            onValueChange={() => {
              localStorage.setItem(key, isOn ? '' : on);
              restartApp();
            }}
            color={themeColors.primary_color}
          />
        </View>
      );
    })}
    <Text style={styles.note}>The app starts anew after each change.</Text>
  </View>
);

const styles = StyleSheet.create({
  page: { padding: 16, gap: 8 },
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 16 },
  label: { flex: 1, fontSize: 16, color: palette.textBlack },
  note: { fontSize: 14, color: palette.grayLight },
});
