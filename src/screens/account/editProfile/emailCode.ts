import { accountApi, isUnanswered } from '@/api';
import type { EmailHash } from '@/api/account/signIn';
import { updateCachedUser } from '@/state/cache';
import { setUserDetails } from '@/state/slices/communityMetadata';
import { store } from '@/state/store';

export const WRONG_ADDRESS = 'Please add correct email address';

const openSpace = () => store.getState().spaces.activeSpace?.space_id;

/** Sends a code and returns the hash needed to verify it. Rejects with the reason on failure. */
export async function sendCode(email: string): Promise<EmailHash> {
  const { status, data } = await accountApi.verifyEmail({ email, space_id: openSpace() });
  // This endpoint explains a failure in `error`, not `message`.
  if (status !== 200 || !data?.hash) throw (data as { error?: unknown } | undefined)?.error || data;
  return { ...data, email: data.email || email };
}

export async function isRightCode(sent: EmailHash, otp: string) {
  const result = await accountApi.verifyAndUpdateEmail({ ...sent, otp, space_id: openSpace() });
  if (isUnanswered(result)) throw result;
  const isRight = result.status === 200;
  if (isRight) {
    store.dispatch(setUserDetails({ e_m: sent.email }));
    await updateCachedUser(() => ({ e_m: sent.email }));
  }
  return isRight;
}

export const emailField = {
  label: 'Enter your email',
  icon: 'mail-outline',
  inputMode: 'email',
  autoComplete: 'email',
  autoCapitalize: 'none',
  autoCorrect: false,
} as const;
