// The messages of the sample chats.
import type { Attachment } from '../../src/platform/chat/records';
import { DELETED } from './changes';
import type { KeptMessage } from './store';

export type Said = Partial<KeptMessage>;

export const NOTES = [
  'Markets opened flat. Banks are doing the lifting again.',
  'Reminder: a cheap stock and a falling stock are not the same thing.',
  'The new note on index funds is out. Ten minutes, no jargon.',
  'Inflation came in at 4.8%, a little below what everybody feared.',
  'Before you buy anything this week, write down in one line why.',
  'Gold is at a record. That says more about nerves than about gold.',
  'Live session on Thursday at 7 pm. Bring one annual report that you could not get through, and we will read it together.',
];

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

const picture = (name: string): Attachment => ({
  type: 'image',
  image_url: `/media/${name}`,
  fallback: name,
  mime_type: 'image/jpeg',
  ...(name === 'picture.jpg'
    ? { original_width: 480, original_height: 480 }
    : { original_width: 960, original_height: 640 }),
});

export const PICTURES = ['picture-2', 'picture-3', 'picture-4', 'picture-5', 'picture'].map((name) =>
  picture(`${name}.jpg`),
);

const given = (type: string, count: number) =>
  Array.from({ length: count }, (_, index) => ({ type, user_id: `${type}-giver-${index}` }));

const file = (type: string, name: string, title: string, mime_type: string, more: Attachment): Said => ({
  attachments: [{ type, asset_url: `/media/${name}`, title, mime_type, ...more }],
});

/** One message of each kind. Its id is `<chat id>-<key>`. */
export const everyKind = (chatId: string): Record<string, Said> => ({
  link: { text: 'The whole list is at https://example.com/reading-list, best first.' },
  emojis: { text: '🎉🎉👏' },
  reply: { text: 'Start with the second one, it is the shortest.', quoted_message_id: `${chatId}-link` },
  picture: {
    text: 'Ten years in one picture',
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
        image_url: '/media/picture-3.jpg',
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
