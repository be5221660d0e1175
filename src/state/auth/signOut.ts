import { PUSH_TOKEN_KEY } from '@/api/account/byHand';
import { logins } from '@/api/account/logins';
import { send, setDefaultAuthorization } from '@/api/endpoint';
import { onTokenRefused, readSession } from '@/api/session';
import { device } from '@/platform/device';
import { clearDeviceStorage, tokenStorage } from '@/platform/tokenStorage';

import { clearCache } from '../cache';
import { session as openSession, signOut } from './session';
import { clearState } from '../store';

/** Who leaves, as read before the device forgets them. */
type Leaver = { userId: string; chatToken: string; pushToken: string };

type Step = (leaver: Leaver) => unknown;

const steps: Step[] = [];

/** Adds a service that must hear that the member leaves. Nobody waits for it. */
export const onSignOut = (step: Step) => {
  steps.push(step);
};

/** A step that fails keeps none of the others from running. */
async function attempt<T>(step: () => T) {
  try {
    return await step();
  } catch {
    return undefined;
  }
}

async function leave() {
  const keys = ['userToken', 'chatToken', PUSH_TOKEN_KEY];
  const [userId, chatToken, pushToken] = await Promise.all(keys.map(tokenStorage.fetchToken));
  if (userId === null) return;
  const session = await attempt(readSession);
  const device_id = await attempt(device.uniqueId);
  const leaver = { userId: userId || '', chatToken: chatToken || '', pushToken: pushToken || '' };
  steps.forEach((step) => void attempt(() => step(leaver)));
  // From here on no late answer counts as the member's.
  openSession.set(undefined);
  await attempt(clearCache);
  await clearDeviceStorage();
  void setDefaultAuthorization(null);
  // The device forgets the member whatever the backend says to this.
  if (session && device_id) void attempt(() => send(logins.logoutUser, 'apiClient', { device_id }, { session }));
  signOut();
  clearState();
}

let leaving: Promise<void> | undefined;

/** Forgets the member on this device. */
export const logoutUser = () =>
  (leaving ??= leave().finally(() => {
    leaving = undefined;
  }));

onTokenRefused(() => void logoutUser());
