import { buildSettings } from '@/platform/buildValues';
import type { PushPayload } from '@/platform/notificationTypes';
import { tokenStorage } from '@/platform/tokenStorage';

/** A chat message shown in an Android notification. */
type ChatNotificationEntry = {
  channelId: string;
  msgSenderID: string;
  messageTitle: string;
  messageIcon: string;
  /** The payload delivered when the notification is pressed. */
  data: PushPayload;
  timestamp: number;
  text: string;
  msgId?: string;
};

/** In order of arrival. */
export const allNotifications: ChatNotificationEntry[] = [];

/** The ids of the chats in `allNotifications`. */
export const allChannels = () => [...new Set(allNotifications.map(({ channelId }) => channelId))];

const RECORD = 'notificationsDetail';
/** Caps the record's size: Android can't read a storage entry larger than 2 MB. */
const LIMIT = 500;

async function readRecord() {
  try {
    const { notifications } = JSON.parse((await tokenStorage.fetchToken(RECORD)) || '{}');
    if (Array.isArray(notifications)) allNotifications.push(...notifications);
  } catch {
    // A record that can't be read counts as empty.
  }
}

let restored: Promise<void> | undefined;

/** Loads the entries saved by previous launches, once. */
export const restore = () => (restored ??= readRecord());

export const writeRecord = () =>
  tokenStorage.setToken(RECORD, { channels: allChannels(), notifications: allNotifications });

export const removeRecord = () => tokenStorage.removeToken(RECORD);

/** Resets the in-memory state. */
export function forget() {
  allNotifications.length = 0;
  restored = undefined;
}

export function addEntry(payload: PushPayload, channelId: string) {
  const { zove_channelType: type = '', zove_channelImage: picture, msgSenderID = '' } = payload;
  const entry: ChatNotificationEntry = {
    channelId,
    msgSenderID,
    messageTitle: payload.nt ?? '',
    messageIcon: picture || buildSettings.senderPictureUrl,
    data: {
      type,
      channelID: type && channelId,
      channelName: payload.zove_channelName ?? '',
      channelType: type,
      zove_MessageID: payload.zove_MessageID ?? '',
      msgSenderID,
      community_id: payload.community_id ?? '',
      account_id: payload.account_id ?? '',
      ...(picture && picture !== 'Zove' && { channelImage: picture }),
    },
    timestamp: Number.parseInt(payload.sentTime ?? '', 10) || Date.now(),
    text: payload.nm ?? '',
    msgId: payload.wzrk_MessageID ?? payload.zove_MessageID,
  };
  allNotifications.push(entry);
  allNotifications.splice(0, Math.max(0, allNotifications.length - LIMIT));
  return entry;
}

export function removeEntries(channelId: string) {
  const others = allNotifications.filter((entry) => entry.channelId !== channelId);
  allNotifications.splice(0, allNotifications.length, ...others);
}
