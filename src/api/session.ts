import { buildConfig, isMultiCommunity } from '@/config/build';
import { tokenStorage } from '@/platform/tokenStorage';

/** Whose name a request goes out in. */
export type Session = { token: string | null; communityId: string };

export async function stored(key: string) {
  const value = await tokenStorage.fetchToken(key);
  if (value === false) throw new Error(`Device storage can't be read: ${key}`);
  return value;
}

/** Storage is the one source of the session: a sign-in, a sign-out or another community counts from the next request on. */
export const readSession = async (): Promise<Session> => ({
  communityId: (isMultiCommunity && (await stored('commData'))) || (buildConfig.community_id ?? ''),
  token: await stored('authToken'),
});

let signOut = () => {};

/** Signing out lies above the clients, so it tells them what to run when the backend refuses the member's token. */
export const onTokenRefused = (run: () => void) => {
  signOut = run;
};

export const tellTokenRefused = () => signOut();
