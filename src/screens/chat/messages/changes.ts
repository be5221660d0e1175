// What members do to a message shows at once. Where the service refuses it, it is taken back, and they are told.
import { REQUEST_FAILED } from '@/api';
import type { ChatChannel, Message } from '@/platform/chat/client';
import { connectedClient } from '@/state/chat/chatConnection';
import { showSnackbar } from '@/state/snackbar';

import { hasReacted, withReaction } from './reactions';

export const tellRefusal = (error: unknown) => showSnackbar(error instanceof Error ? error.message : REQUEST_FAILED);

/** Undefined for one that a search has found outside the loaded stretch. */
export const heldMessage = ({ state }: ChatChannel, id: string) => state.messages.find((held) => held.id === id);

type Edit = (message: Message) => Message;

/** The last request about each message: the service must hear them in the order of the presses. */
const underWay = new Map<string, Promise<unknown>>();

/** `undo` gives the `updated_at` of before: what the service has told since then stays. */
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
  const { id, updated_at } = message;
  const gives = !hasReacted(message, type);
  change(
    channel,
    id,
    (now) => withReaction(now, userId, type, gives),
    (now) => ({ ...withReaction(now, userId, type, !gives), updated_at }),
    () => (gives ? channel.sendReaction(id, { type }) : channel.deleteReaction(id, type)),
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
  // Its unpinning, or somebody's reaction, would bring it back meanwhile.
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
