import { type NotificationTaskPayload, registerTaskAsync } from 'expo-notifications';
import { defineTask } from 'expo-task-manager';

import type { Push, PushPayload } from './notificationTypes';

const TASK = 'silent-pushes';

/**
 * Hears of pushes without a title and a text, in front, in the background and while the app is closed.
 * The phone starts the app's script for them, so this must run as the script loads.
 */
export function onSilentPush(hear: (push: Push) => Promise<void>) {
  defineTask<NotificationTaskPayload>(TASK, async ({ data: message }) => {
    if ('actionIdentifier' in message || message.notification) return;
    await hear({ data: message.data as PushPayload, sentTime: Date.now() });
  });
  registerTaskAsync(TASK).catch((reason) => console.warn('Chat messages show no notifications', reason));
}
