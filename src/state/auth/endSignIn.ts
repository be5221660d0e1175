import { type ApiResult, errorMessage } from '@/api';
import type { SignInReply } from '@/api/account/signIn';
import { setDefaultAuthorization } from '@/api/endpoint';
import { clearDeviceStorage, tokenStorage } from '@/platform/tokenStorage';

import { dropKeptTexts } from '../keptTexts';
import { FORMER_MEMBER, signIn } from './session';

type Options = {
  /** Fallback error message for a response without one. */
  failure: string;
  isByEmail?: boolean;
};

/** Clears data left on the device by a previous member. */
async function claimDevice({ userID, authtoken }: SignInReply) {
  const known = await Promise.all(['userToken', FORMER_MEMBER].map(tokenStorage.fetchToken));
  if (known.includes(userID)) return true;
  dropKeptTexts();
  await clearDeviceStorage();
  return tokenStorage.setToken('authToken', authtoken);
}

/** Completes every sign-in flow. Rejects with an error message. */
export async function endSignIn(
  { status, data }: ApiResult<SignInReply>,
  { failure, isByEmail }: Options,
): Promise<void> {
  if (status !== 200) return Promise.reject(errorMessage(data, failure));
  const isComplete = !!data.authtoken && !!data.userID && !!data.chatToken;
  if (isComplete && (await claimDevice(data)) && (await signIn(data, isByEmail))) return;
  await Promise.all(['authToken', 'chatToken'].map(tokenStorage.removeToken));
  await setDefaultAuthorization(null);
  return Promise.reject(isComplete ? 'Please try again!' : errorMessage(data, failure));
}
