import { useState } from 'react';
import { Keyboard } from 'react-native';

import { accountApi, resultOf } from '@/api';
import { type PhoneNumber, readNumber, sendsByItself } from '@/lib/format/phoneNumber';
import type { OtpChallenge } from '@/navigation/params/account';
import { showSnackbar } from '@/state/snackbar';

import { sendPhoneCode } from './sendCode';
import { useCodeEntry } from './useCodeEntry';

type Options = {
  firstCallingCode?: () => string | undefined;
  /** For a code screen: what the number screen has sent. */
  sent?: OtpChallenge;
  /** For a number screen: takes over once a code is sent. Without it, the code is entered on the same screen. */
  onSent?: (challenge: OtpChallenge) => void;
  onError?: (message: string) => void;
};

const isSame = (a: PhoneNumber, b?: PhoneNumber) => a.callingCode === b?.callingCode && a.number === b?.number;

/** The state and requests behind every sign-in by phone. */
export function usePhoneSignIn({ firstCallingCode, sent, onSent, onError = showSnackbar }: Options) {
  const [phone, setPhone] = useState<PhoneNumber>(() => ({ callingCode: firstCallingCode?.(), number: '' }));
  const [sentTo, setSentTo] = useState<PhoneNumber>();
  const { run, accept, ...entry } = useCodeEntry<OtpChallenge>({
    first: sent?.sec ? sent : undefined,
    onError,
    async resend({ pn, cc }) {
      const { sec } = await sendPhoneCode({ p_n: pn, countryCode: cc, is_resend_request: true });
      return { pn, sec, cc };
    },
    verify: ({ pn, sec, cc }, otp) => resultOf(accountApi.verifyOTP, { pn, sec, otp, cc, reqType: 'login' }),
  });

  function send(to: PhoneNumber) {
    const { callingCode: cc, number } = to;
    Keyboard.dismiss();
    if (!cc) return onError('Please select country code');
    if (!number) return onError('Please enter phone number');
    void run(async () => {
      const challenge = { ...(await sendPhoneCode({ p_n: `+${cc}${number}`, countryCode: cc })), cc };
      if (onSent) return onSent(challenge);
      setSentTo(to);
      accept(challenge);
    });
  }

  return {
    ...entry,
    ...phone,
    /** True while the form shows the number that the last code went to. */
    isSentToNumber: isSame(phone, sentTo),
    send: () => send(phone),
    changeCallingCode: (callingCode: string) => setPhone(readNumber(phone.number, callingCode)),
    changeNumber(typed: string) {
      const next = readNumber(typed, phone.callingCode);
      if (entry.isBusy || isSame(next, phone)) return;
      setPhone(next);
      if (sendsByItself(next)) send(next);
    },
  };
}

export type PhoneSignIn = ReturnType<typeof usePhoneSignIn>;
