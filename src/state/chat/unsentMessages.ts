import type { ChatChannel, ChatClient, Message } from '@/platform/chat/client';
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

export const hasUnsentMessages = () => openUnsent().all().size > 0;

/** Shows the messages that the last run of the app couldn't send, and keeps those that can't be sent from now on. */
export function keepUnsentMessages(client: ChatClient) {
  const { all, keep } = openUnsent();
  for (const [cid, messages] of all()) {
    const { type, id } = refOf(cid);
    const chat = client.channel(type, id);
    (messages as Message[]).filter(hasItsFiles).forEach((message) => void restore(chat, message));
  }
  client.on('unsent.changed', ({ channel: { type, id, cid } }) => {
    const unsent = client.channel(type, id).state.messages.filter((message) => !isReceived(message));
    keep(cid, unsent.length ? unsent.map((message) => ({ ...message, status: 'failed' })) : undefined);
  });
}
