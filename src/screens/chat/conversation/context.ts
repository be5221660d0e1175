import { createContext, use } from 'react';

import type { ChatChannel, Message } from '@/platform/chat/client';

import type { Kind } from '@/features/chats/kinds';
import type { Role } from '../role';

/** Stays the same object while messages come and go: what changes with them is read with `useChannel`. */
export type Conversation = {
  channel: ChatChannel;
  kind: Kind;
  role: Role;
  /** The viewer's. */
  userId: string;
  /** The look of networking. */
  isInterestBased: boolean;
  /** The chat's own, else what the route brought. */
  name?: string;
  image?: string;
  /** Brings the message into view, wherever it is, and marks it for a moment. */
  goToMessage: (id: string) => void;
  /** Both hand the message to the composer. */
  reply: (message: Message) => void;
  edit: (message: Message) => void;
  /** Does nothing for visitors, notices, and what is not sent yet. */
  openMenu: (message: Message) => void;
  /** Opens the viewer, which outlasts the message's row. */
  showPictures: (pictures: string[], start: number) => void;
  /** Sends a failed message again. */
  tryAgain: (message: Message) => void;
};

export const ConversationContext = createContext<Conversation | undefined>(undefined);

export function useConversation() {
  const conversation = use(ConversationContext);
  if (!conversation) throw new Error('useConversation needs a ConversationContext around it');
  return conversation;
}
