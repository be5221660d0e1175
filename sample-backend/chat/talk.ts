// One message of each kind, and the filler text of the long chat.
import { basename } from 'node:path';

import type { Attachment } from '../../src/platform/chat/records';
import { cover } from '../pictures';
import { DELETED } from './changes';
import type { KeptMessage } from './store';

export type Said = Partial<KeptMessage>;

export const TALK = [
  'Has anybody moved their emergency money into a liquid fund?',
  'I did last year. It takes a day to get it back, otherwise no complaints.',
  'Good to know, thanks!',
  'What do you all use to keep track of your spending?',
  'A plain spreadsheet. Every app that I tried wanted to sell me a loan.',
  'Same here',
  'I finally read the whole annual report. The footnotes were the best part, and I never thought that I would say so.',
  'Is the session recorded? I am travelling on Thursday.',
  'Yes, it will be up the next morning.',
];

export const picture = (image_url: string, original_height: number): Attachment => ({
  type: 'image',
  image_url,
  fallback: basename(image_url),
  mime_type: image_url.endsWith('.jpg') ? 'image/jpeg' : 'image/webp',
  original_width: 960,
  original_height,
});

export const PICTURES = [
  ...[2, 3, 4, 5].map((number) => picture(`/media/picture-${number}.jpg`, 640)),
  picture(cover('trail'), 540),
];

export const given = (type: string, count: number) =>
  Array.from({ length: count }, (_, index) => ({ type, user_id: `${type}-giver-${index}` }));

const file = (type: string, name: string, title: string, mime_type: string, more: Attachment): Said => ({
  attachments: [{ type, asset_url: `/media/${name}`, title, mime_type, ...more }],
});

/** One message of each kind. The reply quotes the message with the id `<chat id>-link`. */
export const everyKind = (chatId: string): Record<string, Said> => ({
  link: { text: 'The whole list is at https://example.com/reading-list, best first.' },
  emojis: { text: '🎉🎉👏' },
  reply: { text: 'Start with the second one, it is the shortest.', quoted_message_id: `${chatId}-link` },
  picture: {
    text: 'Twenty years in one picture',
    attachments: PICTURES.slice(0, 1),
    reactions: [...given('wow', 1), ...given('like', 8), ...given('love', 3)],
  },
  pictures: { attachments: PICTURES },
  file: file('file', 'document.pdf', 'Checklist.pdf', 'application/pdf', { file_size: 48_200 }),
  sound: file('audio', 'sound.mp3', 'Morning call.mp3', 'audio/mpeg', { file_size: 160_000, duration: 20 }),
  video: file('video', 'video.mp4', 'Walk-through.mp4', 'video/mp4', { thumb_url: '/media/poster.jpg' }),
  preview: {
    text: 'Worth a read: https://example.com/compounding',
    attachments: [
      {
        type: 'image',
        title: 'Why compounding feels slow',
        text: 'For years nothing seems to happen. Then most of it happens at once.',
        title_link: 'https://example.com/compounding',
        og_scrape_url: 'https://example.com/compounding',
        image_url: cover('growth'),
      },
    ],
  },
  edited: { text: 'We meet at seven, not at six.', msg_edited: true },
  voice: file('voice-message', 'sound.mp3', 'k3x9.mp4', 'audio/mp4', { file_size: 200, audio_length: '00:20' }),
  poll: {
    text: 'What should the next session be about?',
    attachments: [
      {
        type: 'poll',
        multipleChoiceVote: false,
        votingOptions: [
          { id: 'option1', value: 'Index funds' },
          { id: 'option2', value: 'Saving taxes' },
        ],
      },
    ],
    reactions: [...given('option1', 5), ...given('option2', 3)],
  },
  locked: {
    text: 'My five picks for the new year',
    payperviewFlag: true,
    dorveskPayPerViewMsgID: 'locked-picks',
    urlToSet: 'https://community.example/lm/picks',
  },
  notice: { text: 'The description was changed', systembroadcastmessage: true },
  deleted: DELETED,
});
