import { useState } from 'react';
import { ActivityIndicator, Keyboard, Pressable, StyleSheet, View } from 'react-native';

import type { EmailHash } from '@/api/account/signIn';
import { IconButton } from '@/components/buttons/IconButton';
import { OtpInput } from '@/components/forms/OtpInput';
import { firstProblem } from '@/components/forms/problems';
import { useForm } from '@/components/forms/useForm';
import { showErrorToast } from '@/components/messages/toast';
import { useRequest } from '@/components/query/useRequest';
import { Announced } from '@/components/text/Announced';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { isLoginEmail } from '@/lib/format/checks';
import { CODE_LENGTH } from '@/lib/format/oneTimeCode';
import { useCountdown } from '@/lib/useCountdown';

import { AddressStep } from './AddressStep';
import { isRightCode, sendCode, WRONG_ADDRESS } from './emailCode';

const PAUSE = 30;

type LinkProps = { label: string; disabled?: boolean; onPress: () => void };

const TextLink = ({ label, disabled = false, onPress }: LinkProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityState={{ disabled }}
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [styles.link, pressed && styles.pressed]}
  >
    <Text style={disabled ? styles.waiting : styles.linkText}>{label}</Text>
  </Pressable>
);

type Props = {
  /** The email address currently in the form. */
  email: string;
  isConfirmed: boolean;
  /** Set if a code has already been sent. */
  firstSent?: EmailHash;
  onVerified: (email: string) => void;
  onClose: () => void;
};

/** Email verification sheet: asks for the address, then for the code sent to it. */
export function EmailCheck({ email, isConfirmed, firstSent, onVerified, onClose }: Props) {
  // Captured on mount, so it doesn't change while the sheet is open.
  const [former] = useState(isConfirmed ? email : undefined);
  const [sent, setSent] = useState(firstSent);
  const [isEditing, setIsEditing] = useState(!firstSent);
  const [code, setCode] = useState('');
  const [isWrong, setIsWrong] = useState(false);
  const [secondsLeft, startCountdown] = useCountdown(PAUSE);
  const [isChecking, run] = useRequest(showErrorToast);

  const form = useForm({
    subject: 'Email address',
    id: 'only',
    load: () => ({ email: firstSent?.email ?? email }),
    check: (values) => firstProblem([!isLoginEmail(values.email) && 'email', WRONG_ADDRESS]),
    send(values) {
      setCode('');
      setIsWrong(false);
      startCountdown();
      return sendCode(values.email.toLowerCase());
    },
    done(reply) {
      setSent(reply);
      setIsEditing(false);
      return {
        ifLeft: 'The code was sent, but the address is not confirmed',
        stored: { email: reply.email },
        next: 'stay',
      };
    },
    showError: showErrorToast,
  });
  const isBusy = isChecking || form.isBusy;

  function change(digits: string) {
    if (isBusy || digits === code) return;
    setCode(digits);
    setIsWrong(false);
    if (digits.length < CODE_LENGTH || !sent) return;
    Keyboard.dismiss();
    void run(async () => {
      if (await isRightCode(sent, digits)) return onVerified(sent.email);
      setIsWrong(true);
      setCode('');
    });
  }

  const isWaiting = secondsLeft > 0;
  return (
    <View style={styles.sheet}>
      <View style={styles.head}>
        <Text accessibilityRole="header" style={styles.title}>
          {former ? 'Update email' : 'Email Verification'}
        </Text>
        <IconButton icon="close" label="Close" size={18} onPress={onClose} style={styles.close} />
      </View>
      {isEditing ? (
        <AddressStep
          field={form.bind('email')}
          onSend={form.save}
          busy={isBusy}
          disabled={!!former && form.values.email === former}
        />
      ) : (
        <>
          <View>
            <Text style={styles.quiet}>We have sent an OTP to</Text>
            <View style={styles.line}>
              <Text style={styles.address}>{sent?.email}</Text>
              <View style={styles.dot} />
              <TextLink label="Edit" onPress={() => setIsEditing(true)} />
            </View>
          </View>
          <OtpInput length={CODE_LENGTH} value={code} onChange={change} isWrong={isWrong} />
          <View style={styles.line}>
            <TextLink
              label={isWaiting ? `Resend OTP (${secondsLeft}s)` : 'Resend OTP'}
              disabled={isWaiting || isBusy}
              onPress={form.save}
            />
            {isWrong && <Announced style={styles.wrong}>Invalid OTP</Announced>}
          </View>
          <View style={styles.spinner}>
            {isBusy && <ActivityIndicator accessibilityLabel="Loading" size={48} color="#418645" />}
          </View>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { gap: 16, paddingHorizontal: 16 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { ...fontStyles.CircularStdBold, flex: 1, fontSize: 20, lineHeight: 26, color: palette.textBlack },
  close: { borderRadius: 22, backgroundColor: palette.grayVar3 },
  quiet: { fontSize: 16, lineHeight: 22, color: palette.grayLight },
  line: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  address: { ...fontStyles.CircularStdBold, flexShrink: 1, maxWidth: '87%', fontSize: 16, color: palette.textBlack },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: palette.gray },
  link: { minWidth: 44, minHeight: 44, justifyContent: 'center' },
  pressed: { opacity: 0.6 },
  linkText: { ...fontStyles.CircularStdMedium, fontSize: 16, color: themeColors.primary_color },
  waiting: { fontSize: 16, fontVariant: ['tabular-nums'], color: palette.hint },
  wrong: { marginLeft: 'auto', fontSize: 16, color: palette.danger },
  spinner: { height: 48 },
});
