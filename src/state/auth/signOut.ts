import { PUSH_TOKEN_KEY } from '@/api/account/byHand';
import { pushRows } from '@/api/account/pushNotifications';
import { send, setDefaultAuthorization } from '@/api/endpoint';
import { readSession } from '@/api/session';
import { device } from '@/platform/device';
import { clearDeviceStorage, tokenStorage } from '@/platform/tokenStorage';

import { clearCache } from '../cache';
import { dropKeptTexts, KEPT_TEXTS, saveKeptTexts } from '../keptTexts';
import { storageKeys } from '../lessonProgress';
import { clearState } from '../store';
import { FORMER_MEMBER, session as openSession, signOut } from './session';

/** The member's id and tokens, read before storage is cleared. */
export type Leaver = { userId: string; chatToken: string; pushToken: string };

type Step = (leaver: Leaver) => unknown;

const steps = new Set<Step>();

/** Registers a callback for sign-out. It isn't awaited. Call this only in `app/listeners.ts`. */
export const onSignOut = (step: Step) => {
  steps.add(step);
};

/** Swallows errors, so that a failing step doesn't stop the others. */
async function attempt<T>(step: () => T) {
  try {
    return await step();
  } catch {
    return undefined;
  }
}

/** What outlasts a session that the backend has ended. */
const UNSENT = [KEPT_TEXTS, storageKeys.reports];

async function leave(isWanted: boolean) {
  const keys = ['userToken', 'chatToken', PUSH_TOKEN_KEY];
  const [userId, chatToken, pushToken] = await Promise.all(keys.map(tokenStorage.fetchToken));
  if (userId === null) return;
  const session = await attempt(readSession);
  const device_id = await attempt(device.uniqueId);
  const leaver = { userId: userId || '', chatToken: chatToken || '', pushToken: pushToken || '' };
  steps.forEach((step) => void attempt(() => step(leaver)));
  // From here on, late responses are ignored.
  openSession.set(undefined);
  await attempt(clearCache);
  if (isWanted) dropKeptTexts();
  else saveKeptTexts();
  await clearDeviceStorage(isWanted ? [] : UNSENT);
  if (!isWanted) await tokenStorage.setToken(FORMER_MEMBER, userId);
  void setDefaultAuthorization(null);
  // Not awaited: the local sign-out doesn't depend on the response.
  if (session && device_id) void attempt(() => send(pushRows.logoutUser, 'apiClient', { device_id }, { session }));
  signOut(!isWanted);
  clearState();
}

let leaving: Promise<void> | undefined;

const leaveOnce = (isWanted: boolean) =>
  (leaving ??= leave(isWanted).finally(() => {
    leaving = undefined;
  }));

/** Signs out and clears the member's data from this device. */
export const logoutUser = () => leaveOnce(true);

/** Like `logoutUser`, but what the member hasn't sent stays on the device until somebody else signs in. */
export const endSession = () => leaveOnce(false);
