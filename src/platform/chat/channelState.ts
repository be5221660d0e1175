// Pure functions from responses and events to a chat's next state. Unchanged parts keep their identity.
import type { ChannelState, PageRequest } from './client';
import { isReceived } from './common';
import type { ChatChannelData, ChatUser, Message } from './records';
import type { ChannelEvent, ChannelInfo, InfoChange, Page, Snapshot, StoredMessage } from './service';

export type Chat = { data: ChatChannelData | undefined; state: ChannelState };

export const unknownChat: Chat = {
  data: undefined,
  state: {
    messages: [],
    atOldest: false,
    atNewest: false,
    pinnedMessages: [],
    members: {},
    rights: { sendMessages: false, sendFiles: false, sendLinks: false, sendTypingEvents: false, skipSlowMode: false },
    read: {},
    unread: 0,
  },
};

const isUnsent = (message: Message) => !isReceived(message);
const compare = (a = '', b = '') => (a < b ? -1 : a > b ? 1 : 0);
const byTime = (a: Message, b: Message) => compare(a.created_at, b.created_at);

const keepEqual = <T>(known: T | undefined, next: T) =>
  known !== undefined && JSON.stringify(known) === JSON.stringify(next) ? known : next;

const keepList = <T>(known: T[], next: T[]) =>
  known.length === next.length && known.every((item, index) => item === next[index]) ? known : next;

function change(chat: Chat, changes: Partial<ChannelState>, data = chat.data): Chat {
  const { state } = chat;
  const next = { ...state, ...changes };
  next.messages = keepList(state.messages, next.messages);
  next.pinnedMessages = keepList(state.pinnedMessages, next.pinnedMessages);
  if (next.atNewest)
    next.lastMessage = next.messages.findLast((message) => isReceived(message) && message.type !== 'deleted');
  const isSame = (Object.keys(next) as (keyof ChannelState)[]).every((key) => next[key] === state[key]);
  return isSame && data === chat.data ? chat : { data, state: isSame ? state : next };
}

/** Returns the newer of two versions of a message. */
export function received(stored: StoredMessage, known?: Message): Message {
  if (known && isReceived(known) && known.updated_at > stored.updated_at) return known;
  const own_reactions = stored.own_reactions ?? known?.own_reactions ?? [];
  return keepEqual(known, { ...stored, own_reactions, status: 'received' });
}

export const findMessage = ({ messages, pinnedMessages, lastMessage }: ChannelState, id: string) =>
  messages.findLast((message) => message.id === id) ?? [...pinnedMessages, lastMessage].find((m) => m?.id === id);

function isInStretch({ messages, atOldest, atNewest }: ChannelState, { created_at }: Message) {
  const first = messages.find(isReceived);
  const last = messages.findLast(isReceived);
  if (!first || !last) return atNewest;
  return (atOldest || created_at >= first.created_at) && (atNewest || created_at <= last.created_at);
}

export const quoteOf = ({ id, type, user, text, attachments, created_at }: StoredMessage) => ({
  id,
  type,
  user,
  text,
  attachments,
  created_at,
});

function withQuote(message: Message, changed: Map<string, Message>) {
  const quoted = changed.get(message.quoted_message?.id ?? '');
  if (!quoted) return message;
  const quoted_message = keepEqual(message.quoted_message, quoteOf(quoted));
  return quoted_message === message.quoted_message ? message : { ...message, quoted_message };
}

const newerOf = (a: Message | undefined, b: Message) => (a && a.created_at >= b.created_at ? a : b);

/** Adds or updates stored messages from a response or an event. Takes one pass, as there can be thousands. */
export function withMessages(chat: Chat, stored: StoredMessage[]): Chat {
  const { state } = chat;
  const { truncated_at = '' } = chat.data ?? {};
  const ids = new Set(stored.map(({ id }) => id));
  const known = new Map<string, Message>();
  for (const message of [state.lastMessage, ...state.pinnedMessages, ...state.messages]) {
    if (message && ids.has(message.id)) known.set(message.id, message);
  }
  const changed = new Map<string, Message>();
  for (const one of stored) {
    if (one.created_at > truncated_at) changed.set(one.id, received(one, changed.get(one.id) ?? known.get(one.id)));
  }
  if (!changed.size) return chat;
  const all = [...changed.values()];
  const isOther = ({ id }: Message) => !changed.has(id);
  const current = (message: Message) => changed.get(message.id) ?? message;

  const stretch = state.messages.filter(isReceived).map(current);
  const added = new Map(changed);
  for (const { id } of stretch) added.delete(id);
  if (added.size) {
    for (const message of added.values()) if (isInStretch(state, message)) stretch.push(message);
    stretch.sort(byTime);
  }
  const unsent = state.messages.filter((message) => isUnsent(message) && isOther(message));

  const pinnedMessages = [
    ...state.pinnedMessages.filter(isOther),
    ...all.filter(({ pinned, type }) => pinned && type !== 'deleted'),
  ];
  // An unconfirmed pin has no timestamp and sorts last.
  pinnedMessages.sort((a, b) => compare(a.pinned_at ?? '~', b.pinned_at ?? '~'));

  return change(chat, {
    messages: [...stretch, ...unsent].map((message) => withQuote(message, changed)),
    pinnedMessages,
    lastMessage: all.reduce(newerOf, state.lastMessage && current(state.lastMessage)),
  });
}

export const withMessage = (chat: Chat, stored: StoredMessage) => withMessages(chat, [stored]);

/** Adds an unsent message, or applies an optimistic update to a sent one. */
export function withLocalMessage(chat: Chat, message: Message): Chat {
  if (isReceived(message)) return withMessage(chat, message);
  const { messages } = chat.state;
  const known = messages.findLast(({ id }) => id === message.id);
  if (known && isReceived(known)) return chat;
  return change(chat, { messages: known ? messages.map((m) => (m === known ? message : m)) : [...messages, message] });
}

export function withoutMessage(chat: Chat, id: string): Chat {
  const { messages, pinnedMessages } = chat.state;
  const isOther = (message: Message) => message.id !== id;
  return change(chat, { messages: messages.filter(isOther), pinnedMessages: pinnedMessages.filter(isOther) });
}

function overlaps({ messages }: ChannelState, page: Page) {
  const ids = new Set(page.messages.map(({ id }) => id));
  return messages.some((message) => isReceived(message) && ids.has(message.id));
}

function withStretch(chat: Chat, page: Page, joins: boolean): Chat {
  const { messages, atOldest, atNewest } = chat.state;
  const known = new Map(messages.map((message) => [message.id, message]));
  const loaded = page.messages.map((stored) => received(stored, known.get(stored.id)));
  const ids = new Set(loaded.map(({ id }) => id));
  const others = messages.filter(({ id }) => !ids.has(id));
  const stretch = joins ? [...others.filter(isReceived), ...loaded].sort(byTime) : loaded;
  return change(chat, {
    messages: [...stretch, ...others.filter(isUnsent)],
    atOldest: page.atOldest || (joins && atOldest),
    atNewest: page.atNewest || (joins && atNewest),
  });
}

export function withPage(chat: Chat, { before, after }: PageRequest, page: Page): Chat {
  const beside = before ?? after;
  if (!beside) return withStretch(chat, page, overlaps(chat.state, page));
  // The member may have jumped to another part of the chat during the request.
  const isBeside = chat.state.messages.some((message) => message.id === beside && isReceived(message));
  return isBeside ? withStretch(chat, page, true) : chat;
}

export function withInfo(chat: Chat, { data, members, membership, rights }: ChannelInfo): Chat {
  const { state } = chat;
  const { truncated_at = '' } = data;
  const stays = (message: Message) => isUnsent(message) || message.created_at > truncated_at;
  const isEmptied = !!chat.data && truncated_at > (chat.data.truncated_at ?? '');
  const messages = state.messages.filter(stays);
  return change(
    chat,
    {
      members: keepEqual(state.members, members),
      membership: keepEqual(state.membership, membership),
      rights: keepEqual(state.rights, rights),
      ...(isEmptied && {
        messages,
        pinnedMessages: state.pinnedMessages.filter(stays),
        atOldest: true,
        atNewest: state.atNewest || (data.last_message_at ?? '') <= truncated_at,
        lastMessage: undefined,
        unread: 0,
      }),
    },
    keepEqual(chat.data, data),
  );
}

export function withoutMember(chat: Chat, id: string, me: string): Chat {
  const { [id]: _gone, ...others } = chat.state.members;
  const members = keepEqual(chat.state.members, others);
  if (id !== me) return change(chat, { members });
  return change(chat, { members, membership: undefined, rights: unknownChat.state.rights, unread: 0 });
}

function withInfoChange(chat: Chat, { data, member, left = '' }: InfoChange, me: string): Chat {
  if (!chat.data) return chat;
  const { rights, membership, members } = chat.state;
  const changed = withInfo(chat, {
    data: { ...chat.data, ...data },
    members: member ? { ...members, [member.user_id]: member } : members,
    membership: member?.user_id === me ? { channel_role: member.channel_role } : membership,
    rights,
  });
  return left ? withoutMember(changed, left, me) : changed;
}

/** Keeps the loaded range if it is up to date, since the member may be reading there. */
export function withSnapshot(former: Chat, { page, pinned, read, unread, ...info }: Snapshot, isCurrent: boolean) {
  let chat = withInfo(former, info);
  const { messages, atNewest } = chat.state;
  const newest = page.messages.at(-1);
  if (newest || page.atOldest) {
    const last = isCurrent ? messages.findLast(isReceived) : undefined;
    if (!last || overlaps(chat.state, page)) chat = withStretch(chat, page, !!last);
    else chat = change(chat, { atNewest: atNewest && last.created_at > (newest?.created_at ?? '') });
  }
  const { state } = chat;
  const adopt = (stored: StoredMessage) => received(stored, findMessage(state, stored.id));
  const lastShown = page.messages.findLast(({ type }) => type !== 'deleted');
  return change(chat, {
    pinnedMessages: pinned.map(adopt),
    lastMessage: lastShown && adopt(lastShown),
    read: keepEqual(state.read, read),
    unread,
  });
}

/** Whether the unread count covers the message. A newer one can be loaded before its event is counted. */
const isCounted = ({ data }: Chat, { created_at }: StoredMessage) => created_at <= (data?.last_message_at ?? '');

const isUnread = (chat: Chat, message: Message, at: string, me: string) =>
  message.user.id !== me &&
  !message.silent &&
  message.type !== 'deleted' &&
  message.created_at > at &&
  isCounted(chat, message);

function withRead(chat: Chat, reader: string, at: string, me: string) {
  const { read, messages, unread } = chat.state;
  if (at <= (read[reader] ?? '')) return chat;
  return change(chat, {
    read: { ...read, [reader]: at },
    ...(reader === me && {
      unread: Math.min(unread, messages.filter((message) => isUnread(chat, message, at, me)).length),
    }),
  });
}

function withNewMessage(former: Chat, stored: StoredMessage, me: string, isMuted: boolean) {
  const { user, created_at, silent } = stored;
  const chat = withRead(withMessage(former, stored), user.id, created_at, me);
  const { data, state } = chat;
  if (!data || isCounted(chat, stored)) return chat;
  const counts = !!state.membership && !isMuted && !silent && created_at > (state.read[me] ?? '');
  return change(
    chat,
    { unread: state.unread + Number(counts) },
    { ...data, last_message_at: created_at, hidden: isMuted && data.hidden },
  );
}

function withChangedMessage(former: Chat, stored: StoredMessage, me: string) {
  const { read, unread } = former.state;
  const known = findMessage(former.state, stored.id);
  const isUncounted = stored.type === 'deleted' && known && isUnread(former, known, read[me] ?? '', me);
  const chat = withMessage(former, stored);
  return isUncounted ? change(chat, { unread: Math.max(0, unread - 1) }) : chat;
}

/** Idempotent: applying an event twice changes nothing. */
export function withEvent(chat: Chat, event: ChannelEvent, me: string, isMuted: boolean): Chat {
  switch (event.name) {
    case 'message.added':
      return withNewMessage(chat, event.message, me, isMuted);
    case 'message.changed':
      return withChangedMessage(chat, event.message, me);
    case 'channel.read':
      return withRead(chat, event.user_id, event.last_read, me);
    case 'channel.changed':
    case 'channel.joined':
      return event.info ? withInfo(chat, event.info) : withInfoChange(chat, event.change ?? {}, me);
    case 'channel.deleted':
      return chat;
  }
}

export function withPresence(chat: Chat, user: ChatUser): Chat {
  const { members } = chat.state;
  const member = members[user.id];
  if (!member) return chat;
  const known = keepEqual(member.user, { ...member.user, ...user });
  return known === member.user
    ? chat
    : change(chat, { members: { ...members, [user.id]: { ...member, user: known } } });
}
