import { awardOf } from '@/features/leaderboard/criteria';

import { limitOf, percentileText, problemOf, typedPoints } from './points';

test.each<[number | '', boolean, string | number | undefined, string | undefined]>([
  ['', true, '500', 'Points cannot be set to 0 for any action.'],
  [0, false, '500', undefined],
  [500, true, 500, undefined],
  [501, true, '500', 'Points cannot be set to greater than 500 for any action.'],
  [99999, true, undefined, undefined],
])('%j points, enabled %s, limit %j', (points, enabled, update_points_max_limit, problem) => {
  expect(problemOf([{ name: 'Post', points, enabled }], limitOf({ update_points_max_limit }))?.message).toBe(problem);
});

test('the points field takes digits only', () => {
  expect(['007', '', '-1', '1.', '1 '].map(typedPoints)).toEqual([7, '', undefined, undefined, undefined]);
});

test('percentiles are truncated', () => {
  expect([97.456, 0.29, 100].map(percentileText)).toEqual(['97.45', '0.29', '100']);
});

test('a criterion shows its points, or its XP where they are 0', () => {
  const criteria = [{ points: 1500 }, { points: 0, xp: 5 }, { points: -10 }, {}];
  expect(criteria.map((criterion) => awardOf(criterion).text)).toEqual(['+ 1,500', '+ 5', '- 10', '+ 0']);
});
