import { buildConfig, isMultiCommunity } from '@/config/build';
import { tokenStorage } from '@/platform/tokenStorage';

/** The credentials sent with a request. */
export type Session = { token: string | null; communityId: string };

export async function stored(key: string) {
  const value = await tokenStorage.fetchToken(key);
  if (value === false) throw new Error(`Device storage can't be read: ${key}`);
  return value;
}

const readCommunityId = async () =>
  (isMultiCommunity && (await stored('commData'))) || (buildConfig.community_id ?? '');

/** Read from storage for each request, so a sign-in, sign-out or community switch applies at once. */
export const readSession = async (): Promise<Session> => ({
  communityId: await readCommunityId(),
  token: await stored('authToken'),
});

/** Whether another community is open than the one that a request was sent for. */
export const hasSwitched = async (communityId: unknown) =>
  isMultiCommunity && communityId !== undefined && communityId !== (await readCommunityId());

let signOut = () => {};

/** Registers the 401 handler. Sign-out lives in a higher layer, so the clients can't import it. */
export const onTokenRefused = (run: () => void) => {
  signOut = run;
};

export const notifyTokenRefused = () => signOut();
