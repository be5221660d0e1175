import type { LessonProgress } from '@/state/lessonProgress';

import { allCompleted, lessonsFrom, pathRows, stepsOf } from './pathRules';

test.each([
  [0, '0'],
  [1, '0 | 1 2'],
  [2, '0 | 1 2'],
  [3, '0 | 1 2 | 3'],
  [4, '0 | 1 2 | 3 | 4 5'],
])('the rows of %d lessons and the badge', (count, rows) => {
  expect(
    pathRows(count)
      .map((slots) => slots.join(' '))
      .join(' | '),
  ).toBe(rows);
});

const STATUS: Partial<Record<string, string>> = { c: 'COMPLETED', p: 'IN_PROGRESS' };

/** One letter per lesson: "c" is completed, "p" in progress, "-" untouched. Its key is its position. */
function steps(letters: string, isSequential = true, progress?: Partial<LessonProgress>) {
  const lessons = [...letters].map((letter, at) => ({ lessonId: String(at), status: STATUS[letter], duration: 600 }));
  return stepsOf(lessons, {
    progress: { positions: {}, states: {}, ...progress },
    keyOf: ({ lessonId = '' }) => lessonId,
    isSequential,
  });
}

test.each<[string, boolean, Partial<LessonProgress>, (string | number)[]]>([
  ['--', true, {}, ['Start Learning', 'locked']],
  ['--', false, {}, ['Start Learning', 0]],
  ['--', true, { positions: { 0: 150 } }, ['Continue Learning', 'locked']],
  ['c-c-', true, {}, [100, 'Continue Learning', 100, 'Continue Learning']],
  ['pp-', true, {}, ['Continue', 0.2, 'locked']],
  ['p--', true, { states: { 0: 'COMPLETED' } }, [100, 'Continue Learning', 'locked']],
  ['-p', true, { positions: { 1: 900 } }, ['Start Learning', 100]],
])('the path %s, sequential %s, with %j on the device', (letters, isSequential, progress, expected) => {
  const shown = steps(letters, isSequential, progress).map(({ isLocked, pill, percent }) =>
    isLocked ? 'locked' : (pill ?? percent),
  );
  expect(shown).toEqual(expected);
});

test.each([
  [false, true, '01'],
  [true, true, '0123'],
  [false, false, '0123'],
])('what plays from the first lesson on, with a file %s done, sequential %s', (isCompleted, isSequential, expected) => {
  const path = steps(isCompleted ? '--c-' : '----').map((step, at) => ({
    ...step,
    lesson: { ...step.lesson, videoUrl: at === 2 ? undefined : 'url' },
  }));
  const ids = lessonsFrom(path, 0, isSequential).map(({ lessonId }) => lessonId);
  expect(ids.join('')).toBe(expected);
});

test('the badge needs every counted lesson', () => {
  const cases = [
    allCompleted(steps('cc'), 2),
    allCompleted(steps('cp'), 2),
    allCompleted(steps('cc'), 3),
    allCompleted([], 0),
  ];
  expect(cases).toEqual([true, false, false, false]);
});
