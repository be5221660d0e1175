import { onPress } from '@/platform/notifications';
import type { Press } from '@/platform/notificationTypes';
import { askToAlert } from '@/platform/push';
import { tokenStorage } from '@/platform/tokenStorage';

import { handleNotificationRedirection, type LeaveAll } from './redirect';

const HANDLED = 'pressedNotifications';

/** Deduplicates presses: the OS reports the one that launched the app again when the JavaScript reloads. */
async function isNew(key: string) {
  const handled = ((await tokenStorage.fetchToken(HANDLED)) || '').split('\n');
  if (handled.includes(key)) return false;
  await tokenStorage.setToken(HANDLED, [...handled.slice(-20), key].join('\n'));
  return true;
}

async function handlePress({ data, id, key }: Press, leaveAll: LeaveAll) {
  // Android's summary notification has no payload; it only opens the app.
  if (Object.keys(data).length && (await isNew(key))) handleNotificationRedirection(data, id, leaveAll);
}

let isListening = false;

/** Starts handling notification presses. Called when the home first mounts; never unsubscribes. */
export function initializeCommunityNotificationListener(leaveAll: LeaveAll) {
  if (isListening) return;
  isListening = true;
  onPress((press) => void handlePress(press, leaveAll));
}

export const requestNotifications = () => void askToAlert().catch(() => {});
