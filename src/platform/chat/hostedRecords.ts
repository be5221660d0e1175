// Converts the hosted service's records and events to the app's. Only the fields used here are typed.
import { quoteOf } from './channelState';
import type { PageRequest } from './client';
import type { ChannelMember, ChatChannelData, ChatUser, OwnUser } from './records';
import {
  type ChannelInfo,
  type InfoChange,
  type Own,
  type Page,
  refOf,
  type ServiceEvent,
  type Snapshot,
  type StoredMessage,
} from './service';

type Time = string | Date;
type Timed = 'created_at' | 'updated_at' | 'pinned_at' | 'quoted_message';

export type HostedMessage = Pick<StoredMessage, 'id' | 'cid' | 'type' | 'user'> &
  Partial<Omit<StoredMessage, Timed>> & {
    created_at: Time;
    updated_at?: Time;
    pinned_at?: Time | null;
    quoted_message?: HostedMessage;
    parent_id?: string;
    show_in_channel?: boolean;
    shadowed?: boolean;
  };

export type HostedUser = Partial<OwnUser> & { id: string; channel_mutes?: HostedMute[] };
type HostedMute = { channel?: { cid: string } };

export type HostedChat = {
  cid: string;
  data: Partial<ChatChannelData> & { own_capabilities?: string[] };
  state: {
    latestMessages: HostedMessage[];
    pinnedMessages: HostedMessage[];
    members: Record<string, ChannelMember>;
    membership?: Partial<NonNullable<ChannelInfo['membership']>>;
    read: Record<string, { last_read: Time }>;
    unreadCount: number;
  };
};

export type HostedEvent = {
  type: string;
  created_at?: Time;
  cid?: string;
  channel?: HostedChat['data'];
  channel_member_count?: number;
  member?: InfoChange['member'];
  online?: boolean;
  message?: HostedMessage;
  user?: ChatUser;
  me?: HostedUser;
  total_unread_count?: number;
};

/** Normalizes timestamps: the service sends up to nine decimals, which breaks string comparison. */
export const timeOf = (time: Time) => new Date(time).toISOString();

export function messageOf(message: HostedMessage): StoredMessage {
  const { id, name, image, verified } = message.user;
  return {
    ...message,
    user: { id, name, image, verified },
    text: message.text ?? '',
    attachments: message.attachments ?? [],
    created_at: timeOf(message.created_at),
    updated_at: timeOf(message.updated_at ?? message.created_at),
    mentioned_users: message.mentioned_users ?? [],
    quoted_message: message.quoted_message && quoteOf(messageOf(message.quoted_message)),
    reply_count: message.reply_count ?? 0,
    pinned: !!message.pinned,
    pinned_at: message.pinned_at ? timeOf(message.pinned_at) : undefined,
    latest_reactions: message.latest_reactions ?? [],
    reaction_counts: message.reaction_counts ?? {},
  };
}

/** False for thread replies and for other members' shadowed messages. */
export const belongsToChat = ({ parent_id, show_in_channel, shadowed, user }: HostedMessage, me: string) =>
  (!parent_id || !!show_in_channel) && (!shadowed || user.id === me);

export const messagesOf = (found: HostedMessage[], me: string) =>
  found.filter((message) => belongsToChat(message, me)).map(messageOf);

/** Events are broadcast to everyone, so their `own_reactions` are meaningless. */
export const messageOfEvent = (message: HostedMessage) => messageOf({ ...message, own_reactions: undefined });

export const ownOf = (user: HostedUser): Own => ({
  user: {
    id: user.id,
    name: user.name,
    image: user.image,
    verified: user.verified,
    pinned: user.pinned ?? [],
    total_unread_count: user.total_unread_count ?? 0,
  },
  mutes: (user.channel_mutes ?? []).flatMap(({ channel }) => channel?.cid ?? []),
});

function dataOf({ last_message_at, truncated_at, ...data }: HostedChat['data']): Partial<ChatChannelData> {
  return {
    ...data,
    ...(last_message_at && { last_message_at: timeOf(last_message_at) }),
    ...(truncated_at && { truncated_at: timeOf(truncated_at) }),
  };
}

function infoOf({ cid, data, state }: HostedChat): ChannelInfo {
  const may = (right: string) => !!data.own_capabilities?.includes(right);
  const { channel_role } = state.membership ?? {};
  return {
    data: { ...dataOf(data), ...refOf(cid), created_by_id: data.created_by?.id },
    // Copied, because the vendor's client mutates its members in place.
    members: JSON.parse(JSON.stringify(state.members)),
    membership: channel_role && { channel_role },
    rights: {
      sendMessages: may('send-message'),
      sendFiles: may('upload-file'),
      sendLinks: may('send-links'),
      sendTypingEvents: may('typing-events') || may('send-typing-events'),
      skipSlowMode: may('skip-slow-mode'),
    },
  };
}

/**
 * The service doesn't flag the ends of a chat, and can leave messages out of a page. So a chat ends only where it sends
 * nothing more.
 */
export function pageOf(found: HostedMessage[], { before, after, around }: Partial<PageRequest>, me: string): Page {
  const isEmpty = !found.length;
  return {
    messages: messagesOf(found, me),
    atOldest: around ? found[0]?.id === around : !after && isEmpty,
    atNewest: around ? found.at(-1)?.id === around : after ? isEmpty : !before,
  };
}

export function snapshotOf(chat: HostedChat, me: string): Snapshot {
  const { latestMessages, pinnedMessages, read, unreadCount } = chat.state;
  const reads = Object.entries(read).map(([id, { last_read }]) => [id, timeOf(last_read)]);
  return {
    ...infoOf(chat),
    page: pageOf(latestMessages, {}, me),
    pinned: messagesOf(pinnedMessages, me),
    read: Object.fromEntries(reads),
    unread: unreadCount,
  };
}

const NAMES: [RegExp, ServiceEvent['name']][] = [
  [/^(message\.new|notification\.message_new)$/, 'message.added'],
  [/^(message\.(updated|deleted)|reaction\..*)$/, 'message.changed'],
  [/^message\.read$/, 'channel.read'],
  [/^(channel\.(updated|hidden|visible|truncated)|member\..*|notification\.removed_from_channel)$/, 'channel.changed'],
  [/^notification\.added_to_channel$/, 'channel.joined'],
  [/^(channel\.deleted|notification\.channel_deleted)$/, 'channel.deleted'],
  [/^user\.presence\.changed$/, 'user.presence.changed'],
  [/^(notification\.channel_mutes_updated|health\.check)$/, 'user.changed'],
];

export const nameOf = ({ type }: HostedEvent) => NAMES.find(([pattern]) => pattern.test(type))?.[1];

const HIDES: Record<string, boolean | undefined> = { 'channel.hidden': true, 'channel.visible': false };

function changeOf({ type, channel = {}, channel_member_count, member }: HostedEvent): InfoChange {
  // The data is the same for everybody, so it doesn't say whether this member has hidden the chat.
  const { hidden: _hidden, ...data } = dataOf(channel);
  if (channel_member_count !== undefined) data.member_count = channel_member_count;
  const hidden = HIDES[type];
  return {
    data: hidden === undefined ? data : { ...data, hidden },
    ...(type.includes('removed') ? { left: member?.user_id } : { member }),
  };
}

export function eventOf(event: HostedEvent, me: string): ServiceEvent | undefined {
  const { type } = event;
  const known = knownEventOf(event, me);
  // Any event can carry the unread count, including those that the app otherwise ignores. A connection's first event has
  // it in `me`; in others, that field isn't documented.
  const { total_unread_count } = type === 'health.check' && event.me ? event.me : event;
  if (typeof total_unread_count !== 'number') return known;
  const name = type === 'notification.mark_read' ? type : 'user.changed';
  return known ? { ...known, total_unread_count } : { name, total_unread_count };
}

function knownEventOf(event: HostedEvent, me: string): ServiceEvent | undefined {
  const { cid, message, user, created_at } = event;
  const name = nameOf(event);
  const channel = cid ? refOf(cid) : undefined;
  switch (name) {
    case 'message.added':
    case 'message.changed':
      if (!message || !belongsToChat(message, me)) return undefined;
      return channel && { name, channel, message: messageOfEvent(message) };
    case 'channel.read':
      return channel && user && { name, channel, user_id: user.id, last_read: timeOf(created_at ?? new Date()) };
    case 'channel.changed':
    case 'channel.joined':
      return channel && { name, channel, change: changeOf(event) };
    case 'channel.deleted':
      return channel && { name, channel };
    case 'user.presence.changed':
      return user && { name, user };
    case 'user.changed':
      return event.me && { name, mutes: ownOf(event.me).mutes };
  }
}
