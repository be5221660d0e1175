import { cast } from '../account/cast';
import type { Face, Subject } from '../pictures';
import { minutesAgo } from '../time';
import { drawn } from './everyKind';
import { commentsOn } from './remarks';
import { post, type StoredPost, TAGS } from './store';

const showing = (subject: Subject) => ({ attachment_type: 'image', media: [drawn(subject)] });

const written = (): [id: number, author: Face, hoursAgo: number, likes: number, fields: Partial<StoredPost>][] => [
  [
    26,
    'tara',
    8,
    29,
    {
      ...showing('careers'),
      spaces: ['space-markets', 'space-careers'],
      tags: [TAGS.jobs],
      caption:
        'Two openings this week: a research analyst in Mumbai, and a paraplanner who can work from home. Both take freshers.',
    },
  ],
  [
    27,
    'ishaan',
    10,
    66,
    {
      ...showing('reading'),
      spaces: ['space-learning'],
      tags: [TAGS.learning],
      caption: 'The beginners’ path is ready: five short readings, from your first budget to your first fund.',
    },
  ],
  [
    28,
    'ishaan',
    13,
    41,
    {
      ...showing('crypto'),
      spaces: ['space-crypto'],
      caption:
        'Three questions before you buy a coin: who holds the keys, who is selling, and could you lose all of it?',
    },
  ],
  [
    29,
    'nisha',
    16,
    53,
    {
      ...showing('property'),
      spaces: ['space-property'],
      caption: 'An architect’s advice for flat hunters: measure the carpet area yourself, and visit once in the rain.',
    },
  ],
  [
    30,
    'rohan',
    30,
    35,
    {
      spaces: ['space-careers'],
      caption: 'I asked for a raise with one page of results in my hand, as Tara suggested. Got 14%.',
    },
  ],
  [
    31,
    'sana',
    19,
    24,
    {
      ...showing('coffee'),
      spaces: ['space-coffee'],
      caption: 'Confession time: which expense makes no sense at all, and stays in your budget anyway?',
    },
  ],
  [
    32,
    'meera',
    50,
    37,
    {
      spaces: ['space-markets', 'space-property'],
      caption: 'Selling a flat this year? Keep every renovation bill: they lower the gain that you pay tax on.',
    },
  ],
  [
    33,
    'farhan',
    56,
    18,
    {
      spaces: ['space-markets', 'space-learning'],
      caption:
        'Read my first annual report from cover to cover. The notes at the back said more than the glossy pages.',
    },
  ],
  [
    34,
    'rohan',
    30,
    22,
    {
      spaces: ['space-crypto'],
      caption: 'I capped coins at 3% of my savings and rebalance each quarter. The price alerts are finally off.',
    },
  ],
];

/** The posts of the spaces other than Markets. A few are in both. */
export const topicPosts = () =>
  written().map(([id, author, hours, thumbs_up, fields]) =>
    post({
      activity_id: `a${id}`,
      user_id: cast[author],
      created_at: minutesAgo(hours * 60),
      reaction_counts: { thumbs_up },
      comments: commentsOn(`a${id}`, hours * 60),
      ...fields,
    }),
  );
