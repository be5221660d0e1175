import { createSignal } from '@/lib/signal';

/** The conversation of that chat takes it when it is in front again. */
export const jumpTarget = createSignal<{ channelID: string; messageId: string } | undefined>(undefined);

/** For the screens that find a message, before they go back. */
export const setJumpTarget = (channelID: string, messageId: string) => jumpTarget.set({ channelID, messageId });
