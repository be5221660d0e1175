import { StyleSheet, View } from 'react-native';

import { Chip } from '@/components/buttons/Chip';
import { SwitchRow } from '@/components/forms/SwitchRow';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { chosenSignInLook, signInLooks } from '@/config/signInLook';
import { restartApp } from '@/platform/restart';

/** localStorage keys read by the `.web.ts` device fakes. */
const settings = [
  { key: 'developer.os', on: 'ios', label: 'The phone is an iPhone' },
  { key: 'developer.storeUpdate', on: 'true', label: 'The store has an update' },
];

function tryLook(name: string) {
  localStorage.setItem('developer.signInLook', name);
  localStorage.setItem('developer.os', 'ios');
  restartApp();
}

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
    <Text style={styles.note}>Sign-in look, on iPhones only</Text>
    <View role="radiogroup" aria-label="Sign-in look" style={styles.looks}>
      {(['standard', ...signInLooks] as const).map((name) => (
        <Chip
          key={name}
          role="radio"
          label={name}
          selected={name === (chosenSignInLook() ?? 'standard')}
          onPress={() => tryLook(name)}
        />
      ))}
    </View>
    <Text style={styles.note}>The app starts anew after each change.</Text>
  </View>
);

const styles = StyleSheet.create({
  page: { padding: 16, gap: 8 },
  looks: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  note: { fontSize: 14, color: palette.grayLight },
});
