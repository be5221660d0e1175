import { onPress } from '@/platform/notifications';
import type { Press } from '@/platform/notificationTypes';
import { askToAlert } from '@/platform/push';
import { tokenStorage } from '@/platform/tokenStorage';

import { handleNotificationRedirection } from './redirect';

const HANDLED = 'pressedNotifications';

/** The phone tells again of the press that started the app when its script starts anew. */
async function isNew(key: string) {
  const handled = ((await tokenStorage.fetchToken(HANDLED)) || '').split('\n');
  if (handled.includes(key)) return false;
  await tokenStorage.setToken(HANDLED, [...handled.slice(-20), key].join('\n'));
  return true;
}

async function handlePress({ data, id, key }: Press) {
  // Android's summary carries nothing: it only opens the app.
  if (Object.keys(data).length && (await isNew(key))) handleNotificationRedirection(data, id);
}

let isListening = false;

/** Opens what pressed notifications are about, from the first home until the app ends. */
export function initializeCommunityNotificationListener() {
  if (isListening) return;
  isListening = true;
  onPress((press) => void handlePress(press));
}

export const requestNotifications = () => void askToAlert().catch(() => {});
