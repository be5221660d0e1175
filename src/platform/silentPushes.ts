import { type NotificationTaskPayload, registerTaskAsync } from 'expo-notifications';
import { defineTask } from 'expo-task-manager';

import type { Push, PushPayload } from './notificationTypes';

const TASK = 'silent-pushes';

/**
 * Listens for data-only pushes in the foreground, in the background and while the app is closed. The OS launches the
 * JavaScript bundle for them, so this must be called at module load.
 */
export function onSilentPush(hear: (push: Push) => Promise<void>) {
  defineTask<NotificationTaskPayload>(TASK, async ({ data: message }) => {
    if ('actionIdentifier' in message || message.notification) return;
    await hear({ data: message.data as PushPayload, sentTime: Date.now() });
  });
  registerTaskAsync(TASK).catch((reason) => console.warn('Chat messages show no notifications', reason));
}
