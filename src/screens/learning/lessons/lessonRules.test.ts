import type { CohortLesson, CohortModule } from '@/api/community/cohortRecords';

import { type Cohort, entryOf, unlockText } from '../cohort/cohortRules';
import { relativeTime } from './forum/forumRules';
import { classOf, findPlace, marksOf, neighbourOf, resourceKind, sizeText, startOf } from './lessonRules';

const moduleOf = (_id: string, ...ids: string[]): CohortModule => ({ _id, contents: ids.map((id) => ({ _id: id })) });
const modules = [moduleOf('m1', 'a', 'b'), moduleOf('m2', 'c'), moduleOf('empty'), moduleOf('m4', 'd')];
const cohort: Cohort = { _id: 'c', refCode: 'r', c_url_identifier: 'r', creatorID: 'me', is_drip_on: true, modules };

test.each<[Partial<Cohort>, Partial<CohortModule>, string]>([
  [{}, { unlock_type: 'immediately' }, 'purchase'],
  [{ purchased_on: 1 }, { unlock_type: 'immediately' }, 'purchase'],
  [{ purchasedFlag: true }, {}, 'locked'],
  [{ purchasedFlag: true }, { unlock_type: 'immediately' }, 'open'],
  [{ purchasedFlag: true }, { user_module_unlock_obj: { is_unlocked: true } }, 'open'],
  [{ purchasedFlag: true, is_drip_on: false }, {}, 'open'],
  [{ isOwner: true }, {}, 'open'],
  [{ isOwner: true }, { contents: [] }, 'locked'],
])('entry for %j into %j', (viewer, fields, expected) => {
  expect(entryOf({ ...cohort, ...viewer }, { ...moduleOf('m', 'a'), ...fields })).toBe(expected);
});

test.each<[Partial<CohortModule>, string]>([
  [{ unlock_type: 'by_days', unlock_after: 1 }, ' 1 day post purchase'],
  [{ unlock_type: 'by_date', unlock_after: new Date(2024, 2, 5, 16, 30).getTime() }, ' on 05/03/24, 04:30 pm'],
  [{}, ''],
])('unlock line for %j', (fields, ending) => {
  expect(unlockText({ _id: 'm', ...fields })).toBe(`Module will unlock${ending}`);
});

test.each<[string, string, 1 | -1, string | undefined]>([
  ['m1', 'a', -1, undefined],
  ['m1', 'b', 1, 'm2 c'],
  ['m2', 'c', -1, 'm1 b'],
  ['m2', 'c', 1, 'empty undefined'],
  ['m4', 'd', 1, undefined],
])('the neighbour of %s %s by %d', (moduleId, lessonId, step, expected) => {
  const target = neighbourOf(findPlace(cohort, moduleId, lessonId)!, step);
  expect(target && `${target.module._id} ${target.lesson?._id}`).toBe(expected);
});

test.each<[boolean, CohortLesson['live_class_obj'], string | undefined, string]>([
  [false, { start_url: 'host' }, undefined, 'at least 4 hours'],
  [false, { third_party_url: 'all' }, 'all', 'at least 4 hours'],
  [false, { join_url: 'own' }, 'own', 'unique invite link'],
  [true, { join_url: 'own', start_url: 'host' }, 'host', 'at least 2 hours'],
])('live class for owner: %s, %j', (isOwner, live_class_obj, link, note) => {
  const place = { cohort: { ...cohort, isOwner }, module: modules[0]!, lesson: { _id: 'a', live_class_obj } };
  expect(classOf(place)).toMatchObject({ link, note: expect.stringContaining(note) });
});

test('dates, files and marks are formatted', () => {
  expect(startOf(new Date(2024, 2, 5, 15, 7).getTime())).toEqual({ date: 'March 5th, 2024', time: '3:07 PM' });
  expect(startOf(undefined)).toBeUndefined();
  expect([1048575, 5.5 * 1048576].map(sizeText)).toEqual(['1023 KB', '5 MB']);
  expect([undefined, ''].map((type) => resourceKind({ _id: '', type, file_name: 'a.final.pdf' }))).toEqual([
    'PDF',
    'FILE',
  ]);
  expect(marksOf({ answers: [], user_quiz_data: { correct_answer_count: 7, total_questions: 10 } })).toEqual({
    text: '7/10',
    color: '#DAA520',
  });
});

test.each([
  [1.5, 'Now'],
  [59, '59 minutes ago'],
  [60, '1 hour ago'],
  [1439, '23 hours ago'],
  [1440, '05/03/2024'],
])('a comment %d minutes old', (minutes, expected) => {
  const created = new Date(2024, 2, 5, 12);
  expect(relativeTime(created.toISOString(), created.getTime() + minutes * 60_000)).toBe(expected);
});
