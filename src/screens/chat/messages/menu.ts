import type { Kind } from '@/features/chats/kinds';
import type { Message } from '@/platform/chat/client';

import { ownVoteOf } from './poll';

export type MenuEntry = 'retract' | 'reply' | 'copy' | 'edit' | 'pin' | 'unpin' | 'delete';

export type Viewer = {
  kind: Kind['name'];
  userId: string;
  canModerate: boolean;
  creatorId?: string;
  /** Whether ordinary members may copy messages. */
  isPublic: boolean;
};

/** The viewer's actions on a message, in menu order. */
export function menuEntriesOf(message: Message, { kind, userId, canModerate, creatorId, isPublic }: Viewer) {
  const [first] = message.attachments;
  const isOwn = message.user.id === userId;
  const isPlain = !first || !!first.title_link;
  const moderates = canModerate && kind !== 'direct';
  const writes = moderates || kind !== 'channel';
  const shown: Record<MenuEntry, boolean> = {
    retract: first?.type === 'poll' && !!ownVoteOf(message),
    reply: writes && first?.type !== 'voice-message',
    copy: !first && kind !== 'direct' && (moderates || isPublic),
    edit: writes && isOwn && isPlain,
    pin: moderates && isPlain && !message.pinned,
    unpin: moderates && isPlain && message.pinned,
    delete: isOwn || userId === creatorId || (moderates && message.user.id !== creatorId),
  };
  return (Object.keys(shown) as MenuEntry[]).filter((entry) => shown[entry]);
}
