import { accountApi, resultOf } from '@/api';
import { showErrorToast } from '@/components/messages/toast';
import type { ScreenProps } from '@/navigation/params';

import { CodeScreen } from './CodeScreen';
import { sendEmailCode } from './sendCode';

export default function VerifyEmailOTP({ route }: ScreenProps<'VerifyEmailOTP'>) {
  const { email = '', hash = '' } = route.params ?? {};
  return (
    <CodeScreen
      icon="mail-outline"
      title="CHECK YOUR EMAIL INBOX"
      text="We've sent the code to your email "
      address={email}
      secret={hash}
      resendLabel=" RESEND OTP"
      isByEmail
      tell={showErrorToast}
      resend={async () => (await sendEmailCode(email, hash)).hash}
      verify={(secret, otp) => resultOf(accountApi.verifyEmailOTP, { email, hash: secret, otp })}
    />
  );
}
