import Ionicons from '@expo/vector-icons/Ionicons';
import { getLocales } from 'expo-localization';
import { useState } from 'react';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';

import { CountryPicker } from '@/components/forms/CountryPicker';
import { Text } from '@/components/text/Text';
import { showErrorToast } from '@/components/messages/toast';
import { useRequest } from '@/components/query/useRequest';
import { callingCountries } from '@/config/callingCountries';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { navigate } from '@/navigation/rootNavigation';

import { Consent } from './Consent';
import { Field } from './Field';
import { sendPhoneCode } from './sendCode';
import { Intro, SignInPage } from './SignInPage';
import { useAppDump } from './useAppDump';

const INDIA = callingCountries.IN.countryCallingCodes[0]!.slice(1);

/** Defaults to India, where most members live, whatever region their phone is set to. */
const firstCallingCode = () => (getLocales()[0]?.regionCode ? INDIA : undefined);

const OtherWay = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.otherWay, pressed && styles.pressed]}
  >
    <Text style={styles.otherWayText}>{label}</Text>
  </Pressable>
);

export default function SignInInputNumber() {
  const { appDump, isLoading } = useAppDump();
  const [callingCode, setCallingCode] = useState(firstCallingCode);
  const [isPicking, setIsPicking] = useState(false);
  const [number, setNumber] = useState('');
  const [isSending, run] = useRequest(showErrorToast);

  function send(typed: string) {
    Keyboard.dismiss();
    if (!callingCode) return showErrorToast('Please select country code');
    if (!typed.trim()) return showErrorToast('Please enter phone number');
    void run(async () => {
      const sent = await sendPhoneCode({ p_n: `+${callingCode}${typed}`, countryCode: callingCode });
      navigate('SignInInputOTP', { ...sent, cc: callingCode });
    });
  }

  function change(typed: string) {
    setNumber(typed);
    if (typed.length === 10 && callingCode === INDIA) send(typed);
  }

  return (
    <SignInPage title="Enter Phone Number" hideBack isLoading={isLoading || isSending} onNext={() => send(number)}>
      <Intro icon="call-outline" title="ENTER PHONE NUMBER">
        Please confirm your country code and enter your phone number.
      </Intro>
      <View style={styles.row}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={callingCode ? `Country code +${callingCode}` : 'Country code'}
          onPress={() => setIsPicking(true)}
          style={({ pressed }) => [styles.code, pressed && styles.pressed]}
        >
          <Text style={styles.codeText}>{callingCode ? `+${callingCode}` : 'Code'}</Text>
          <Ionicons name="chevron-down" size={16} color={palette.grayLight} />
        </Pressable>
        <Field
          placeholder="Enter number"
          inputMode="numeric"
          autoComplete="tel-national"
          // When returning from the next screen, the number is already filled in, so don't open the keyboard.
          autoFocus={!number}
          value={number}
          onChangeText={change}
          onSubmitEditing={() => send(number)}
          style={styles.number}
        />
      </View>
      <Consent {...appDump} />
      <View>
        <Text aria-hidden numberOfLines={1} style={styles.or}>
          -------------------------------- or --------------------------------
        </Text>
        <OtherWay label="Already a member? Login by email" onPress={() => navigate('EmailOTPLogin')} />
        {appDump.allow_user_name_password_login && (
          <OtherWay label="Login by user name" onPress={() => navigate('UsernamePasswordLogin')} />
        )}
      </View>
      <CountryPicker
        visible={isPicking}
        onClose={() => setIsPicking(false)}
        onPick={(country) => setCallingCode(country.callingCode)}
      />
    </SignInPage>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end' },
  code: {
    width: '25%',
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderBottomWidth: 1,
    borderColor: palette.blackVarient,
  },
  codeText: { fontSize: 16 },
  number: { flex: 1, height: 50, marginLeft: 12 },
  pressed: { opacity: 0.6 },
  or: { fontSize: 12, textAlign: 'center', color: palette.hint },
  otherWay: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  otherWayText: { fontSize: 15, color: themeColors.primary_color },
});
