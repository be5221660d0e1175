import Ionicons from '@expo/vector-icons/Ionicons';
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { CountryPicker } from '@/components/forms/CountryPicker';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';

import type { PhoneSignIn } from './usePhoneSignIn';

type Props = {
  signIn: PhoneSignIn;
  color?: string;
  style?: StyleProp<ViewStyle>;
  /** Rendered before the calling code. */
  children?: ReactNode;
};

/** Shows the calling code and opens the country picker. */
export function CountryButton({ signIn: { callingCode, changeCallingCode }, color, style, children }: Props) {
  const [isPicking, setIsPicking] = useState(false);
  return (
    <>
      <Touchable
        label={callingCode ? `Country code +${callingCode}` : 'Country code'}
        onPress={() => setIsPicking(true)}
        style={[styles.button, style]}
      >
        {children}
        <Text style={[styles.code, { color: color ?? palette.black }]}>{callingCode ? `+${callingCode}` : 'Code'}</Text>
        <Ionicons name="chevron-down" size={16} color={color ?? palette.grayLight} />
      </Touchable>
      <CountryPicker
        visible={isPicking}
        onClose={() => setIsPicking(false)}
        onPick={(country) => changeCallingCode(country.callingCode)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
  code: { fontSize: 16 },
});
