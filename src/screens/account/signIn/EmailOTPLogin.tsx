import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Keyboard } from 'react-native';

import { StepPage } from '@/components/forms/StepPage';
import { showErrorToast } from '@/components/messages/toast';
import { useRequest } from '@/components/query/useRequest';
import { isLoginEmail } from '@/lib/format/checks';
import { navigate } from '@/navigation/rootNavigation';

import { CommunityLogo } from './CommunityLogo';
import { Field } from './Field';
import { sendEmailCode } from './sendCode';

export default function EmailOTPLogin() {
  const navigation = useNavigation();
  const [email, setEmail] = useState('');
  const [isSending, run] = useRequest(showErrorToast);

  function send() {
    if (!isLoginEmail(email)) return showErrorToast('Please Enter Valid Email');
    Keyboard.dismiss();
    void run(async () => {
      const sent = await sendEmailCode(email.toLowerCase());
      // Don't navigate if the member has left the screen meanwhile.
      if (navigation.isFocused()) navigate('VerifyEmailOTP', sent);
    });
  }

  return (
    <StepPage title="Login" onNext={send} isSending={isSending}>
      <CommunityLogo />
      <Field
        placeholder="Email"
        inputMode="email"
        autoComplete="email"
        autoFocus
        value={email}
        // Keyboards add a space after an autocompleted word.
        onChangeText={(text) => setEmail(text.trim())}
        onSubmitEditing={send}
      />
    </StepPage>
  );
}
