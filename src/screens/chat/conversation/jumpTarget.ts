import { createSignal } from '@/lib/signal';

/** A pending jump to a message. That chat's conversation consumes it once it is focused. */
export const jumpTarget = createSignal<{ channelID: string; messageId: string } | undefined>(undefined);

/** Called by screens that list messages, before they navigate back. */
export const setJumpTarget = (channelID: string, messageId: string) => jumpTarget.set({ channelID, messageId });
