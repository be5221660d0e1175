import type { ScreenProps } from '@/navigation/params';

import { CodeScreen } from './CodeScreen';
import { usePhoneSignIn } from './usePhoneSignIn';

export default function SignInInputOTP({ route }: ScreenProps<'SignInInputOTP'>) {
  const entry = usePhoneSignIn({ sent: route.params });
  return (
    <CodeScreen
      icon="chatbubble-ellipses-outline"
      title="CHECK YOUR PHONE INBOX"
      text="We've sent the code to your phone number "
      address={route.params?.pn ?? ''}
      resendLabel=" RESEND OTP (Over call also)"
      entry={entry}
    />
  );
}
