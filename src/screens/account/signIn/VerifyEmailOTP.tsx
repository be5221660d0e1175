import { accountApi, resultOf } from '@/api';
import { showErrorToast } from '@/components/messages/toast';
import type { ScreenProps } from '@/navigation/params';

import { CodeScreen } from './CodeScreen';
import { sendEmailCode } from './sendCode';
import { useCodeEntry } from './useCodeEntry';

export default function VerifyEmailOTP({ route }: ScreenProps<'VerifyEmailOTP'>) {
  const { email = '', hash = '' } = route.params ?? {};
  const entry = useCodeEntry({
    first: hash,
    isByEmail: true,
    onError: showErrorToast,
    resend: async () => (await sendEmailCode(email, hash)).hash,
    verify: (newestHash, otp) => resultOf(accountApi.verifyEmailOTP, { email, hash: newestHash, otp }),
  });
  return (
    <CodeScreen
      icon="mail-outline"
      title="CHECK YOUR EMAIL INBOX"
      text="We've sent the code to your email "
      address={email}
      resendLabel=" RESEND OTP"
      entry={entry}
    />
  );
}
