// What members do to a message shows at once. Where the service refuses it, it is taken back, and they are told.
import { REQUEST_FAILED } from '@/api';
import type { ChatChannel, Message } from '@/platform/chat/client';
import { connectedClient } from '@/state/chatConnection';
import { say } from '@/state/say';

import { hasReacted, withReaction } from './reactions';

export const tellRefusal = (error: unknown) => say(error instanceof Error ? error.message : REQUEST_FAILED);

/** Undefined for one that a search has found outside the loaded stretch. */
export const heldMessage = ({ state }: ChatChannel, id: string) => state.messages.find((held) => held.id === id);

type Edit = (message: Message) => Message;

/** The last request about each message: the service must hear them in the order of the presses. */
const underWay = new Map<string, Promise<unknown>>();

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
      tellRefusal(error);
    })
    .finally(() => underWay.get(id) === done && underWay.delete(id));
  underWay.set(id, done);
}

/** Gives the viewer's reaction or vote, or takes it back. */
export function toggleReaction(channel: ChatChannel, message: Message, userId: string, type: string) {
  const gives = !hasReacted(message, type);
  change(
    channel,
    message.id,
    (now) => withReaction(now, userId, type, gives),
    (now) => withReaction(now, userId, type, !gives),
    () => (gives ? channel.sendReaction(message.id, { type }) : channel.deleteReaction(message.id, type)),
  );
}

export function togglePin(channel: ChatChannel, { id, pinned, pinned_at }: Message) {
  change(
    channel,
    id,
    (now) => ({ ...now, pinned: !pinned, pinned_at: undefined }),
    (now) => ({ ...now, pinned, pinned_at }),
    async () => (await connectedClient())[pinned ? 'unpinMessage' : 'pinMessage'](id),
  );
}

const hide: Edit = (message) => ({ ...message, type: 'deleted' });

export function deleteMessage(channel: ChatChannel, { id, type, pinned }: Message) {
  let isPinned = pinned;
  change(
    channel,
    id,
    hide,
    (now) => ({ ...now, type, pinned: isPinned }),
    async () => {
      const client = await connectedClient();
      if (isPinned) {
        const unpinned = await client.unpinMessage(id);
        isPinned = false;
        // The answer has brought the message back.
        if (heldMessage(channel, id)) channel.setLocalMessage(hide(unpinned));
      }
      await client.deleteMessage(id);
    },
  );
}
