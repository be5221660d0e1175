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

/** Completes every sign-in flow. Returns an error message, or undefined on success. */
export async function endSignIn({ status, data }: ApiResult<SignInReply>, { failure, isByEmail }: Options) {
  if (status !== 200) return errorMessage(data, failure);
  const isComplete = !!data.authtoken && !!data.userID && !!data.chatToken;
  if (isComplete && (await claimDevice(data)) && (await signIn(data, isByEmail))) return undefined;
  await Promise.all(['authToken', 'chatToken'].map(tokenStorage.removeToken));
  await setDefaultAuthorization(null);
  return isComplete ? 'Please try again!' : errorMessage(data, failure);
}
