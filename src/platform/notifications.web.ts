import { browserTray } from './browserTray';
import type { Conversation, Press, Push, PushContent } from './notificationTypes';

/** The developer page renders these and makes them pressable. */
export async function showConversations(conversations: Conversation[], summary: string, sentTime: number) {
  for (const { id, sender, messages, data, timestamp } of conversations) {
    browserTray.put({ id, title: sender.name, lines: messages.map(({ text }) => text), data, timestamp });
  }
  browserTray.put({ id: 'main-notification', title: 'New Message', lines: [summary], data: {}, timestamp: sentTime });
}

let count = 0;

export async function showNotification({ title = '', body = '', data, sentTime }: Push) {
  browserTray.put({ id: `notification-${++count}`, title, lines: [body], data, timestamp: sentTime });
}

/** In browsers the screen renders the preview itself. */
export const showPreview: (content: PushContent, color: string) => Promise<void> = async () => {};

export const cancelNotifications = async () => browserTray.clear();

/** No push notifications in browsers. */
export const onPush: (hear: (push: Push) => void) => void = () => {};

export const onPress = (hear: (press: Press) => void) => browserTray.onPress(hear);
