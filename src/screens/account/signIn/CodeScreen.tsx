import { usePreventRemove } from '@react-navigation/native';
import { useState } from 'react';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';

import type { ApiResult } from '@/api';
import type { SignInReply } from '@/api/account/signIn';
import { Button } from '@/components/buttons/Button';
import type { IconName } from '@/components/icons';
import { NoContent } from '@/components/query/NoContent';
import { Text } from '@/components/text/Text';
import { useCountdown } from '@/lib/useCountdown';
import { useRequest } from '@/components/query/useRequest';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { endSignIn } from '@/state/auth/endSignIn';
import { goBack } from '@/navigation/rootNavigation';

import { Field } from './Field';
import { Intro, SignInPage } from './SignInPage';

type Props = {
  icon: IconName;
  title: string;
  text: string;
  /** The phone number or email address that the code was sent to. */
  address: string;
  /** The secret needed to verify the first code. Empty if none was sent. */
  secret: string;
  resendLabel: string;
  isByEmail?: boolean;
  tell: (text: string) => void;
  /** Sends a new code and returns its secret. */
  resend: () => Promise<string>;
  verify: (secret: string, code: string) => Promise<ApiResult<SignInReply>>;
};

const PAUSE = 30;
const TITLE = 'Enter OTP';

export function CodeScreen({ secret: firstSecret, isByEmail, tell, resend, verify, ...shown }: Props) {
  const [secret, setSecret] = useState(firstSecret);
  const [code, setCode] = useState('');
  const [secondsLeft, startCountdown] = useCountdown(PAUSE, true);
  const [isBusy, run] = useRequest(tell);
  // Block navigation during a request, or the response could sign the member in after they left.
  usePreventRemove(isBusy, () => {});

  if (!secret) {
    return (
      <SignInPage title={TITLE}>
        <NoContent subText="No code has been sent yet." />
        <Button label="Back" onPress={goBack} quiet />
      </SignInPage>
    );
  }

  const sendAgain = () =>
    run(async () => {
      setSecret(await resend());
      startCountdown();
    });

  function check(typed: string) {
    Keyboard.dismiss();
    if (typed.length !== 6 || !typed.trim()) return tell('Please enter correct OTP');
    void run(async () => endSignIn(await verify(secret, typed), { failure: 'OTP verification failed!', isByEmail }));
  }

  function change(typed: string) {
    setCode(typed);
    if (typed.length === 6) check(typed);
  }

  return (
    <SignInPage title={TITLE} isLoading={isBusy} onNext={() => check(code)}>
      <Intro icon={shown.icon} title={shown.title}>
        {shown.text}
        <Text style={styles.address}>{shown.address}</Text>
      </Intro>
      <View style={styles.form}>
        <Field
          placeholder="Enter OTP"
          inputMode="numeric"
          autoComplete="one-time-code"
          autoFocus
          selectTextOnFocus
          value={code}
          onChangeText={change}
          onSubmitEditing={() => check(code)}
        />
        <Pressable
          accessibilityRole="button"
          accessibilityState={{ disabled: secondsLeft > 0 }}
          disabled={secondsLeft > 0}
          onPress={() => void sendAgain()}
          style={({ pressed }) => [styles.resend, pressed && styles.pressed]}
        >
          {secondsLeft > 0 ? (
            <Text style={styles.waiting}>{`RESEND IN ${secondsLeft}`}</Text>
          ) : (
            <Text>{shown.resendLabel}</Text>
          )}
        </Pressable>
      </View>
    </SignInPage>
  );
}

const styles = StyleSheet.create({
  address: { ...fontStyles.CircularStdMedium, color: palette.textBlack },
  form: { gap: 4 },
  resend: { minHeight: 44, alignSelf: 'flex-start', justifyContent: 'center', paddingRight: 16 },
  waiting: { color: palette.hint, fontVariant: ['tabular-nums'] },
  pressed: { opacity: 0.6 },
});
