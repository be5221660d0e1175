/*
 * Builds the sample posts a1 to a6, with comment threads as test material for discussions and menu
 * actions. Threads are written as short tuples, which one helper turns into comments with ids and
 * times, and a thread can be nested as the replies of a comment. The builders are functions, so
 * ages are counted from the moment of the call and each call makes new lists.
 */
import { minutesAgo } from '../time';
import { by, comment, post, type StoredComment, TAGS } from './store';

/**
 * The third part is spread last over the generated fields, so it can add likes or replies and
 * could also replace the id or the time.
 */
type Said = [author: string, text: string, more?: Partial<StoredComment>];

/** Newest first, with the ids `${name}1`, `${name}2` and so on. */
const thread = (name: string, newest: number, said: Said[]) =>
  said.map(([author, text, more], index) =>
    comment(author, text, { id: `${name}${index + 1}`, created_at: minutesAgo(newest + index * 2), ...more }),
  );

/**
 * The replies r1 to r7, nested under c1. They are 2, 4 and so on up to 14 minutes old, so all are
 * younger than their parent at 18 minutes. The conversation reads from the bottom up: the question
 * about what a switch costs stands below its answer.
 */
const onCosts = () =>
  thread('r', 2, [
    [by.asha, 'That settles it for me, thank you.', { likedBy: [by.rohan] }],
    [by.creator, 'For bonds even more: the fee is a larger part of the return.'],
    [by.reader, 'And with a pension account there is no tax on the switch.'],
    [by.rohan, 'Mine charges 1% if I leave within a year.'],
    [by.assistant, 'Look for "exit load" in the fact sheet.'],
    [by.asha, 'Where do I find what a switch costs?'],
    [by.rohan, 'I think it holds for anything you pay to trade.'],
  ]);

/**
 * The comments c1 to c18 of post a1, from 18 minutes old down to 18 + 17 * 2 = 52. The post itself
 * is 60 minutes old, so the thread can grow to 21 entries, the last at 58 minutes, before a
 * comment would be as old as its post. Ids follow the position, so a line inserted at the top
 * renumbers those below it. The nested threads use the prefixes r and s, which keeps their ids
 * apart from these.
 */
const onRebalancing = () =>
  thread('c', 18, [
    [by.reader, 'Does this hold for index funds & bonds?', { replies: onCosts(), likedBy: [by.asha, by.rohan] }],
    [
      by.asha,
      'I tried monthly for two years and wrote down every trade.\n\nThe result: 0.1% more return, 0.4% more costs, ' +
        'and twelve Sundays a year that I will not get back.\n\nThe sheet is at https://example.com/notes for ' +
        'whoever wants to check my sums.',
      { likedBy: [by.moderator], replies: thread('s', 9, [[by.rohan, 'Saving this one.']]) },
    ],
    [by.creator, 'April and October, since several of you asked.'],
    [by.rohan, 'A band of five points works well for me.'],
    [by.assistant, 'The worksheet is in the Learning space now.'],
    [by.asha, 'New money can do most of the work: buy what has fallen behind.'],
    [by.rohan, 'What about gold? Mine has doubled its share.'],
    [by.reader, 'I put it in the calendar next to the dentist.'],
    [by.assistant, 'Mind the tax on gains when you sell.'],
    [by.asha, 'Doing nothing is the hardest part.'],
    [by.rohan, 'Do you count the emergency fund?'],
    [by.creator, 'No, that stays out of it.'],
    [by.reader, 'Once a year here, on my birthday.'],
    [by.asha, 'My father never did it at all, and sleeps well.'],
    [by.rohan, 'Would love a video on this.'],
    [by.assistant, 'Noted for the next live session.'],
    [by.reader, 'Clear and short, thanks.'],
    [by.asha, 'First!'],
  ]);

/** Posts with comments, and posts to try the menu actions on. */
export const discussions = () => [
  post({
    activity_id: 'a1',
    created_at: minutesAgo(60),
    caption:
      'Why I rebalance only twice a year\n\nEvery trade costs a fee, a tax and some sleep. Twice a year is often ' +
      'enough to keep the mix, and seldom enough to keep the costs down.',
    tags: [TAGS.learning],
    reaction_counts: { thumbs_up: 21, heart: 3 },
    comments: onRebalancing(),
  }),
  post({
    activity_id: 'a2',
    activity_type: 'QUESTION',
    attachment_type: 'question',
    user_id: by.reader,
    created_at: minutesAgo(150),
    caption: 'How many months of expenses belong in an emergency fund?',
    reaction_counts: { thumbs_up: 4 },
    comments: thread('q', 100, [
      [by.rohan, 'Three, if two of you earn.', { likedBy: [by.asha] }],
      [by.asha, 'Six, and twelve if you work for yourself.', { is_answer: true, likedBy: [by.rohan, by.moderator] }],
      [by.assistant, 'As many as let you sleep.'],
    ]),
  }),
  post({
    activity_id: 'a3',
    user_id: by.rohan,
    created_at: minutesAgo(320),
    caption: 'Paid off the last of my student loan today. Seven years!',
    reaction_counts: { confetti: 12 },
    reactions: { [by.reader]: 'heart' },
  }),
  post({
    activity_id: 'a4',
    user_id: by.asha,
    created_at: minutesAgo(700),
    caption: 'Is anybody going to the meet-up in Pune on Saturday?',
    share_url: undefined,
  }),
  post({
    activity_id: 'a5',
    created_at: minutesAgo(1500),
    caption: 'House rules: no tips on single shares, no referral links, and say where you know it from.',
    tags: [TAGS.news],
    comment_state: false,
  }),
  post({ activity_id: 'a6', user_id: by.rohan, created_at: minutesAgo(1700), is_deleted: true }),
];
