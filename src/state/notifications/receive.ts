import { buildConfig } from '@/config/build';
import { themeColors } from '@/config/theme';
import { cancelNotifications, showConversations, showNotification } from '@/platform/notifications';
import type { Conversation, Push, PushPayload } from '@/platform/notificationTypes';
import { isIoS } from '@/platform/os';
import { queue } from '@/platform/queue';
import { tokenStorage } from '@/platform/tokenStorage';

import {
  addEntry,
  allChannels,
  allNotifications,
  forget,
  removeEntries,
  removeRecord,
  restore,
  writeRecord,
} from './entries';

const takeTurn = queue(1);

/** Queues work, since pushes and removals mutate the same lists. Resolves to undefined on failure. */
const inTurn = <T>(work: () => Promise<T>) => takeTurn(work).catch(() => undefined);

const isOfCommunity = ({ data }: Push) => data.is_community === 'true';

const isSignedIn = async () =>
  !!(await tokenStorage.fetchToken('userToken')) && !!(await tokenStorage.fetchToken('authToken'));

/** Groups the messages by chat. Only the chat `newest` alerts. */
const conversations = (newest: string, impression_id = ''): Conversation[] =>
  allChannels().flatMap((id) => {
    const entries = allNotifications.filter(({ channelId }) => channelId === id);
    const latest = entries.at(-1);
    if (!latest) return [];
    return {
      id,
      // Android doesn't show messages from a sender with an empty name.
      sender: {
        name: latest.messageTitle || buildConfig.app_name || ' ',
        ...(latest.messageIcon && { icon: latest.messageIcon }),
      },
      messages: entries.map(({ text, timestamp }) => ({ text, timestamp })).sort((a, b) => a.timestamp - b.timestamp),
      data: { ...latest.data, impression_id },
      timestamp: latest.timestamp,
      color: themeColors.primary_color,
      isNew: id === newest,
    };
  });

async function gatherMessage(payload: PushPayload) {
  const { zove_MessageID: id, zove_channelID: channel, impression_id } = payload;
  await restore();
  if (!channel || (id && allNotifications.some(({ msgId }) => msgId === id))) return;
  const { timestamp } = addEntry(payload, channel);
  const summary = ` ${allNotifications.length} messages from ${allChannels().length} chats`;
  await showConversations(conversations(channel, impression_id), summary, timestamp);
  await writeRecord();
}

/** Ids of the messages shown on iOS since launch. */
const shownIds = new Set<string>();

async function showMessage({ data, ...push }: Push) {
  const { zove_MessageID: id, nt: title, nm: body } = data;
  if (id && shownIds.has(id)) return;
  if (id) shownIds.add(id);
  if (title && body) await showNotification({ ...push, title, body, data });
}

async function handleChatNotification(push: Push) {
  if (!(await isSignedIn())) return;
  await (isIoS ? showMessage(push) : gatherMessage(push.data));
}

/** Handles pushes that arrive while the app is in the foreground. */
export const handleNotificationForeground = (push: Push) =>
  inTurn(() => (isOfCommunity(push) ? showNotification(push) : handleChatNotification(push)));

/** Handles data-only pushes in any app state. Community pushes have a text, which the OS shows itself. */
export async function handleNotificationKilled(push: Push) {
  if (!isOfCommunity(push)) await inTurn(() => handleChatNotification(push));
}

/** Clears the notification messages of a chat that was opened. Android only: iOS doesn't collect them. */
export async function removeNotification(channelId: string) {
  if (isIoS) return;
  await inTurn(async () => {
    await restore();
    const { length } = allNotifications;
    removeEntries(channelId);
    if (!allNotifications.length) void cancelNotifications().catch(() => {});
    if (allNotifications.length < length) await writeRecord();
  });
}

/** Sign-out step. It is queued, so that a message being shown right now is removed too. */
export async function clearNotifications() {
  await inTurn(async () => {
    forget();
    await removeRecord();
    await cancelNotifications();
  });
}
