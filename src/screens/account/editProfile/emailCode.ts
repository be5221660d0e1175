import { accountApi } from '@/api';
import type { EmailHash } from '@/api/account/signIn';
import { showToast } from '@/components/messages/toast';
import { store } from '@/state/store';

export const WRONG_ADDRESS = 'Please add correct email address';

const openSpace = () => store.getState().spaces.activeSpace?.space_id;

/** Sheets lie over the app's snackbar. */
export const tell = (problem: string) => showToast(problem, '', 'danger');

/** Gives what the code will be checked with; a failure rejects with the reply. */
export async function sendCode(email: string): Promise<EmailHash> {
  const { status, data } = await accountApi.verifyEmail({ email, space_id: openSpace() });
  if (status !== 200 || !data?.hash) throw data;
  return { ...data, email: data.email || email };
}

export async function isRightCode(sent: EmailHash, otp: string) {
  const { status } = await accountApi.verifyAndUpdateEmail({ ...sent, otp, space_id: openSpace() });
  return status === 200;
}

export const emailField = {
  label: 'Enter your email',
  icon: 'mail-outline',
  inputMode: 'email',
  autoComplete: 'email',
  autoCapitalize: 'none',
  autoCorrect: false,
} as const;
