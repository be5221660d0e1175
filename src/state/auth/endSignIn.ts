import { type ApiResult, errorMessage } from '@/api';
import type { SignInReply } from '@/api/account/signIn';
import { setDefaultAuthorization } from '@/api/endpoint';
import { clearDeviceStorage, tokenStorage } from '@/platform/tokenStorage';

import { signIn } from './session';

type Options = {
  /** What to say when the reply says nothing. */
  failure: string;
  isByEmail?: boolean;
};

/** A device that couldn't forget its former member does so now. */
async function claimDevice({ userID, authtoken }: SignInReply) {
  if ((await tokenStorage.fetchToken('userToken')) === userID) return true;
  await clearDeviceStorage();
  return tokenStorage.setToken('authToken', authtoken);
}

/** Every way of signing in ends here. Gives what went wrong, or nothing once the member is in. */
export async function endSignIn({ status, data }: ApiResult<SignInReply>, { failure, isByEmail }: Options) {
  if (status !== 200) return errorMessage(data, failure);
  const isComplete = !!data.authtoken && !!data.userID && !!data.chatToken;
  if (isComplete && (await claimDevice(data)) && (await signIn(data, isByEmail))) return undefined;
  await Promise.all(['authToken', 'chatToken'].map(tokenStorage.removeToken));
  await setDefaultAuthorization(null);
  return isComplete ? 'Please try again!' : errorMessage(data, failure);
}
