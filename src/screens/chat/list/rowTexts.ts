import dayjs from 'dayjs';

import { formatCount } from '@/components/format/numbers';
import { pluralize } from '@/components/format/words';
import type { Attachment, ChatChannelType, Message } from '@/platform/chat/client';

import { nameOrSomeone } from '../otherMember';

export type Preview = {
  /** "You: ", or the name and a colon. */
  sender: string;
  text: string;
  /** Drawn with an icon of its own. */
  kind?: 'voice-message' | 'poll';
};

const kindNames = { 'voice-message': 'Voice Message', poll: 'Poll' };

function nameOf({ type, title }: Attachment = {}) {
  if (type === 'image' || type === 'giphy') return 'Photo';
  return type === 'video' ? 'Video' : (title ?? '');
}

function senderOf({ user, type, systembroadcastmessage }: Message, viewerId: string | undefined) {
  if (systembroadcastmessage || type === 'system') return '';
  return user.id === viewerId ? 'You: ' : `${nameOrSomeone(user)}: `;
}

/** A chat's last message in one line. */
export function previewOf(message: Message | undefined, chatType: ChatChannelType, viewerId?: string): Preview {
  if (!message || message.type === 'deleted') return { sender: '', text: '' };
  const [first, second] = message.attachments;
  const kind = second ? undefined : first?.type;
  if (kind === 'voice-message' || kind === 'poll') return { sender: '', text: kindNames[kind], kind };
  const text = message.text.replace(/\s+/g, ' ').trim() || nameOf(first);
  return { sender: text && chatType !== 'messaging' ? senderOf(message, viewerId) : '', text };
}

export function timeText(time: string | undefined) {
  if (!time) return '';
  const sent = dayjs(time);
  return sent.format(sent.isSame(dayjs(), 'day') ? 'h:mm A' : 'DD/MM/YYYY');
}

export const unreadText = (count: number) => (count > 99 ? '99+' : String(count));

/** "1 Member", "1.50k Subscribers". */
export const sizeText = (count = 0, word: 'Member' | 'Subscriber' = 'Member') =>
  `${formatCount(count)} ${pluralize(word, count)}`;
