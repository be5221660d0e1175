import type { Activity, PollOption } from '@/api/records';

import { shareText, tally, withoutVote, withVote } from './tally';

function ballot(options: (number | Partial<PollOption>)[], fields: object = {}) {
  const filled = options.map((option, index) => ({
    option_id: index + 1,
    option: 'Yes',
    ...(typeof option === 'number' ? { count: option } : option),
  }));
  return { activity_type: 'POLL', media: [{ options: filled, global_answer: 4 }], ...fields } as Activity;
}

const quiz = { activity_type: 'QNA' };

test.each([
  ['sixths', ballot([1, 2, 3]), ['16.7%', '33.3%', '50%']],
  ['thirds', ballot([1, 1, 1]), ['33.3%', '33.3%', '33.3%']],
  ['no votes', ballot([0, 0]), ['0%', '0%']],
  ['an option without a text', ballot([1, 1, { option: '', count: 2 }]), ['25%', '25%']],
  ['the extra vote of a quiz', ballot([{ count: 1, answerIndex: 1 }, 3], quiz), ['50%', '50%']],
  ['an extra vote too many', ballot([{ count: 1, answerIndex: 1 }, 0], quiz), ['100%', '0%']],
  [
    'a quiz without the extra vote',
    ballot([{ count: 1, answerIndex: 1 }, 3], { ...quiz, poll_qna_metadata: { is_option: true } }),
    ['25%', '75%'],
  ],
])('vote percentages with %s', (_, post, shares) => {
  expect(tally(post).choices.map(({ share }) => shareText(share))).toEqual(shares);
});

test('the correct answer is matched by id, not by position', () => {
  const { choices } = tally(ballot([0, 0, { option_id: 4 }], quiz));
  expect(choices.map(({ isRight }) => isRight)).toEqual([false, false, true]);
});

test('a vote is counted once, and rolled back only if it was counted', () => {
  const open = ballot([1, 1]);
  const voted = { ...open, ...withVote(open, 2) };
  expect(tally(voted)).toMatchObject({ total: 3, showsResults: true });
  expect(withVote(voted, 1)).toEqual({});
  expect(tally({ ...voted, ...withoutVote(voted, 2) })).toEqual(tally(open));
  expect(withoutVote(open, 2)).toEqual({});
});
