import { type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { accountApi, asPromise, isUnanswered } from '@/api';
import { Button } from '@/components/buttons/Button';
import { FormField } from '@/components/forms/FormField';
import { Intro, StepPage } from '@/components/forms/StepPage';
import { useForm } from '@/components/forms/useForm';
import { useRequest } from '@/components/query/useRequest';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';
import { CODE_LENGTH, codeOf } from '@/lib/format/oneTimeCode';
import { useCountdown } from '@/lib/useCountdown';
import type { CreatorRoutes } from '@/navigation/params/creator';
import { queryClient } from '@/state/queries';
import { showSnackbar } from '@/state/snackbar';

import { codeProblem, COLLABORATORS, sendCode } from './collaborators';

const PAUSE = 30;

export default function VerifyCollabNumberScreen() {
  const navigation = useNavigation();
  const { pn = '', cc = null, nm = '' } = useRoute<RouteProp<CreatorRoutes, 'VerifyCollabNumberScreen'>>().params ?? {};
  const [secondsLeft, startCountdown] = useCountdown(PAUSE, true);
  const [isResending, run] = useRequest(showSnackbar);
  const form = useForm({
    subject: 'Collaborator',
    id: undefined,
    about: pn,
    isFleeting: true,
    load: () => ({ code: '' }),
    check: (values) => codeProblem(pn, values),
    send: ({ code: otp }) =>
      asPromise(accountApi.verifyOTPCollabv2, { phoneNumber: pn, otp, nm }).catch((reason: unknown) => {
        if (!isUnanswered(reason)) startOver();
        throw reason;
      }),
    done() {
      void queryClient.invalidateQueries({ queryKey: COLLABORATORS });
      return {
        message: 'Collaborator verified',
        // Merging keeps the offering that the list was opened with.
        next: () => navigation.dispatch(StackActions.popTo('AddCollaborator', undefined, { merge: true })),
      };
    },
    otherwise: 'OTP verification failed!',
  });

  function startOver(): void {
    form.change({ code: '' });
  }

  function resendOTP() {
    if (!pn) return showSnackbar('Phone number not present');
    void run(
      () => sendCode(pn, cc),
      () => {
        startCountdown();
        startOver();
      },
    );
  }

  return (
    <StepPage title="Enter OTP" isLoading={isResending || form.isBusy} onNext={form.save}>
      <Intro icon="chatbox-ellipses-outline">{`We've sent the code to collaborator's phone number ${pn}`}</Intro>
      <View style={styles.form}>
        <FormField
          label="OTP"
          placeholder="Enter OTP"
          inputMode="numeric"
          autoFocus
          selectTextOnFocus
          {...form.bind('code')}
          onChangeText={(typed) => {
            const code = codeOf(typed);
            form.change({ code });
            if (code.length === CODE_LENGTH) form.save();
          }}
          onSubmitEditing={form.save}
        />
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
