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
export const allChannels = new Set<string>();

const RECORD = 'notificationsDetail';
/** Android can't read back an entry of its storage above 2 MB. */
const LIMIT = 500;

type StoredRecord = { channels: string[]; notifications: ChatNotificationEntry[] };

/** What the device holds of former runs of the app; a record that can't be read counts as empty. */
export async function readRecord(): Promise<StoredRecord | undefined> {
  try {
    const record: StoredRecord = JSON.parse((await tokenStorage.fetchToken(RECORD)) || 'null');
    return Array.isArray(record?.channels) && Array.isArray(record.notifications) ? record : undefined;
  } catch {
    return undefined;
  }
}

export const writeRecord = () =>
  tokenStorage.setToken(RECORD, { channels: [...allChannels], notifications: allNotifications });

export const removeRecord = () => tokenStorage.removeToken(RECORD);

/** Takes in what former runs have shown. */
export function merge({ channels, notifications }: StoredRecord) {
  if (notifications.length <= allNotifications.length) return;
  const known = new Set(allNotifications.map(({ msgId }) => msgId));
  allNotifications.push(...notifications.filter(({ msgId }) => !msgId || !known.has(msgId)));
  channels.forEach((id) => allChannels.add(id));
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
  allChannels.add(channelId);
  allNotifications.splice(0, Math.max(0, allNotifications.length - LIMIT));
  const left = new Set(allNotifications.map((kept) => kept.channelId));
  allChannels.forEach((id) => left.has(id) || allChannels.delete(id));
  return entry;
}

export function removeEntries(channelId: string) {
  allChannels.delete(channelId);
  const others = allNotifications.filter((entry) => entry.channelId !== channelId);
  allNotifications.splice(0, allNotifications.length, ...others);
}
