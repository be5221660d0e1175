import dayjs from 'dayjs';

import type { IconName } from '@/components/icons';
import { parseTime } from '@/lib/format/time';
import type { ChatChannelType, Message } from '@/platform/chat/client';

import { drawnAs } from '../messages/drawing';
import { summaryOf } from '../messages/summary';
import { nameOrSomeone } from '../otherMember';

type Preview = {
  /** "You: ", or the name and a colon. */
  sender: string;
  text: string;
  /** Set for a voice message or a poll. */
  icon?: IconName;
};

type Place = {
  chatType: ChatChannelType;
  viewerId?: string;
  /** The sender speaks for the community. */
  isOfficial: boolean;
};

function senderOf(message: Message, { chatType, viewerId, isOfficial }: Place) {
  if (chatType === 'messaging' || drawnAs(message, isOfficial) === 'notice') return '';
  return message.user.id === viewerId ? 'You: ' : `${nameOrSomeone(message.user)}: `;
}

/** One-line preview of a chat's last message. */
export function previewOf(message: Message | undefined, place: Place): Preview {
  if (!message || message.type === 'deleted') return { sender: '', text: '' };
  const [first, second] = message.attachments;
  if (!second && (first?.type === 'voice-message' || first?.type === 'poll')) {
    return { sender: '', ...summaryOf({ ...message, text: '' }) };
  }
  const text = summaryOf(message).text.replace(/\s+/g, ' ').trim();
  return { sender: text && senderOf(message, place), text };
}

/** The time of a message of today, otherwise the date. With a slow clock, a new message can seem to lie ahead. */
export function timeText(time: string | undefined, now: number) {
  const sent = parseTime(time);
  if (!sent) return '';
  return sent.format(sent.isBefore(dayjs(now).startOf('day')) ? 'DD/MM/YYYY' : 'h:mm A');
}
