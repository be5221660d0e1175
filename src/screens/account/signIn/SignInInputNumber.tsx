import { getLocales } from 'expo-localization';
import { StyleSheet, View } from 'react-native';

import { Intro, StepPage } from '@/components/forms/StepPage';
import { showErrorToast } from '@/components/messages/toast';
import { palette } from '@/config/palette';
import { INDIA } from '@/lib/format/phoneNumber';
import { navigate } from '@/navigation/rootNavigation';

import { CountryButton } from './CountryButton';
import { EndedNotice } from './EndedNotice';
import { Field } from './Field';
import { SignInLinks } from './SignInLinks';
import { useAppDump } from './useAppDump';
import { usePhoneSignIn } from './usePhoneSignIn';

/** Defaults to India, where most members live, whatever region their phone is set to. */
const firstCallingCode = () => (getLocales()[0]?.regionCode ? INDIA : undefined);

export default function SignInInputNumber() {
  const { isLoading } = useAppDump();
  const signIn = usePhoneSignIn({
    firstCallingCode,
    onSent: (challenge) => navigate('SignInInputOTP', challenge),
    onError: showErrorToast,
  });

  return (
    <StepPage title="Enter Phone Number" hideBack isLoading={isLoading || signIn.isBusy} onNext={signIn.send}>
      <EndedNotice />
      <Intro icon="call-outline" title="ENTER PHONE NUMBER">
        Please confirm your country code and enter your phone number.
      </Intro>
      <View style={styles.row}>
        <CountryButton signIn={signIn} style={styles.code} />
        <Field
          placeholder="Enter number"
          inputMode="numeric"
          autoComplete="tel-national"
          textContentType="telephoneNumber"
          // When returning from the next screen, the number is already filled in, so don't open the keyboard.
          autoFocus={!signIn.number}
          value={signIn.number}
          onChangeText={signIn.changeNumber}
          onSubmitEditing={signIn.send}
          style={styles.number}
        />
      </View>
      <SignInLinks />
    </StepPage>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end' },
  code: { width: '25%', height: 50, borderBottomWidth: 1, borderColor: palette.blackVarient },
  number: { flex: 1, height: 50, marginLeft: 12 },
});
