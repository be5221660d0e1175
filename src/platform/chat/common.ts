// For the client and the screens alike.
import type { Message } from './records';

/** Part of a filter that finds a chat also where the member has hidden it from the list. */
export const hiddenOrNot = { $or: [{ hidden: true }, { hidden: false }] };

export const isReceived = ({ status }: Message) => status === 'received';

export const newMessageId = () => Math.random().toString(36).slice(2) + Date.now();
