// Chat mutations and the events they emit. Used by the chat service, the backend's answers and tests.
import { randomUUID } from 'node:crypto';

import { toggled } from '../../src/platform/chat/common';
import type { ChannelRole } from '../../src/platform/chat/records';
import { refOf, type ServiceEvent } from '../../src/platform/chat/service';
import type { State } from '../state';
import { infoFor, type KeptChat, type KeptMessage, mayRead, messageFor, now, ownOf, totalUnreadOf } from './store';

type Data = KeptChat['data'];

/**
 * The set gives one event to a person who is both member and watcher. `deliver` gets a function,
 * so an event that nobody takes is never built, and each recipient gets their own version.
 */
function emit({ chat }: State, ids: Iterable<string>, event: (userId: string) => ServiceEvent) {
  for (const id of new Set(ids)) chat.deliver(id, () => event(id));
}

const everybodyOf = (chat: KeptChat) => [...chat.members.keys(), ...chat.watchers];

const emitFacts = (state: State, chat: KeptChat, ids: Iterable<string>, name: 'channel.changed' | 'channel.joined') =>
  emit(state, ids, (id) => ({ name, channel: refOf(chat.data.cid), info: infoFor(state, chat, id) }));

/**
 * Takes the id from the data or makes one up; the key in the map is always `type:id`. The creator
 * joins first, and `addMembers` makes them the owner by comparing ids.
 */
export function createChat(state: State, data: Pick<Data, 'type' | 'created_by_id'> & Partial<Data>, others: string[]) {
  const { type, id = randomUUID(), created_by_id } = data;
  const cid = `${type}:${id}`;
  const chat: KeptChat = {
    data: { created_at: now(), ...data, id, cid },
    members: new Map(),
    messages: [],
    watchers: new Set(),
    banned: [],
  };
  // A chat that already has this `cid` is replaced.
  state.chat.chats.set(cid, chat);
  addMembers(state, chat, [created_by_id, ...others]);
  return chat;
}

/**
 * The chat leaves the map first, so the unread totals are worked out without it. Its own object
 * still holds the members and watchers to notify.
 */
export function deleteChat(state: State, chat: KeptChat) {
  const { cid } = chat.data;
  state.chat.chats.delete(cid);
  // Setting a key that the map already has keeps its place, so the loop visits each person once.
  for (const [id, cids] of state.chat.pinned) state.chat.pinned.set(id, toggled(cids, cid, false));
  emit(state, everybodyOf(chat), (id) => ({
    name: 'channel.deleted',
    channel: refOf(cid),
    total_unread_count: totalUnreadOf(state, id),
  }));
}

/**
 * A shallow merge: a key that is present with `undefined` overwrites the old value. Leave `type`,
 * `id` and `cid` alone here, because the map's key doesn't follow them.
 */
export function changeData(state: State, chat: KeptChat, data: Partial<Data>) {
  Object.assign(chat.data, data);
  emitFacts(state, chat, everybodyOf(chat), 'channel.changed');
}

/** Deletes all messages. */
export function emptyChat(state: State, chat: KeptChat) {
  // Must come before `changeData`, whose event describes the chat as it is by then.
  chat.messages = [];
  changeData(state, chat, { truncated_at: now() });
}

/**
 * People who are already members keep their role and their times, and get no event for joining.
 */
export function addMembers(state: State, chat: KeptChat, ids: string[]) {
  const added = ids.filter((id) => !chat.members.has(id));
  for (const id of added) {
    const since = now();
    chat.members.set(id, {
      role: id === chat.data.created_by_id ? 'channel_owner' : 'channel_member',
      since,
      read: since,
    });
  }
  emitFacts(state, chat, added, 'channel.joined');
  // Somebody who was watching before joining gets both events.
  emitFacts(state, chat, chat.watchers, 'channel.changed');
}

/**
 * The removed people are told too, even those who weren't members. Afterwards they stop watching,
 * unless they may read the chat without being a member.
 */
export function removeMembers(state: State, chat: KeptChat, ids: string[]) {
  for (const id of ids) chat.members.delete(id);
  emitFacts(state, chat, [...ids, ...chat.watchers], 'channel.changed');
  for (const id of ids) if (!mayRead(chat, id)) chat.watchers.delete(id);
}

/**
 * Throws if the person isn't a member, as do the three functions below, so callers check that
 * first.
 */
export function setRole(state: State, chat: KeptChat, userId: string, role: ChannelRole) {
  chat.members.get(userId)!.role = role;
  emitFacts(state, chat, [userId, ...chat.watchers], 'channel.changed');
}

/**
 * Hiding concerns one member, so nobody else is told. The next message brings the chat back,
 * unless the member has muted it.
 */
export function hideChat(state: State, chat: KeptChat, userId: string) {
  chat.members.get(userId)!.isHidden = true;
  emitFacts(state, chat, [userId], 'channel.changed');
}

/**
 * Mutes travel with the user and not with the chat, hence the other event. Unmuting leaves
 * `uncounted` as it is, so messages that came during the mute stay in it.
 */
export function muteChat(state: State, chat: KeptChat, userId: string, isMuted: boolean) {
  chat.members.get(userId)!.isMuted = isMuted;
  emit(state, [userId], (id) => ({ name: 'user.changed', mutes: ownOf(state, id).mutes }));
}

/**
 * Watchers learn how far this person has read; the unread total goes to the reader alone, and is
 * worked out after `read` has moved.
 */
export function markRead(state: State, chat: KeptChat, user_id: string) {
  const last_read = (chat.members.get(user_id)!.read = now());
  const channel = refOf(chat.data.cid);
  emit(state, [user_id, ...chat.watchers], () => ({ name: 'channel.read', channel, user_id, last_read }));
  emit(state, [user_id], (id) => ({ name: 'notification.mark_read', total_unread_count: totalUnreadOf(state, id) }));
}

/** Sending a message marks the chat as read for its sender. */
export function addMessage(state: State, chat: KeptChat, user_id: string, content: Partial<KeptMessage>) {
  const { id = randomUUID(), created_at = now(), text = '', attachments = [] } = content;
  // The first three values are defaults that `content` may replace. The last five win over it, so
  // an explicit `undefined` can't remove a text, and content can't change the sender.
  const kept: KeptMessage = {
    type: 'regular',
    reactions: [],
    updated_at: created_at,
    ...content,
    ...{ id, user_id, created_at, text, attachments },
  };
  chat.messages.push(kept);
  // Takes the message's own time, even one in the past, so messages have to be added oldest first.
  chat.data.last_message_at = created_at;
  // Runs before the event, so that each total already reflects it. A muted member gets the id
  // noted in `uncounted`, and a hidden chat stays hidden for them.
  for (const [memberId, member] of chat.members) {
    if (member.isMuted) (member.uncounted ??= new Set()).add(id);
    else member.isHidden = false;
    if (memberId === user_id) member.read = created_at;
  }
  emit(state, everybodyOf(chat), (viewer) => ({
    name: 'message.added',
    channel: refOf(chat.data.cid),
    message: messageFor(state, chat, kept, viewer),
    total_unread_count: totalUnreadOf(state, viewer),
  }));
  return kept;
}

/**
 * Changes the object that `chat.messages` already holds, so the list needs no update. `updated_at`
 * comes last and can't be set by `changes`. Members who aren't watching hear nothing.
 */
export function changeMessage(state: State, chat: KeptChat, kept: KeptMessage, changes: Partial<KeptMessage>) {
  Object.assign(kept, changes, { updated_at: now() });
  emit(state, chat.watchers, (viewer) => ({
    name: 'message.changed',
    channel: refOf(chat.data.cid),
    message: messageFor(state, chat, kept, viewer),
  }));
  return kept;
}

/**
 * For use as `changes`: the explicit `undefined` values clear the pin and the quote, while id,
 * sender and time remain, so the message keeps its place.
 */
export const DELETED: Partial<KeptMessage> = {
  type: 'deleted',
  text: '',
  attachments: [],
  reactions: [],
  pinned_at: undefined,
  quoted_message_id: undefined,
};
