import { type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { accountApi, errorMessage, resultOf } from '@/api';
import { Button } from '@/components/buttons/Button';
import { FormField } from '@/components/forms/FormField';
import { Unguarded } from '@/components/forms/LeaveGuard';
import { Intro, StepPage } from '@/components/forms/StepPage';
import { useRequest } from '@/components/query/useRequest';
import { Text } from '@/components/text/Text';
import { useWhenFocused } from '@/components/useWhenFocused';
import { textStyles } from '@/config/textStyles';
import { useCountdown } from '@/lib/useCountdown';
import type { CreatorRoutes } from '@/navigation/params/creator';
import { queryClient } from '@/state/queries';
import { showSnackbar, showSuccess } from '@/state/snackbar';

import { codeProblem, COLLABORATORS, sendCode } from './collaborators';

const PAUSE = 30;

export default function VerifyCollabNumberScreen() {
  const navigation = useNavigation();
  const { pn = '', cc = null, nm = '' } = useRoute<RouteProp<CreatorRoutes, 'VerifyCollabNumberScreen'>>().params ?? {};
  const [code, setCode] = useState('');
  const [secondsLeft, startCountdown] = useCountdown(PAUSE, true);
  const [isBusy, run] = useRequest(showSnackbar);
  const [isLeaving, whenFocused] = useWhenFocused();

  function verifyOTP(otp: string) {
    Keyboard.dismiss();
    const problem = codeProblem(pn, otp);
    if (problem) return showSnackbar(problem);
    void run(async () => {
      const result = await resultOf(accountApi.verifyOTPCollabv2, { phoneNumber: pn, otp, nm });
      if (result.status !== 200) return errorMessage(result, 'OTP verification failed!');
      void queryClient.invalidateQueries({ queryKey: COLLABORATORS });
      whenFocused(() => {
        // Merging keeps the offering that the list was opened with.
        navigation.dispatch(StackActions.popTo('AddCollaborator', undefined, { merge: true }));
        showSuccess('Collaborator verified');
      });
    });
  }

  function change(typed: string) {
    setCode(typed);
    if (typed.length === 6) verifyOTP(typed);
  }

  const resendOTP = () =>
    void run(async () => {
      if (!pn) return 'Phone number not present';
      await sendCode(pn, cc);
      startCountdown();
    });

  return (
    <StepPage title="Enter OTP" isLoading={isBusy || isLeaving} onNext={() => verifyOTP(code)}>
      <Intro icon="chatbox-ellipses-outline">{`We've sent the code to collaborator's phone number ${pn}`}</Intro>
      <View style={styles.form}>
        <Unguarded>
          <FormField
            label="OTP"
            placeholder="Enter OTP"
            inputMode="numeric"
            autoFocus
            selectTextOnFocus
            value={code}
            onChangeText={change}
            onSubmitEditing={() => verifyOTP(code)}
          />
        </Unguarded>
        {secondsLeft > 0 ? (
          <Text style={styles.waiting}>{`RESEND IN ${secondsLeft}`}</Text>
        ) : (
          <Button quiet icon="refresh" label="Resend OTP" onPress={resendOTP} />
        )}
      </View>
    </StepPage>
  );
}

const styles = StyleSheet.create({
  form: { gap: 8 },
  waiting: { ...textStyles.note, paddingVertical: 12, textAlign: 'center', fontVariant: ['tabular-nums'] },
});
