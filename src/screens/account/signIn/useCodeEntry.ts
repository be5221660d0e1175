import { usePreventRemove } from '@react-navigation/native';
import { useState } from 'react';
import { Keyboard } from 'react-native';

import { type ApiResult, isUnanswered } from '@/api';
import type { SignInReply } from '@/api/account/signIn';
import { useRequest } from '@/components/query/useRequest';
import { CODE_LENGTH, codeOf } from '@/lib/format/oneTimeCode';
import { useCountdown } from '@/lib/useCountdown';
import { endSignIn } from '@/state/auth/endSignIn';

const RESEND_PAUSE = 30;

/** A `Challenge` is what sending a code returns, and what verifying it needs. */
type Options<Challenge> = {
  /** Set if the previous screen has sent a code. */
  first?: Challenge;
  isByEmail?: boolean;
  onError: (message: string) => void;
  resend: (challenge: Challenge) => Promise<Challenge>;
  verify: (challenge: Challenge, code: string) => Promise<ApiResult<SignInReply>>;
};

/** Signs in with a one-time code: countdown, resending and verifying, one request at a time. */
export function useCodeEntry<Challenge>({ first, isByEmail, onError, resend, verify }: Options<Challenge>) {
  const [challenge, setChallenge] = useState(first);
  const [code, setCode] = useState('');
  const [secondsLeft, startCountdown] = useCountdown(RESEND_PAUSE, !!first);
  const [isBusy, run] = useRequest(onError);
  // Block navigation during a request, or the response could sign the member in after they left.
  usePreventRemove(isBusy && !!challenge, () => {});

  function accept(sent: Challenge) {
    setChallenge(sent);
    setCode('');
    startCountdown();
  }

  function check(typed: string) {
    Keyboard.dismiss();
    if (!challenge || typed.length !== CODE_LENGTH) return onError('Please enter correct OTP');
    void run(async () => {
      const reply = await verify(challenge, typed);
      await endSignIn(reply, { failure: 'OTP verification failed!', isByEmail }).catch((problem: unknown) => {
        if (!isUnanswered(reply)) setCode('');
        throw problem;
      });
    });
  }

  return {
    challenge,
    code,
    secondsLeft,
    isBusy,
    run,
    accept,
    resend: () => void (challenge && run(async () => accept(await resend(challenge)))),
    verify: () => check(code),
    changeCode(typed: string) {
      const digits = codeOf(typed);
      if (isBusy || digits === code) return;
      setCode(digits);
      if (digits.length === CODE_LENGTH) check(digits);
    },
    clearCode: () => setCode(''),
  };
}

export type CodeEntry = Omit<ReturnType<typeof useCodeEntry<unknown>>, 'run' | 'accept'>;
