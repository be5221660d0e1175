import { Button } from '@/components/buttons/Button';
import { FormField } from '@/components/forms/FormField';
import { useFocusWhenOpen } from '@/components/overlays/useFocusWhenOpen';

import { emailField } from './emailCode';

type Props = { email: string; onChange: (email: string) => void; onSend: () => void; busy: boolean; disabled: boolean };

/** Asks for the email address to send the code to. */
export function AddressStep({ email, onChange, onSend, busy, disabled }: Props) {
  const field = useFocusWhenOpen();
  return (
    <>
      <FormField
        innerRef={field}
        {...emailField}
        value={email}
        onChangeText={onChange}
        onSubmitEditing={() => !disabled && onSend()}
      />
      <Button label="Send OTP" busy={busy} disabled={disabled} onPress={onSend} />
    </>
  );
}
