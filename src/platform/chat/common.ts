// Helpers shared by the chat client and the screens.
import type { Message } from './records';

/** A filter clause that includes chats the member has hidden. */
export const hiddenOrNot = { $or: [{ hidden: true }, { hidden: false }] };

export const isReceived = ({ status }: Message) => status === 'received';

/** Adds the cid to the list or removes it. */
export const toggled = (cids: string[], cid: string, isIncluded: boolean) =>
  cids.includes(cid) === isIncluded ? cids : isIncluded ? [...cids, cid] : cids.filter((other) => other !== cid);

export const newMessageId = () => Math.random().toString(36).slice(2) + Date.now();
