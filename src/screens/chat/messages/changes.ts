// Changes to a message are optimistic; a failure rolls back and shows an error.
import { REQUEST_FAILED } from '@/api';
import { kindOf } from '@/features/chats/kinds';
import type { ChatChannel, Message } from '@/platform/chat/client';
import { connectedClient } from '@/state/chat/chatConnection';
import { showSnackbar } from '@/state/snackbar';

import { isMemberOf } from '../role';
import { hasReacted, withReaction } from './reactions';

export const showChatError = (error: unknown) => showSnackbar(error instanceof Error ? error.message : REQUEST_FAILED);

/** Returns whether the viewer hasn't joined the chat, and shows a message if so. */
export function mustJoinFirst(channel: ChatChannel, deed: 'vote' | 'react') {
  const { name } = kindOf(channel.type);
  const isVisitor = name !== 'direct' && !isMemberOf(channel);
  if (isVisitor) showSnackbar(`Join the ${name} to ${deed}`);
  return isVisitor;
}

/** Undefined if the message isn't loaded, such as a search result outside the loaded range. */
export const heldMessage = ({ state }: ChatChannel, id: string) => state.messages.find((held) => held.id === id);

type Edit = (message: Message) => Message;

/** The latest request for each message. Requests are chained so that they arrive in order. */
const underWay = new Map<string, Promise<unknown>>();

/** `undo` restores the previous `updated_at`, so it never overwrites a newer update from the chat service. */
function change(channel: ChatChannel, id: string, edit: Edit, undo: Edit, request: () => Promise<unknown>) {
  const show = (step: Edit) => {
    const message = heldMessage(channel, id);
    if (message) channel.setLocalMessage(step(message));
  };
  show(edit);
  const done = (underWay.get(id) ?? Promise.resolve())
    .then(request)
    .catch((error: unknown) => {
      show(undo);
      showChatError(error);
    })
    .finally(() => underWay.get(id) === done && underWay.delete(id));
  underWay.set(id, done);
}

/** Adds or removes the viewer's reaction or vote. */
export function toggleReaction(channel: ChatChannel, message: Message, userId: string, type: string) {
  if (mustJoinFirst(channel, 'react')) return;
  const { id, updated_at } = message;
  const isAdding = !hasReacted(message, type);
  change(
    channel,
    id,
    (now) => withReaction(now, userId, type, isAdding),
    (now) => ({ ...withReaction(now, userId, type, !isAdding), updated_at }),
    () => (isAdding ? channel.sendReaction(id, { type }) : channel.deleteReaction(id, type)),
  );
}

export function togglePin(channel: ChatChannel, { id, pinned, pinned_at, updated_at }: Message) {
  change(
    channel,
    id,
    (now) => ({ ...now, pinned: !pinned, pinned_at: undefined }),
    (now) => ({ ...now, pinned, pinned_at, updated_at }),
    async () => (await connectedClient())[pinned ? 'unpinMessage' : 'pinMessage'](id),
  );
}

export function deleteMessage(channel: ChatChannel, message: Message) {
  const { id, pinned } = message;
  let former = message;
  const hide: Edit = (now) => {
    former = now;
    return { ...now, type: 'deleted' };
  };
  // Keep it hidden: an unpin or reaction event would restore it while the delete is in flight.
  const stopHiding = channel.subscribe(() => {
    const now = heldMessage(channel, id);
    if (now && now.type !== 'deleted') channel.setLocalMessage(hide(now));
  });
  async function request() {
    const client = await connectedClient();
    if (pinned) await client.unpinMessage(id);
    await client.deleteMessage(id);
  }
  change(
    channel,
    id,
    hide,
    () => former,
    () => request().finally(stopHiding),
  );
}
