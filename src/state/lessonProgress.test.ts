import { plainStorage } from '@/platform/plainStorage';

import { session } from './auth/session';
import {
  markCompleted,
  markStarted,
  mayOpenLesson,
  progressKey,
  readPosition,
  resetLessonProgress,
  savePosition,
  takeServerPositions,
} from './lessonProgress';

const stored = async (key = 'videosConfig') => JSON.parse((await plainStorage.getItem(key)) ?? 'null');

beforeEach(async () => {
  resetLessonProgress();
  session.set({ member: 'me', commData: '' });
  await plainStorage.removeAll();
});

test.each([
  [{ moduleId: 'm', lessonId: 'l', url: 'u' }, 'module_m_lesson_l_u'],
  [{ moduleId: '', lessonId: 'l', url: 'u' }, 'lesson_l_u'],
  [{ url: 'u' }, 'u'],
])('the key of %j is %s', (parts, key) => expect(progressKey(parts)).toBe(key));

test('only the owner and buyers may open a lesson', () => {
  const courses = [{ isOwner: true }, { purchasedFlag: true }, { isOwner: false }, undefined];
  expect(courses.map(mayOpenLesson)).toEqual([true, true, false, false]);
});

test.each(['not JSON', 'null', '[4]'])('concurrent saves over %s keep both positions', async (text) => {
  await plainStorage.setItem('videosConfig', text);
  await Promise.all([savePosition('a', 1.5), savePosition('b', 2)]);
  expect(await stored()).toEqual({ a: 1.5, b: 2 });
});

test('a failed read returns 0 and writes nothing', async () => {
  await plainStorage.setItem('videosConfig', '{"a":"12.5"}');
  jest.spyOn(plainStorage, 'getItem').mockRejectedValueOnce(new Error()).mockRejectedValueOnce(new Error());
  expect(await readPosition('a')).toBe(0);
  await savePosition('b', 3);
  expect(await stored()).toEqual({ a: '12.5' });
  expect(await readPosition('a')).toBe(12.5);
});

test('a completed lesson stays completed', async () => {
  await Promise.all([markStarted('a'), markCompleted('b'), markStarted('b')]);
  expect(await stored('videosWatchStatus')).toEqual({ a: 'IN_PROGRESS', b: 'COMPLETED' });
});

test("the server's position wins, unless it is empty or older than the last save", async () => {
  await plainStorage.setItem('videosConfig', '{"larger":500,"zero":7,"missing":8}');
  const askedAt = Date.now();
  await savePosition('newer', 90);
  const entries = [
    { key: 'larger', position: 300 },
    { key: 'zero', position: 0 },
    { key: 'missing' },
    { key: 'newer', position: 10 },
  ];
  await takeServerPositions(entries, askedAt);
  expect(await stored()).toEqual({ larger: 300, zero: 7, missing: 8, newer: 90 });
});

test('nothing is written after sign-out', async () => {
  const queued = [savePosition('a', 1), markStarted('a')];
  resetLessonProgress();
  session.set(undefined);
  await Promise.all([...queued, savePosition('a', 2)]);
  expect([await stored(), await stored('videosWatchStatus')]).toEqual([null, null]);
});
