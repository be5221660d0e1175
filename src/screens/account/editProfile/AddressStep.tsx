import { useImperativeHandle } from 'react';
import type { TextInputInstance } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { FormField } from '@/components/forms/FormField';
import { useFocusWhenOpen } from '@/components/overlays/useFocusWhenOpen';

import { emailField } from './emailCode';

type Field = {
  value: string;
  onChangeText: (email: string) => void;
  innerRef: (input: TextInputInstance | null) => void;
};
type Props = { field: Field; onSend: () => void; busy: boolean; disabled: boolean };

/** Asks for the email address to send the code to. */
export function AddressStep({ field, onSend, busy, disabled }: Props) {
  const input = useFocusWhenOpen();
  useImperativeHandle(field.innerRef, () => input.current!, [input]);
  return (
    <>
      <FormField {...emailField} {...field} innerRef={input} onSubmitEditing={() => !disabled && onSend()} />
      <Button label="Send OTP" busy={busy} disabled={disabled} onPress={onSend} />
    </>
  );
}
