// The chat service's data, and each member's view of it.
import { quoteOf } from '../../src/platform/chat/channelState';
import type { PageRequest } from '../../src/platform/chat/client';
import type {
  ChannelMember,
  ChannelRole,
  ChatChannelData,
  ChatUser,
  Message,
  Reaction,
} from '../../src/platform/chat/records';
import type { ChannelInfo, Own, Page, ServiceEvent, Snapshot, StoredMessage } from '../../src/platform/chat/service';
import { Refusal } from '../answer';
import type { State } from '../state';

type Derived = 'cid' | 'status' | 'user' | 'mentioned_users' | 'quoted_message' | 'reply_count' | 'pinned';

export type KeptMessage = Omit<Message, Derived | `${string}_reactions` | 'reaction_counts'> & {
  user_id: string;
  /** Oldest first. */
  reactions: Reaction[];
};

type Membership = {
  role: ChannelRole;
  since: string;
  read: string;
  isHidden?: boolean;
  isMuted?: boolean;
  /** The ids of the messages that arrived while the chat was muted. */
  uncounted?: Set<string>;
};

export type KeptChat = {
  data: Omit<ChatChannelData, 'created_by' | 'member_count' | 'hidden'> & { created_by_id: string };
  /** By user id, the earliest first. */
  members: Map<string, Membership>;
  /** Oldest first. */
  messages: KeptMessage[];
  watchers: Set<string>;
  banned: string[];
};

export type ChatState = {
  /** By cid. */
  chats: Map<string, KeptChat>;
  /** The cids that each member has pinned. */
  pinned: Map<string, string[]>;
  /** When each member was last connected; "now" while they are. */
  seen: Map<string, string>;
  /** The ids of members who charge for direct chats. */
  paidUsers: string[];
  /** Sends an event to a member. Set by `ChatSockets`. */
  deliver: (userId: string, event: () => ServiceEvent) => void;
};

let lastTime = 0;

/** Strictly increasing, so sorting by timestamp is unambiguous. */
export const now = () => new Date((lastTime = Math.max(Date.now(), lastTime + 1))).toISOString();

export const refuse = (status: number, message: string): never => {
  throw new Refusal(status, { message });
};

/** By cid, or by the id alone. */
export const findChat = ({ chat: { chats } }: State, id: string) =>
  chats.get(id) ?? [...chats.values()].find(({ data }) => data.id === id);

export const isPaid = ({ data }: KeptChat) => data.type.endsWith('Paid');

/** Free channels and groups are open to visitors. */
export const mayRead = (chat: KeptChat, userId: string) =>
  chat.members.has(userId) || (chat.data.type !== 'messaging' && !isPaid(chat));

export const leads = (chat: KeptChat, userId: string) =>
  chat.data.created_by_id === userId || chat.members.get(userId)?.role === 'channel_moderator';

export const mayWrite = (chat: KeptChat, userId: string) =>
  chat.members.has(userId) &&
  !chat.banned.includes(userId) &&
  (!chat.data.type.startsWith('Broadcast') || leads(chat, userId));

/** In slow mode, whether the member's last message is too recent for another one. */
export function mustWait(chat: KeptChat, userId: string) {
  const { cooldown } = chat.data;
  if (!cooldown || leads(chat, userId)) return false;
  const last = chat.messages.findLast(({ user_id }) => user_id === userId);
  return !!last && Date.now() < Date.parse(last.created_at) + cooldown * 1000;
}

export function senderOf({ members }: State, id: string): ChatUser {
  const member = members.find((known) => known.id === id);
  const name = `${member?.firstName ?? ''} ${member?.lastName ?? ''}`.trim();
  return { id, name: name || undefined, image: member?.picture || undefined, verified: member?.role === 'ADMIN' };
}

export function userOf(state: State, id: string): ChatUser {
  const seen = state.chat.seen.get(id);
  const online = seen === 'now';
  const c_paid_flag = state.chat.paidUsers.includes(id);
  return { ...senderOf(state, id), online, last_active: online ? now() : seen, c_paid_flag };
}

const ROLES = { channel_owner: 'owner', channel_moderator: 'moderator', channel_member: 'member' } as const;

export const membersOf = (state: State, chat: KeptChat): ChannelMember[] =>
  [...chat.members].map(([user_id, { role, since }]) => ({
    user_id,
    role: ROLES[role],
    created_at: since,
    user: userOf(state, user_id),
  }));

export function messageFor(state: State, chat: KeptChat, kept: KeptMessage, viewer: string): StoredMessage {
  const { user_id, reactions, ...message } = kept;
  const reaction_counts: Record<string, number> = {};
  for (const { type } of reactions) reaction_counts[type] = (reaction_counts[type] ?? 0) + 1;
  const quoted = kept.quoted_message_id && chat.messages.findLast(({ id }) => id === kept.quoted_message_id);
  return {
    ...message,
    cid: chat.data.cid,
    user: senderOf(state, user_id),
    mentioned_users: [],
    ...(quoted && {
      quoted_message: quoteOf(messageFor(state, chat, { ...quoted, quoted_message_id: undefined }, viewer)),
    }),
    reply_count: 0,
    pinned: !!kept.pinned_at,
    latest_reactions: reactions.slice(-10).reverse(),
    own_reactions: reactions.filter((reaction) => reaction.user_id === viewer),
    reaction_counts,
  };
}

function unreadOf({ members, messages }: KeptChat, userId: string) {
  const { read, uncounted } = members.get(userId) ?? {};
  if (read === undefined) return 0;
  const first = messages.findLastIndex(({ created_at }) => created_at <= read) + 1;
  return messages.slice(first).filter(({ id, type, silent }) => type !== 'deleted' && !silent && !uncounted?.has(id))
    .length;
}

export const totalUnreadOf = ({ chat }: State, userId: string) =>
  [...chat.chats.values()].reduce((sum, one) => sum + unreadOf(one, userId), 0);

export const ownOf = (state: State, id: string): Own => ({
  user: {
    ...senderOf(state, id),
    pinned: state.chat.pinned.get(id) ?? [],
    total_unread_count: totalUnreadOf(state, id),
  },
  mutes: [...state.chat.chats].filter(([, { members }]) => members.get(id)?.isMuted).map(([cid]) => cid),
});

export function infoFor(state: State, chat: KeptChat, viewer: string): ChannelInfo {
  const own = chat.members.get(viewer);
  const may = mayWrite(chat, viewer);
  return {
    data: {
      ...chat.data,
      // The team sees whose questions they are, and the member whom to ask.
      ...(chat.data.support_group &&
        own?.role === 'channel_member' && { name: state.community.name, image: state.communityProfile.community_pic }),
      created_by: senderOf(state, chat.data.created_by_id),
      member_count: chat.members.size,
      hidden: !!own?.isHidden,
    },
    members: Object.fromEntries(
      membersOf(state, chat)
        .slice(0, 100)
        .map((member) => [member.user_id, member]),
    ),
    membership: own && { channel_role: own.role },
    rights: {
      sendMessages: may,
      sendFiles: may,
      sendLinks: may,
      sendTypingEvents: may,
      skipSlowMode: leads(chat, viewer),
    },
  };
}

export function pageFor(state: State, chat: KeptChat, request: PageRequest, viewer: string): Page {
  const { limit, before, after, around } = request;
  const { length } = chat.messages;
  const id = before ?? after ?? around;
  const place = id ? chat.messages.findIndex((message) => message.id === id) : length;
  if (place < 0) refuse(404, 'This message is no longer there.');
  const start = after ? place + 1 : around ? place - Math.floor(limit / 2) : place - limit;
  const end = start + limit;
  return {
    messages: chat.messages.slice(Math.max(start, 0), end).map((kept) => messageFor(state, chat, kept, viewer)),
    atOldest: start <= 0,
    atNewest: end >= length,
  };
}

export const pinnedOf = ({ messages }: KeptChat) =>
  messages.filter(({ pinned_at }) => pinned_at).sort((a, b) => a.pinned_at!.localeCompare(b.pinned_at!));

export const snapshotFor = (state: State, chat: KeptChat, viewer: string, limit = 25): Snapshot => ({
  ...infoFor(state, chat, viewer),
  page: pageFor(state, chat, { limit }, viewer),
  pinned: pinnedOf(chat)
    .slice(-10)
    .map((kept) => messageFor(state, chat, kept, viewer)),
  read: Object.fromEntries([...chat.members].map(([id, { read }]) => [id, read])),
  unread: unreadOf(chat, viewer),
});
