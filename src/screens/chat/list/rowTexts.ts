import dayjs from 'dayjs';

import { parseTime } from '@/lib/format/time';
import type { IconName } from '@/components/icons';
import type { ChatChannelType, Message } from '@/platform/chat/client';

import { summaryOf } from '../messages/summary';
import { nameOrSomeone } from '../otherMember';

type Preview = {
  /** "You: ", or the name and a colon. */
  sender: string;
  text: string;
  /** Set for a voice message or a poll. */
  icon?: IconName;
};

function senderOf({ user, type, systembroadcastmessage }: Message, viewerId: string | undefined) {
  if (systembroadcastmessage || type === 'system') return '';
  return user.id === viewerId ? 'You: ' : `${nameOrSomeone(user)}: `;
}

/** One-line preview of a chat's last message. */
export function previewOf(message: Message | undefined, chatType: ChatChannelType, viewerId?: string): Preview {
  if (!message || message.type === 'deleted') return { sender: '', text: '' };
  const [first, second] = message.attachments;
  if (!second && (first?.type === 'voice-message' || first?.type === 'poll')) {
    return { sender: '', ...summaryOf({ ...message, text: '' }) };
  }
  const text = summaryOf(message).text.replace(/\s+/g, ' ').trim();
  return { sender: text && chatType !== 'messaging' ? senderOf(message, viewerId) : '', text };
}

export function timeText(time: string | undefined) {
  const sent = parseTime(time);
  if (!sent) return '';
  return sent.format(sent.isSame(dayjs(), 'day') ? 'h:mm A' : 'DD/MM/YYYY');
}
