import type { SignInReply } from '@/api/account/signIn';
import { isMultiCommunity } from '@/config/build';
import { createSignal, useSignal } from '@/lib/signal';
import { dropOrphanedSecrets, tokenStorage } from '@/platform/tokenStorage';

export type Session = {
  /** The signed-in member's id, null when nobody is signed in. */
  member: string | null;
  /** The selected community in a multi-community build; otherwise empty. */
  commData: string;
  /** Nobody is signed in, because the backend has ended the last session. */
  hasEnded?: boolean;
};

/** Undefined until restored from device storage. */
export const session = createSignal<Session | undefined>(undefined);

export const useSession = () => useSignal(session);

/** Whose session the backend has ended. What they haven't sent is still on the device. */
export const FORMER_MEMBER = 'formerMember';

const nobody: Session = { member: null, commData: '' };

export async function restoreSession() {
  await dropOrphanedSecrets();
  const [userId, token, commData, former] = await Promise.all(
    ['userToken', 'authToken', 'commData', FORMER_MEMBER].map(tokenStorage.fetchToken),
  );
  const member = (token && userId) || null;
  session.set({ member, commData: (isMultiCommunity && commData) || '', hasEnded: !member && !!former });
}

/** Persists a sign-in response (the auth token is already stored). Returns false if a token can't be stored. */
export async function signIn({ userID, chatToken, userFn, userLn, userPic }: SignInReply, isByEmail = false) {
  const names = Object.entries({
    userFirstName: userFn,
    userLastName: userLn,
    userProfilePic: userPic,
    emailLogin: isByEmail && 'true',
  });
  const [hasChatToken] = await Promise.all([
    tokenStorage.setToken('chatToken', chatToken),
    ...names.filter(([, value]) => value).map(([key, value]) => tokenStorage.setToken(key, value)),
  ]);
  // Write the id last, so that a launch that finds it also finds the rest.
  if (!hasChatToken || !(await tokenStorage.setToken('userToken', userID))) return false;
  session.set({ ...nobody, member: userID });
  return true;
}

/** Clears only the in-memory session. Use `logoutUser` for a full sign-out. */
export const signOut = (hasEnded = false) => session.set({ ...nobody, hasEnded });

/** Opens the community stored under "commData". */
export function joinComm(commData: string) {
  const current = session.get();
  if (current) session.set({ ...current, commData });
}

/** Returns to the list of communities. */
export async function chooseCommunity() {
  await tokenStorage.setToken('commData', '');
  joinComm('');
}
