/*
 * Builds the sample posts a7 to a25, which cover the kinds of card and their states. Small
 * builders return partial posts for pictures, video, sound, documents, ballots and locked
 * messages. The rows of one table spread these and add a caption, an author or tags, and the last
 * function turns each row into a stored post with its comments. A row's age in minutes sets both
 * its publishing time and the times of its comments.
 */
import type { PostMedia } from '../../src/api/records';
import { cover, type Subject } from '../pictures';
import { minutesAgo } from '../time';
import { commentsOn } from './remarks';
import { by, post, type StoredPost, TAGS } from './store';

type Fields = Partial<StoredPost>;

/**
 * Counted in minutes, the unit of the ages in the table and of inMinutes.
 */
const HOUR = 60;
const DAY = 24 * HOUR;

/**
 * Gives a time in epoch milliseconds. A negative argument lies in the past: inMinutes(-HOUR) is an
 * hour ago, which is how a row gets a poll that has ended.
 */
const inMinutes = (minutes: number) => Date.now() + minutes * 60_000;

/**
 * Sets the attachment type and the media together, so that spreading the result keeps the two in
 * step. Since media is always set here, the rows may read it back with `!`, although the field is
 * optional in the type.
 */
const withFiles = (attachment_type: string, ...media: PostMedia[]): Fields => ({ attachment_type, media });

/**
 * The arguments are the numbers of the files, not a count: pictures(2) is the single file
 * picture-2.jpg, and pictures(2, 3) would be two files.
 */
export const pictures = (...numbers: number[]) =>
  withFiles('image', ...numbers.map((n) => ({ url: `/media/picture-${n}.jpg`, metadata: { aspect_ratio: '1.50' } })));

/**
 * Returns one media item rather than post fields, so it has to go through withFiles or into a
 * media list, as between the two photos of a13.
 */
export const drawn = (subject: Subject): PostMedia => ({ url: cover(subject), metadata: { aspect_ratio: '1.78' } });

/** Each video gets its own URL, since playback positions are stored by URL. */
export const video = (name: string, poster = 'poster.jpg') =>
  withFiles('video', {
    url: `/media/video.mp4?talk=${name}`,
    thumbnail_url: `/media/${poster}`,
    metadata: { aspect_ratio: '1.78' },
  });

export const sound = () => withFiles('audio', { url: '/media/sound.mp3', duration: 20 });

/**
 * Names go into the URL unescaped, so they must consist of characters that a path can hold.
 */
const documents = (...names: string[]) =>
  withFiles('document', ...names.map((name) => ({ url: `/media/documents/${name}` })));

/** A poll with its vote counts; a quiz if the number of the correct option is given. */
export function ballot(question: string, votes: Record<string, number>, global_answer = 0): Fields {
  // Options are numbered from 1, which leaves 0 free to mean that there is no correct one. The
  // bond question passes 2, so it becomes a quiz whose answer is the option with id 2, "It falls".
  const kind = global_answer ? 'QNA' : 'POLL';
  // The ids follow the order of the keys. JavaScript moves keys that look like whole numbers, such
  // as "10", to the front, so options of that form could get other ids than their written order
  // suggests.
  const options = Object.entries(votes).map(([option, count], index) => ({ option_id: index + 1, option, count }));
  return {
    activity_type: kind,
    attachment_type: kind,
    caption: question,
    media: [{ question, global_answer, options }],
  };
}

/**
 * The end is given in minutes from now: 3.5 * DAY is 5040 minutes ahead and still open, -DAY is a
 * day ago and expired. Exactly 0 counts as open. The flag is worked out once, when the post is
 * built, and does not change by itself when the time passes.
 */
const locked = (price: number, code: string, endsIn: number): Fields => ({
  activity_type: 'LOCKED_MESSAGE',
  attachment_type: 'LOCKED_MESSAGE',
  is_expired: endsIn < 0,
  media: [{ price, expire_time: inMinutes(endsIn), c_url_prefix: 'community.example/lm/', c_url_identifier: code }],
});

/**
 * The empty strings become blank lines in the joined text, which set the list apart from the
 * sentences around it.
 */
const habits = [
  'Ten habits that did more for my savings than any tip ever has:',
  '',
  '1. Pay yourself on the first of the month.',
  '2. Keep six months of costs within reach.',
  '3. Insure what you could not replace.',
  '4. Pay off the card in full, always.',
  '5. Raise the SIP with every raise.',
  '6. Read the expense ratio before the returns.',
  '7. Look at the portfolio once a quarter.',
  '8. Write down why you bought.',
  '9. Sleep on anything above a week of pay.',
  '10. Name your nominees today.',
  '',
  'The worksheet is at https://example.com/habits',
].join('\n');

/**
 * Rows run from the newest to the oldest, 25 minutes to six days. The id matters beyond this
 * table: remarks are looked up under `a${id}`, and `shares` names another post by that same form,
 * so a changed number must be changed there too. Post a24 shares a25, which is deleted, to show a
 * share whose source is gone. Polls a8 and a21 differ in their end: 2 days and 5.5 hours ahead
 * against an hour ago.
 */
const written = (): [id: number, minutesAgo: number, likes: number, fields: Fields][] => [
  [
    7,
    25,
    164,
    {
      ...pictures(2),
      tags: [TAGS.learning],
      caption:
        '₹5,000 a month, never paused, through three crashes. The dotted line is what went in. The rest is time.',
    },
  ],
  [
    8,
    50,
    38,
    {
      ...ballot('What should Saturday’s live session be about?', {
        'Reading a balance sheet': 46,
        'Old or new tax regime': 71,
        'Buying a first flat': 33,
        'Gold, in all its forms': 12,
      }),
      expired_at: inMinutes(2 * DAY + 5.5 * HOUR),
    },
  ],
  [9, 80, 126, { ...video('index-funds'), caption: 'The question I get most often, answered in a minute.' }],
  [
    10,
    2 * HOUR,
    57,
    {
      ...locked(499, 'portfolio-review', 3.5 * DAY),
      caption: 'My own portfolio, line by line: what I sold this quarter, what I kept, and why.',
    },
  ],
  [
    11,
    3 * HOUR,
    64,
    {
      ...sound(),
      tags: [TAGS.news],
      caption: 'Markets in five minutes: banks led, IT slept, and the rupee held its ground.',
    },
  ],
  [
    12,
    4 * HOUR,
    91,
    {
      ...documents('Tax-dates.pdf', 'Advance-tax-planner.xlsx'),
      caption: 'Tax dates for the new year. Print the first, fill in the second.',
    },
  ],
  [
    13,
    5 * HOUR,
    73,
    {
      ...withFiles('image', ...pictures(3).media!, drawn('trail'), ...pictures(4).media!),
      user_id: by.asha,
      caption:
        'Two years ago I opened a fund and called it “Himalayas”. Last week I spent it, to the last rupee. On to the next goal!',
    },
  ],
  [
    14,
    6 * HOUR,
    22,
    {
      ...ballot(
        'Interest rates rise. What happens to the price of a bond that you already hold?',
        { 'It rises': 19, 'It falls': 58, 'It stays the same': 14 },
        2,
      ),
      tags: [TAGS.learning],
    },
  ],
  [
    15,
    7 * HOUR,
    9,
    {
      user_id: by.rohan,
      attachment_type: 'TEXT',
      shares: 'a7',
      caption: 'Sent this to my brother, who stops his SIP whenever the news is bad.',
    },
  ],
  [16, 9 * HOUR, 187, { caption: habits }],
  [
    17,
    11 * HOUR,
    6,
    {
      user_id: by.rohan,
      activity_type: 'QUESTION',
      attachment_type: 'question',
      caption: 'My bonus has come. Would you prepay a home loan at 8.6%, or invest it?',
    },
  ],
  [
    18,
    14 * HOUR,
    48,
    { ...video('rent-or-buy', 'poster-rent.webp'), caption: 'Rent or buy in a big city? Let’s do the sums together.' },
  ],
  [
    19,
    20 * HOUR,
    4,
    {
      ...ballot('Do you track your spending?', { 'Every rupee': 9, 'Only the big things': 17 }),
      user_id: by.asha,
    },
  ],
  [
    20,
    DAY,
    82,
    { ...pictures(5), tags: [TAGS.premium], caption: 'For members: the four funds I would start with today.' },
  ],
  [
    21,
    2 * DAY,
    17,
    {
      ...ballot('Where does your emergency fund live?', {
        'Savings account': 31,
        'Fixed deposit': 84,
        'Liquid fund': 47,
      }),
      expired_at: inMinutes(-HOUR),
    },
  ],
  [
    22,
    3 * DAY,
    3,
    {
      user_id: by.assistant,
      attachment_type: 'TEXT',
      shares: 'a14',
      caption: 'One in three gets this wrong. Have a go before Saturday.',
    },
  ],
  [
    23,
    4 * DAY,
    31,
    { ...locked(199, 'budget-notes', -DAY), caption: 'My notes on the budget, written the same night.' },
  ],
  [
    24,
    5 * DAY,
    1,
    { user_id: by.rohan, attachment_type: 'TEXT', shares: 'a25', caption: 'This sounded too good to be true.' },
  ],
  [25, 6 * DAY, 0, { user_id: by.asha, is_deleted: true, caption: 'Twelve per cent a month, guaranteed?' }],
];

/** A post for each kind of card and each of its states. */
export const everyKind = () =>
  written().map(([id, minutes, thumbs_up, fields]) =>
    post({
      activity_id: `a${id}`,
      created_at: minutesAgo(minutes),
      reaction_counts: { thumbs_up },
      comments: commentsOn(`a${id}`, minutes),
      ...fields,
    }),
  );
