import { lazy, Suspense, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { accountApi, communityApi, messageOf, REQUEST_FAILED } from '@/api';
import { Button } from '@/components/Button';
import { Loader } from '@/components/Loader';
import { hasDeveloperTools } from '@/config/app';
import { buildConfig } from '@/config/build';
import { setAppDump } from '@/state/appDump';
import { signIn } from '@/state/session';
import { store } from '@/state/store';

import { Field, Note, Page, Problem, Title } from './parts';

const SamplesPage = lazy(() => import('../samples/SamplesPage'));

type SentCode = { pn: string; sec: string };

const digits = (text: string) => text.replace(/\D/g, '');

export function SignInPage() {
  const [countryCode, setCountryCode] = useState('91');
  const [number, setNumber] = useState('');
  const [sent, setSent] = useState<SentCode>();
  const [otp, setOtp] = useState('');
  const [busy, setBusy] = useState(false);
  const [problem, setProblem] = useState('');
  const [showsSamples, setShowsSamples] = useState(false);

  // Brings the community's own wording; without it the app's own shows.
  useEffect(() => {
    communityApi.getAppDump().then(
      (dump) => store.dispatch(setAppDump(dump)),
      () => {},
    );
  }, []);

  function begin() {
    setBusy(true);
    setProblem('');
  }

  function fail(reason: unknown) {
    setBusy(false);
    setProblem(messageOf(reason));
  }

  // The keyboard's own button reaches these two as well.
  const canSend = !busy && (!!sent || (!!countryCode && number.length >= 4));
  const canVerify = !busy && otp.length === 6;

  function sendCode() {
    if (!canSend) return;
    begin();
    const again = sent && { is_resend_request: true as const };
    accountApi.sendOTP({ p_n: sent?.pn ?? `+${countryCode}${number}`, countryCode, ...again }, ({ status, data }) => {
      if (status !== 200 || !data.pn || !data.sec) return fail(data);
      setBusy(false);
      setSent({ pn: data.pn, sec: data.sec });
    });
  }

  function verify() {
    if (!sent || !canVerify) return;
    begin();
    accountApi.verifyOTP({ ...sent, otp, cc: countryCode, reqType: 'login' }, async ({ status, data }) => {
      if (status !== 200) return fail(data);
      if (!(await signIn(data))) fail(REQUEST_FAILED);
    });
  }

  if (showsSamples) {
    return (
      <Suspense fallback={<Loader />}>
        <SamplesPage onLeave={() => setShowsSamples(false)} />
      </Suspense>
    );
  }

  if (!sent) {
    return (
      <Page>
        <Title>{buildConfig.app_name}</Title>
        <Note>Sign in with your phone number. We send you a code.</Note>
        <View style={styles.row}>
          <Field
            label="Country"
            style={styles.country}
            value={`+${countryCode}`}
            onChangeText={(text) => setCountryCode(digits(text))}
            keyboardType="phone-pad"
            maxLength={5}
          />
          <Field
            label="Phone number"
            style={styles.number}
            value={number}
            onChangeText={(text) => setNumber(digits(text))}
            onSubmitEditing={sendCode}
            keyboardType="phone-pad"
            autoComplete="tel-national"
            autoFocus
          />
        </View>
        {problem ? <Problem>{problem}</Problem> : null}
        <Button label="Send code" onPress={sendCode} busy={busy} disabled={!busy && !canSend} />
        {hasDeveloperTools && <Button label="Samples" onPress={() => setShowsSamples(true)} quiet />}
      </Page>
    );
  }

  return (
    <Page>
      <Title>Enter the code</Title>
      <Note>We sent it to {sent.pn}.</Note>
      <Field
        label="Code"
        value={otp}
        onChangeText={(text) => setOtp(digits(text))}
        onSubmitEditing={verify}
        keyboardType="number-pad"
        autoComplete="one-time-code"
        maxLength={6}
        autoFocus
      />
      {problem ? <Problem>{problem}</Problem> : null}
      <Button label="Sign in" onPress={verify} busy={busy} disabled={!busy && !canVerify} />
      <Button label="Send a new code" onPress={sendCode} disabled={busy} quiet />
      <Button
        label="Change the number"
        onPress={() => {
          setSent(undefined);
          setOtp('');
          setProblem('');
        }}
        disabled={busy}
        quiet
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  country: { width: 96 },
  number: { flex: 1 },
});
