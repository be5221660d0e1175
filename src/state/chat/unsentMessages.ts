import type { ChannelRef, ChatChannel, ChatClient, Message } from '@/platform/chat/client';
import { isOutdated, isReceived } from '@/platform/chat/common';
import { refOf } from '@/platform/chat/service';

import { isLostFile, openKeptTexts } from '../keptTexts';

/** A voice message's recording is on this device until it is sent. */
const hasItsFiles = ({ attachments }: Message) => !attachments.some(({ asset_url }) => isLostFile(asset_url));

const asKept = (message: Message): Message =>
  isOutdated(Date.parse(message.created_at)) ? { ...message, status: 'failed' } : message;

/** Sends what was being sent when the last run of the app ended, before anything that is written from now on. */
function restore(chat: ChatChannel, kept: Message[]) {
  for (const message of kept.map(asKept)) {
    chat.setLocalMessage(message);
    if (message.status === 'sending') chat.sendMessage({ ...message, mentioned_users: [] }).catch(() => {});
    // It may have arrived all the same.
    else if (!message.refusal) chat.readMessage(message.id).catch(() => {});
  }
}

const openUnsent = () => openKeptTexts('unsentMessages');

const keptMessages = () => ([...openUnsent().all().values()] as Message[][]).flat().filter(hasItsFiles);

/** Whether a sign-out would lose any. */
export const hasUnsentMessages = () => keptMessages().length > 0;

/** Whether the last run of the app ended while it was sending. */
export const hasInterruptedMessages = () => keptMessages().some(({ status }) => status === 'sending');

/** Takes up the messages that the last run of the app hadn't sent, and keeps those that aren't sent from now on. */
export function keepUnsentMessages(client: ChatClient) {
  const { all, keep } = openUnsent();

  function update({ type, id, cid }: ChannelRef) {
    const { data, state } = client.channel(type, id);
    // Nobody finds a message in a chat that they have left.
    const hasLeft = data && !state.membership;
    const unsent = hasLeft ? [] : state.messages.filter((message) => !isReceived(message));
    keep(cid, unsent.length ? unsent : undefined);
  }

  for (const [cid, messages] of all()) {
    const channel = refOf(cid);
    const chat = client.channel(channel.type, channel.id);
    restore(chat, (messages as Message[]).filter(hasItsFiles));
    update(channel);
  }
  for (const name of ['unsent.changed', 'channel.changed', 'channel.deleted'] as const) {
    client.on(name, ({ channel }) => update(channel));
  }
}
