import type { IconName } from '@/components/icons';
import type { QuotedMessage } from '@/platform/chat/client';

import { kindOfAttachment, pictureOf } from './drawing';

const looks = {
  image: { icon: 'image', word: 'Photo' },
  giphy: { icon: 'image', word: 'GIF' },
  video: { icon: 'videocam', word: 'Video' },
  file: { icon: 'document', word: 'File' },
  audio: { icon: 'musical-notes', word: 'Audio' },
  'voice-message': { icon: 'mic', word: 'Voice Message' },
  poll: { icon: 'stats-chart', word: 'Poll' },
  link: { icon: 'link', word: 'Link' },
} as const;

type Summary = { text: string; icon?: IconName; picture?: string };

/** One-line summary of a message, for quotes and previews. */
export function summaryOf({ type, text, attachments: [first] }: QuotedMessage): Summary {
  if (type === 'deleted') return { icon: 'ban', text: 'Message deleted' };
  const kind = first && kindOfAttachment(first);
  if (!kind) return { text };
  const { icon, word } = looks[kind];
  // The sender controls the attachment, and a bad title must not lock others out of the chat's row.
  const fileName = (kind === 'file' || kind === 'audio') && typeof first.title === 'string' && first.title;
  const picture = ['image', 'giphy', 'video'].includes(kind) ? pictureOf(first) : undefined;
  return { icon, text: text || fileName || word, picture };
}
