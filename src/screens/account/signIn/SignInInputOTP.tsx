import { accountApi, resultOf } from '@/api';
import type { ScreenProps } from '@/navigation/params';
import { showSnackbar } from '@/state/snackbar';

import { CodeScreen } from './CodeScreen';
import { sendPhoneCode } from './sendCode';

export default function SignInInputOTP({ route }: ScreenProps<'SignInInputOTP'>) {
  const { pn = '', sec = '', cc = '' } = route.params ?? {};
  return (
    <CodeScreen
      icon="chatbubble-ellipses-outline"
      title="CHECK YOUR PHONE INBOX"
      text="We've sent the code to your phone number "
      address={pn}
      secret={sec}
      resendLabel=" RESEND OTP (Over call also)"
      tell={showSnackbar}
      resend={async () => (await sendPhoneCode({ p_n: pn, countryCode: cc, is_resend_request: true })).sec}
      verify={(secret, otp) => resultOf(accountApi.verifyOTP, { pn, sec: secret, otp, cc, reqType: 'login' })}
    />
  );
}
