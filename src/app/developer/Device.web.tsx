import { StyleSheet, View } from 'react-native';

import { SwitchRow } from '@/components/forms/SwitchRow';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { restartApp } from '@/platform/restart';

/** localStorage keys read by the `.web.ts` device fakes. */
const settings = [
  { key: 'developer.os', on: 'ios', label: 'The phone is an iPhone' },
  { key: 'developer.storeUpdate', on: 'true', label: 'The store has an update' },
];

/** Settings of the device that the browser simulates. */
export const Device = () => (
  <View style={styles.page}>
    {settings.map(({ key, on, label }) => {
      const isOn = localStorage.getItem(key) === on;
      return (
        <SwitchRow
          key={key}
          label={label}
          value={isOn}
          onChange={() => {
            localStorage.setItem(key, isOn ? '' : on);
            restartApp();
          }}
        />
      );
    })}
    <Text style={styles.note}>The app starts anew after each change.</Text>
  </View>
);

const styles = StyleSheet.create({
  page: { padding: 16, gap: 8 },
  note: { fontSize: 14, color: palette.grayLight },
});
