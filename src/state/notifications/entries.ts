import { buildSettings } from '@/platform/buildValues';
import type { PushPayload } from '@/platform/notificationTypes';
import { tokenStorage } from '@/platform/tokenStorage';

/** One chat message that shows on Android. */
export type ChatNotificationEntry = {
  channelId: string;
  msgSenderID: string;
  messageTitle: string;
  messageIcon: string;
  /** What a press on the notification hands over. */
  data: PushPayload;
  timestamp: number;
  text: string;
  msgId?: string;
};

/** In the order of their arrival. */
export const allNotifications: ChatNotificationEntry[] = [];

/** The chats that have messages above. */
export const allChannels = () => [...new Set(allNotifications.map(({ channelId }) => channelId))];

const RECORD = 'notificationsDetail';
/** Android can't read back an entry of its storage above 2 MB. */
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

/** Takes in, once, what former runs of the app have shown. */
export const restore = () => (restored ??= readRecord());

export const writeRecord = () =>
  tokenStorage.setToken(RECORD, { channels: allChannels(), notifications: allNotifications });

export const removeRecord = () => tokenStorage.removeToken(RECORD);

/** As at the start of the app. */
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
