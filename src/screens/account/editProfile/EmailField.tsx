import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import type { EmailHash } from '@/api/account/signIn';
import { Button } from '@/components/buttons/Button';
import { FormField } from '@/components/forms/FormField';
import { showErrorToast, showToast } from '@/components/messages/toast';
import { Sheet } from '@/components/overlays/Sheet';
import { useSheet } from '@/components/overlays/useSheet';
import { useRequest } from '@/components/query/useRequest';
import { palette } from '@/config/palette';
import { isLoginEmail } from '@/lib/format/checks';

import { EmailCheck } from './EmailCheck';
import { emailField, sendCode, WRONG_ADDRESS } from './emailCode';

type Props = {
  /** The props of the text field. */
  field: { value: string; onChangeText: (email: string) => void };
  /** A confirmed address can only be changed with a verification code. */
  isConfirmed: boolean;
  onConfirmed: (email: string) => void;
};

/** The member's sign-in email address. */
export function EmailField({ field, isConfirmed, onConfirmed }: Props) {
  const email = field.value;
  const sheet = useSheet();
  const [sent, setSent] = useState<EmailHash>();
  const [isBusy, run] = useRequest(showErrorToast);

  function verify() {
    if (!isLoginEmail(email)) return showErrorToast(WRONG_ADDRESS);
    const address = email.toLowerCase();
    field.onChangeText(address);
    void run(
      () => sendCode(address),
      (hash) => {
        setSent(hash);
        sheet.open();
      },
    );
  }

  function change() {
    setSent(undefined);
    sheet.open();
  }

  return (
    <View>
      <FormField
        {...emailField}
        {...field}
        editable={!isConfirmed}
        style={isConfirmed && styles.confirmed}
        contentStyle={styles.text}
      />
      {email !== '' && (
        <View style={styles.button}>
          <Button
            label={isConfirmed ? 'Edit' : 'Verify'}
            busy={isBusy}
            onPress={isConfirmed ? change : () => void verify()}
            quiet
          />
        </View>
      )}
      <Sheet label="Verification" visible={sheet.visible} onClose={sheet.close} onStay={sheet.open}>
        <EmailCheck
          email={email}
          isConfirmed={isConfirmed}
          firstSent={sent}
          onClose={sheet.close}
          onVerified={(address) => {
            Keyboard.dismiss();
            sheet.close();
            onConfirmed(address);
            showToast('Email verified', '', 'success');
          }}
        />
      </Sheet>
    </View>
  );
}

const styles = StyleSheet.create({
  confirmed: { color: palette.grayLight, backgroundColor: palette.itemSep },
  text: { marginRight: 64 },
  // The top offset skips the label above the field's outline.
  button: { position: 'absolute', top: 6, bottom: 0, right: 0, justifyContent: 'center' },
});
