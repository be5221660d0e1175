import type { SignInReply } from '@/api/account/signIn';
import { isMultiCommunity } from '@/config/build';
import { dropOrphanedSecrets, tokenStorage } from '@/platform/tokenStorage';

import { createSignal, useSignal } from '@/lib/signal';

export type Session = {
  /** The signed-in member's id, null when nobody is signed in. */
  member: string | null;
  /** The chosen community where a build serves several, else empty. */
  commData: string;
};

/** Undefined until the device has been asked. */
export const session = createSignal<Session | undefined>(undefined);

export const useSession = () => useSignal(session);

const nobody: Session = { member: null, commData: '' };

export async function restoreSession() {
  await dropOrphanedSecrets();
  const [userId, token, commData] = await Promise.all(
    ['userToken', 'authToken', 'commData'].map(tokenStorage.fetchToken),
  );
  session.set({ member: (token && userId) || null, commData: (isMultiCommunity && commData) || '' });
}

/** Keeps what a sign-in answered, beside the token that is stored already; false when the device can't. */
export async function signIn({ userID, chatToken, userFn, userLn, userPic }: SignInReply, isByEmail = false) {
  const names = Object.entries({
    userFirstName: userFn,
    userLastName: userLn,
    userProfilePic: userPic,
    emailLogin: isByEmail && 'true',
  });
  const stored = await Promise.all([
    tokenStorage.setToken('chatToken', chatToken),
    ...names.filter(([, value]) => value).map(([key, value]) => tokenStorage.setToken(key, value)),
  ]);
  // The id comes last: a start that finds it finds the rest.
  if (stored.includes(false) || !(await tokenStorage.setToken('userToken', userID))) return false;
  session.set({ ...nobody, member: userID });
  return true;
}

/** Ends the session on the screen alone: members leave by `logoutUser`. */
export const signOut = () => session.set(nobody);

/** Opens the community that the device has stored under "commData"; an empty id leads back to the choice. */
export function joinComm(commData: string) {
  const current = session.get();
  if (current) session.set({ ...current, commData });
}
