import type { ChannelRef, ChatChannel, ChatClient, Message } from '@/platform/chat/client';
import { isReceived } from '@/platform/chat/common';
import { refOf } from '@/platform/chat/service';

import { isLostFile, openKeptTexts } from '../keptTexts';

/** A voice message's recording is on this device until it is sent. */
const hasItsFiles = ({ attachments }: Message) => !attachments.some(({ asset_url }) => isLostFile(asset_url));

/** The message may have arrived before the last run of the app ended. */
async function restore(chat: ChatChannel, message: Message) {
  if (message.refusal) return chat.setLocalMessage(message);
  chat.setLocalMessage({ ...message, status: 'sending' });
  const arrived = await chat.readMessage(message.id).catch(() => undefined);
  if (!arrived) chat.setLocalMessage(message);
}

const openUnsent = () => openKeptTexts('unsentMessages');

/** Whether a sign-out would lose any. */
export const hasUnsentMessages = () =>
  [...openUnsent().all().values()].some((messages) => (messages as Message[]).some(hasItsFiles));

/** Shows the messages that the last run of the app couldn't send, and keeps those that can't be sent from now on. */
export function keepUnsentMessages(client: ChatClient) {
  const { all, keep } = openUnsent();

  function update({ type, id, cid }: ChannelRef) {
    const { data, state } = client.channel(type, id);
    // Nobody finds a message in a chat that they have left.
    const hasLeft = data && !state.membership;
    const unsent = hasLeft ? [] : state.messages.filter((message) => !isReceived(message));
    keep(cid, unsent.length ? unsent.map((message) => ({ ...message, status: 'failed' })) : undefined);
  }

  for (const [cid, messages] of all()) {
    const channel = refOf(cid);
    const chat = client.channel(channel.type, channel.id);
    (messages as Message[]).filter(hasItsFiles).forEach((message) => void restore(chat, message));
    update(channel);
  }
  for (const name of ['unsent.changed', 'channel.changed', 'channel.deleted'] as const) {
    client.on(name, ({ channel }) => update(channel));
  }
}
