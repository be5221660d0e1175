import { createContext, use } from 'react';

import type { Kind } from '@/features/chats/kinds';
import type { ChatChannel, Message } from '@/platform/chat/client';

import type { Role } from '../role';

/** Keeps its identity as messages change. Read message-dependent state with `useChannel`. */
export type Conversation = {
  channel: ChatChannel;
  kind: Kind;
  role: Role;
  /** The viewer's id. */
  userId: string;
  /** Use the networking theme. */
  isInterestBased: boolean;
  /** Of the chat or, in a direct chat, of the other member. */
  name?: string;
  image?: string;
  /** Scrolls to the message, loading it if needed, and highlights it briefly. */
  goToMessage: (id: string) => void;
  /** `reply` and `edit` pass the message to the composer. */
  reply: (message: Message) => void;
  edit: (message: Message) => void;
  /** Does nothing for non-members and unsent messages. */
  openMenu: (message: Message) => void;
  /** Opens the picture viewer, which stays open if the message's row unmounts. */
  showPictures: (pictures: string[], start: number) => void;
  /** Resends a failed message. */
  tryAgain: (message: Message) => void;
};

export const ConversationContext = createContext<Conversation | undefined>(undefined);

export function useConversation() {
  const conversation = use(ConversationContext);
  if (!conversation) throw new Error('useConversation needs a ConversationContext around it');
  return conversation;
}
