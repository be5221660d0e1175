import { cast } from '../account/cast';
import type { AccountAnswers } from '../answer';
import type { Face } from '../pictures';
import { authorOf, comment, post, type StoredPost, TAGS, viewOf } from '../posts/store';
import { minutesAgo } from '../time';
import { inSpace } from './records';

// prettier-ignore
const QUESTIONS: [author: Face, tag: keyof typeof TAGS | undefined, likes: number, question: string, answer?: [Face, string]][] = [
  ['asha', 'learning', 24, 'Is there any reason to hold more than one index fund on the same index? I seem to have collected three.', ['ishaan', 'None, unless selling would cost you tax. Stop the two dearer ones and let them sit.']],
  ['rohan', 'jobs', 9, 'An offer has 30% of the pay in ESOPs. What should I ask before I count that as money?', ['meera', 'The strike price, the vesting, and how long you have to exercise after you leave.']],
  ['ishaan', 'news', 1500, 'Rates are on hold again. Is anybody moving from a floating to a fixed home loan, and what did your bank quote?', ['leela', 'Two points above floating, so I stayed.']],
  ['kabir', 'learning', 12, 'How many months of expenses do you really keep in your emergency fund?', ['sana', 'Nine, since I freelance. Six felt fine on a salary.']],
  ['nisha', undefined, 5, 'My parents have five old insurance policies. Where do I start in working out which to keep?'],
  ['farhan', 'news', 7, 'Do the new slabs change anything for someone whose only income is a pension?', ['meera', 'A little: the standard deduction applies to pensions too.']],
  ['leela', 'learning', 18, 'Prepay the home loan or invest the bonus? The loan is at 8.6% with eleven years left.'],
  ['omar', 'jobs', 3, 'Has anybody moved from audit to equity research after thirty? How did you get the first interview?'],
  ['sana', undefined, 6, 'What do you use to track spending that doesn’t read your messages?', ['rohan', 'A spreadsheet and ten minutes every Sunday.']],
  ['ishaan', 'learning', 41, 'Which line of a cash flow statement confuses you most? I’ll build the next session around the answers.'],
  ['tara', undefined, 8, 'Which city should get the next meet-up?', ['farhan', 'Hyderabad, please.']],
  ['kabir', 'news', 2, 'Why does my gold fund lag the price of gold by a percent every year?'],
];

/** The space about a tag, beside the first. */
const SPACES: Partial<Record<keyof typeof TAGS, string>> = { learning: 'space-learning', jobs: 'space-careers' };

/** Newest first. */
export const sampleForum = () =>
  QUESTIONS.map(([author, tag, thumbs_up, caption, answer], index) => {
    const age = 95 + index * 611;
    return post({
      activity_id: `forum-${index + 1}`,
      user_id: cast[author],
      caption,
      tags: tag ? [TAGS[tag]] : [],
      spaces: tag && SPACES[tag] ? ['space-markets', SPACES[tag]] : ['space-markets'],
      created_at: minutesAgo(age),
      reaction_counts: { thumbs_up },
      comments: answer ? [comment(cast[answer[0]], answer[1], { created_at: minutesAgo(age - 40) })] : [],
    });
  });

export const forumAnswers: AccountAnswers = {
  fetchForum({ space_id, limit, last_activity_id, tag }, call) {
    const hasTag = (question: StoredPost) =>
      tag === 'admin'
        ? authorOf(question, call).isCreator
        : question.tags?.some((one) => typeof one === 'object' && one.value.toLowerCase() === tag);
    const all = inSpace(call.state.forumPosts, space_id);
    const rest = all
      .slice(all.findIndex(({ activity_id }) => activity_id === last_activity_id) + 1)
      .filter((question) => !question.is_deleted && (!tag || hasTag(question)));
    const activities = rest.slice(0, limit).map((question) => viewOf(question, call));
    const cursor = activities.at(-1)?.activity_id ?? '';
    return { data: { activities, has_next: rest.length > limit, last_activity_id: cursor } };
  },
};
