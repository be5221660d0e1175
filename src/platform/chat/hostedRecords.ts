// Converts the hosted service's records and events to the app's. Only the fields used here are typed.
import { quoteOf } from './channelState';
import type { PageRequest } from './client';
import type { ChannelMember, ChatChannelData, ChatUser, OwnUser } from './records';
import {
  type Facts,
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
  };

export type HostedUser = Partial<OwnUser> & { id: string; channel_mutes?: HostedMute[] };
export type HostedMute = { channel?: { cid: string } };

export type HostedChat = {
  cid: string;
  data: Partial<ChatChannelData> & { own_capabilities?: string[] };
  state: {
    latestMessages: HostedMessage[];
    pinnedMessages: HostedMessage[];
    members: Record<string, ChannelMember>;
    membership?: Partial<NonNullable<Facts['membership']>>;
    read: Record<string, { last_read: Time }>;
    unreadCount: number;
  };
};

export type HostedEvent = {
  type: string;
  created_at?: Time;
  cid?: string;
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

/** Events are broadcast to everyone, so their `own_reactions` are meaningless. */
export const messageOfEvent = (message: HostedMessage) => messageOf({ ...message, own_reactions: undefined });

export const ownOf = (user: HostedUser, mutes: HostedMute[] = []): Own => ({
  user: {
    id: user.id,
    name: user.name,
    image: user.image,
    verified: user.verified,
    pinned: user.pinned ?? [],
    total_unread_count: user.total_unread_count ?? 0,
  },
  mutes: mutes.flatMap(({ channel }) => channel?.cid ?? []),
});

export function factsOf({ cid, data, state }: HostedChat): Facts {
  const may = (right: string) => !!data.own_capabilities?.includes(right);
  const { channel_role } = state.membership ?? {};
  return {
    data: {
      ...data,
      ...refOf(cid),
      created_by_id: data.created_by?.id,
      last_message_at: data.last_message_at && timeOf(data.last_message_at),
      truncated_at: data.truncated_at && timeOf(data.truncated_at),
    },
    // Copied, because the vendor's client mutates its members in place.
    members: JSON.parse(JSON.stringify(state.members)),
    membership: channel_role && { channel_role },
    rights: {
      sendMessages: may('send-message'),
      sendFiles: may('upload-file'),
      sendLinks: may('send-links'),
      sendTypingEvents: may('send-typing-events'),
    },
  };
}

/** The service doesn't flag the ends of a chat, so infer them from a short page. */
export function pageOf(found: HostedMessage[], { limit, before, after, around }: PageRequest): Page {
  const messages = found.map(messageOf);
  const isShort = messages.length < limit;
  if (!around) return { messages, atOldest: !after && isShort, atNewest: after ? isShort : !before };
  const middle = messages.findIndex(({ id }) => id === around);
  const side = Math.floor((limit - 1) / 2);
  return { messages, atOldest: middle < side, atNewest: messages.length - 1 - middle < side };
}

export function snapshotOf(chat: HostedChat, limit: number): Snapshot {
  const { latestMessages, pinnedMessages, read, unreadCount } = chat.state;
  const reads = Object.entries(read).map(([id, { last_read }]) => [id, timeOf(last_read)]);
  return {
    ...factsOf(chat),
    page: pageOf(limit ? latestMessages.slice(-limit) : [], { limit }),
    pinned: pinnedMessages.map(messageOf),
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
  [/^notification\.mark_read$/, 'notification.mark_read'],
  [/^notification\.channel_mutes_updated$/, 'user.changed'],
];

/** `watched` is the vendor client's state of the chat after the event. */
export function eventOf(event: HostedEvent, watched?: HostedChat): ServiceEvent | undefined {
  const { type, cid, message, user, me, created_at, total_unread_count } = event;
  const name = NAMES.find(([pattern]) => pattern.test(type))?.[1];
  const channel = cid ? refOf(cid) : undefined;
  switch (name) {
    case 'message.added':
    case 'message.changed':
      return channel && message && { name, channel, message: messageOfEvent(message), total_unread_count };
    case 'channel.read':
      return channel && user && { name, channel, user_id: user.id, last_read: timeOf(created_at ?? new Date()) };
    case 'channel.changed':
    case 'channel.joined':
      return channel && { name, channel, facts: watched && factsOf(watched) };
    case 'channel.deleted':
      return channel && { name, channel };
    case 'user.presence.changed':
      return user && { name, user };
    case 'notification.mark_read':
      return { name, total_unread_count: total_unread_count ?? 0 };
    case 'user.changed':
      return me && { name, ...ownOf(me, me.channel_mutes) };
  }
}
