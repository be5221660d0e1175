import type { SignInReply } from '@/api/account/signIn';
import { dropOrphanedSecrets, tokenStorage } from '@/platform/tokenStorage';

import { createSignal, useSignal } from './signal';

/** The signed-in member's id, null when nobody is signed in, undefined until the device has been asked. */
type Member = string | null | undefined;

const member = createSignal<Member>(undefined);

export const useMember = () => useSignal(member);

export async function restoreSession() {
  await dropOrphanedSecrets();
  const [userId, token] = await Promise.all(['userToken', 'authToken'].map(tokenStorage.fetchToken));
  member.set((token && userId) || null);
}

/** Keeps what a sign-in answered, beside the token that is stored already; false when the device can't. */
export async function beginSession({ userID, chatToken, userFn, userLn, userPic }: SignInReply) {
  const names = Object.entries({ userFirstName: userFn, userLastName: userLn, userProfilePic: userPic });
  const stored = await Promise.all([
    tokenStorage.setToken('chatToken', chatToken),
    ...names.filter(([, value]) => value).map(([key, value]) => tokenStorage.setToken(key, value)),
  ]);
  // The id comes last: a start that finds it finds the rest.
  if (stored.includes(false) || !(await tokenStorage.setToken('userToken', userID))) return false;
  member.set(userID);
  return true;
}

export const endSession = () => member.set(null);
