// Helpers shared by the chat client and the screens.
import type { ChannelState } from './client';
import type { Message } from './records';

/** A filter clause that includes chats the member has hidden. */
export const hiddenOrNot = { $or: [{ hidden: true }, { hidden: false }] };

/** After a day a message may no longer be true, so its author decides whether it is sent. */
export const isOutdated = (writtenAt: number) => Date.now() - writtenAt >= 24 * 60 * 60_000;

export const isReceived = ({ status }: Message) => status === 'received';

/** The message that a list of chats shows: one that is being sent, or else the newest, which may have failed to send. */
export function latestMessage({ messages, lastMessage }: ChannelState) {
  const last = messages.at(-1);
  if (!last || isReceived(last)) return lastMessage;
  return last.status === 'sending' || last.created_at >= (lastMessage?.created_at ?? '') ? last : lastMessage;
}

/** Adds the cid to the list or removes it. */
export const toggled = (cids: string[], cid: string, isIncluded: boolean) =>
  cids.includes(cid) === isIncluded ? cids : isIncluded ? [...cids, cid] : cids.filter((other) => other !== cid);

export const newMessageId = () => Math.random().toString(36).slice(2) + Date.now();
