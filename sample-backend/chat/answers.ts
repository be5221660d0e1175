import type { ChannelFilter, ChannelMember } from '../../src/platform/chat/records';
import type { BodyOf, CallName, ReplyOf } from '../../src/platform/chat/service';
import type { State } from '../state';
import { keep } from '../uploads';
import * as change from './changes';
import { type Fields, matcherOf, sorted } from './filters';
import {
  isPaid,
  type KeptChat,
  type KeptMessage,
  leads,
  mayRead,
  mayWrite,
  membersOf,
  messageFor,
  mustWait,
  now,
  ownOf,
  pageFor,
  pinnedOf,
  refuse,
  senderOf,
  snapshotFor,
} from './store';

type Caller = { state: State; me: string };

const allow = (isAllowed: unknown) => void (isAllowed || refuse(403, 'Not allowed!'));

function chatOf({ state, me }: Caller, cid: string) {
  const chat = state.chat.chats.get(cid);
  if (!chat) return refuse(404, 'This chat is no longer there.');
  allow(mayRead(chat, me));
  return chat;
}

function ownChatOf(caller: Caller, cid: string) {
  const chat = chatOf(caller, cid);
  allow(chat.members.has(caller.me));
  return chat;
}

const isDirectChatOf = (ids: string[]) => (chat: KeptChat) =>
  chat.data.type === 'messaging' && new Set(ids).size === chat.members.size && ids.every((id) => chat.members.has(id));

const fromData = (...names: (keyof KeptChat['data'])[]): Fields<KeptChat> =>
  Object.fromEntries(names.map((name) => [name, ({ data }: KeptChat) => data[name]]));

function findChats({ state, me }: Caller, filter: ChannelFilter) {
  const isHidden = (chat: KeptChat) => !!chat.members.get(me)?.isHidden;
  const fits =
    'distinct' in filter
      ? isDirectChatOf(filter.members)
      : matcherOf<KeptChat>(filter, {
          ...fromData('id', 'cid', 'type', 'created_by_id', 'name', 'last_message_at'),
          ...fromData('support_group', 'is_paid_user', 'interest_based_group'),
          members: ({ members }) => [...members.keys()],
          'member.user.name': ({ members }) => [...members.keys()].flatMap((id) => senderOf(state, id).name ?? []),
          hidden: isHidden,
        });
  const namesHidden = JSON.stringify(filter).includes('"hidden":');
  const chats = [...state.chat.chats.values()].filter((chat) => fits(chat) && (namesHidden || !isHidden(chat)));
  // Asking for one unreadable chat is refused; a list just omits it.
  if ('id' in filter && typeof filter.id === 'string') allow(chats.every((chat) => mayRead(chat, me)));
  return chats.filter((chat) => mayRead(chat, me));
}

/** Changes a message in one of the caller's chats, if `may` allows it. */
function edit(
  caller: Caller,
  id: string,
  may: (chat: KeptChat, isOwn: boolean) => boolean,
  changes: (kept: KeptMessage) => Partial<KeptMessage>,
) {
  const { state, me } = caller;
  for (const chat of state.chat.chats.values()) {
    const kept = mayRead(chat, me) && chat.messages.findLast((message) => message.id === id);
    if (!kept || kept.type === 'deleted') continue;
    allow(chat.members.has(me) && may(chat, kept.user_id === me));
    return messageFor(state, chat, change.changeMessage(state, chat, kept, changes(kept)), me);
  }
  return refuse(404, 'This message is no longer there.');
}

const pin =
  (isPinned: boolean) =>
  ({ id }: { id: string }, caller: Caller) =>
    edit(
      caller,
      id,
      (chat) => mayWrite(chat, caller.me),
      () => ({ pinned_at: isPinned ? now() : undefined }),
    );

const react =
  (isGiven: boolean) =>
  ({ id, type }: { id: string; type: string }, caller: Caller) =>
    edit(
      caller,
      id,
      () => true,
      ({ reactions }) => ({
        reactions: [
          ...reactions.filter((reaction) => reaction.type !== type || reaction.user_id !== caller.me),
          ...(isGiven ? [{ type, user_id: caller.me }] : []),
        ],
      }),
    );

const mute =
  (isMuted: boolean) =>
  ({ cid }: { cid: string }, caller: Caller) =>
    change.muteChat(caller.state, ownChatOf(caller, cid), caller.me, isMuted);

function upload(form: FormData, caller: Caller) {
  allow(mayWrite(chatOf(caller, String(form.get('cid'))), caller.me));
  const isVideo = (form.get('file') as File | null)?.type.startsWith('video/');
  return { file: keep(form, caller), ...(isVideo && { thumb_url: '/media/poster.jpg' }) };
}

const LONGEST_TEXT = 5000;

const checkLength = (text = '') =>
  void (text.length > LONGEST_TEXT && refuse(400, `The message is longer than ${LONGEST_TEXT} characters.`));

const CHANGES_KEPT = 30 * 24 * 60 * 60 * 1000;

const blocked = { blocked_file_extensions: ['.exe'], blocked_mime_types: ['application/x-msdownload'] };

type Answers = { [Name in CallName]: (body: BodyOf<Name>, caller: Caller) => ReplyOf<Name> };

export const chatAnswers: Answers & Record<'sendFile' | 'sendImage', typeof upload> = {
  readUser: (_body, { state, me }) => ownOf(state, me).user,
  removeDevice: ({ userId }, { me }) => allow(userId === me),
  appSettings: () => ({ file_upload_config: blocked, image_upload_config: blocked }),

  queryChannels({ filter, sort, options: { watch, limit = 10, offset = 0, messages_limit } }, caller) {
    const order = fromData('last_message_at', 'created_at', 'cid');
    const chats = sorted(findChats(caller, filter), sort, order).slice(offset, offset + Math.min(limit, 30));
    if (watch) for (const chat of chats) chat.watchers.add(caller.me);
    return chats.map((chat) => snapshotFor(caller.state, chat, caller.me, messages_limit));
  },

  search({ channels, messages, limit = 20, sort = {} }, caller) {
    const fits = matcherOf<KeptMessage>(messages, { text: ({ text }) => text, pinned: (kept) => !!kept.pinned_at });
    const found = findChats(caller, channels).flatMap((chat) =>
      (messages.pinned === true ? pinnedOf(chat) : chat.messages)
        .filter((kept) => kept.type !== 'deleted' && fits(kept))
        .map((kept) => ({ chat, kept })),
    );
    return sorted(found, sort, { created_at: ({ kept }) => kept.created_at })
      .slice(0, limit)
      .map(({ chat, kept }) => messageFor(caller.state, chat, kept, caller.me));
  },

  queryBannedUsers: ({ cid }, caller) => chatOf(caller, cid).banned,

  changes({ cids, since }, { state, me }) {
    if (Date.now() - Date.parse(since) > CHANGES_KEPT) refuse(400, 'Changes are kept for 30 days.');
    const { chats } = state.chat;
    const messages = cids.flatMap((cid) => {
      const chat = chats.get(cid);
      if (!chat || !mayRead(chat, me)) return [];
      const changed = chat.messages.filter(({ updated_at }) => updated_at >= since);
      return changed.map((kept) => messageFor(state, chat, kept, me));
    });
    return { messages, deleted: cids.filter((cid) => !chats.has(cid)) };
  },

  watch(which, caller) {
    const { state, me } = caller;
    const directChatOf = (ids: string[]) => {
      allow(ids.includes(me));
      if (!ids.every((id) => state.members.some((member) => member.id === id))) refuse(404, 'Nobody has this id.');
      const known = [...state.chat.chats.values()].find(isDirectChatOf(ids));
      return known ?? change.createChat(state, { type: 'messaging', created_by_id: me }, ids);
    };
    const chat = 'cid' in which ? chatOf(caller, which.cid) : directChatOf(which.members);
    chat.watchers.add(me);
    return snapshotFor(state, chat, me);
  },
  stopWatching: ({ cid }, caller) => void chatOf(caller, cid).watchers.delete(caller.me),
  loadMessages: ({ cid, ...page }, caller) => pageFor(caller.state, chatOf(caller, cid), page, caller.me),
  markRead: ({ cid }, caller) => change.markRead(caller.state, ownChatOf(caller, cid), caller.me),
  keystroke: ({ cid }, caller) => allow(mayWrite(chatOf(caller, cid), caller.me)),

  queryMembers({ cid, filter, sort, limit = 25, offset = 0 }, caller) {
    const fits = matcherOf<ChannelMember>(filter, {
      user_id: ({ user_id }) => user_id,
      name: ({ user }) => user.name,
      channel_role: ({ role }) => `channel_${role}`,
    });
    const members = membersOf(caller.state, chatOf(caller, cid)).filter(fits);
    const order: Fields<ChannelMember> = { created_at: ({ created_at }) => created_at };
    return sorted(members, sort, order).slice(offset, offset + Math.min(limit, 100));
  },

  addMembers({ cid, ids }, caller) {
    const { state, me } = caller;
    const chat = chatOf(caller, cid);
    allow(chat.data.type !== 'messaging' && (leads(chat, me) || (!isPaid(chat) && ids.every((id) => id === me))));
    change.addMembers(state, chat, ids);
  },

  removeMembers({ cid, ids }, caller) {
    const { state, me } = caller;
    const chat = chatOf(caller, cid);
    allow(leads(chat, me) || ids.every((id) => id === me));
    change.removeMembers(state, chat, ids);
  },

  hide: ({ cid }, caller) => change.hideChat(caller.state, ownChatOf(caller, cid), caller.me),
  mute: mute(true),
  unmute: mute(false),

  sendMessage({ cid, message: { id, text, attachments, quoted_message_id, community_id, account_id } }, caller) {
    const { state, me } = caller;
    const chat = chatOf(caller, cid);
    const known = chat.messages.findLast((message) => message.id === id);
    allow(known ? known.user_id === me : mayWrite(chat, me));
    if (!known && mustWait(chat, me)) refuse(429, 'Slow mode is on.');
    checkLength(text);
    const written = { id, text, attachments, quoted_message_id, community_id, account_id };
    return messageFor(state, chat, known ?? change.addMessage(state, chat, me, written), me);
  },
  readMessage({ cid, id }, caller) {
    const chat = chatOf(caller, cid);
    const kept = chat.messages.findLast((message) => message.id === id);
    return kept ? messageFor(caller.state, chat, kept, caller.me) : refuse(404, 'This message is no longer there.');
  },
  sendFile: upload,
  sendImage: upload,

  updateMessage({ message: { id, text, attachments } }, caller) {
    checkLength(text);
    return edit(
      caller,
      id,
      (chat, isOwn) => isOwn || leads(chat, caller.me),
      () => ({ text, attachments, msg_edited: true }),
    );
  },
  deleteMessage: ({ id }, caller) =>
    edit(
      caller,
      id,
      (chat, isOwn) => isOwn || leads(chat, caller.me),
      () => change.DELETED,
    ),
  pinMessage: pin(true),
  unpinMessage: pin(false),
  sendReaction: react(true),
  deleteReaction: react(false),
};
