import type { CourseLesson } from '@/api/account/courses';
import type { LessonProgress } from '@/state/lessonProgress';

import { hasStatus } from '../courseRules';
import { watchedPercent } from '../playlists';

/** The slots of each row: one, two, one, and so on. The slot after the last lesson holds the badge. */
export function pathRows(lessonCount: number) {
  return Array.from({ length: Math.ceil((2 * lessonCount) / 3) + 1 }, (_, row) => {
    const slot = Math.floor((3 * row) / 2);
    return row % 2 ? [slot, slot + 1] : [slot];
  }).filter(([first]) => first! <= lessonCount);
}

/** Keeps the ring of a lesson that was just started from looking untouched. */
const SLIVER = 0.2;

type Context = { progress: LessonProgress; keyOf: (lesson: CourseLesson) => string; isSequential: boolean };

/** Each lesson's state on the path. The server's status and the device's both count. */
export function stepsOf(lessons: CourseLesson[], { progress, keyOf, isSequential }: Context) {
  const is = (lesson: CourseLesson, status: string) =>
    hasStatus(lesson, status) || progress.states[keyOf(lesson)] === status;

  return lessons.map((lesson, index) => {
    const isCompleted = is(lesson, 'COMPLETED');
    const isStarted = is(lesson, 'IN_PROGRESS');
    const isReachable = index === 0 || is(lessons[index - 1]!, 'COMPLETED');
    const isNext = isReachable && !isStarted && !isCompleted;
    const isCurrent = isReachable && isStarted;
    const watched = watchedPercent(progress.positions[keyOf(lesson)] || lesson.current_progress, lesson.duration);
    const percent = isCompleted ? 100 : watched || (isStarted ? SLIVER : 0);
    const nextPill = index === 0 && !percent ? 'Start Learning' : 'Continue Learning';
    return {
      lesson,
      isCompleted,
      isNext,
      isCurrent,
      isLocked: isSequential && !isReachable && !isStarted && !isCompleted,
      percent,
      pill: isNext ? nextPill : isCurrent && !isCompleted ? 'Continue' : undefined,
    };
  });
}

export type Step = ReturnType<typeof stepsOf>[number];

/** The lessons that can play from `slot` on. In a sequential course, an unfinished one without a video ends them. */
export function lessonsFrom(steps: Step[], slot: number, isSequential: boolean) {
  const rest = steps.slice(slot);
  const end = rest.findIndex(({ lesson, isCompleted }) => isSequential && !lesson.videoUrl && !isCompleted);
  return rest.slice(0, end < 0 ? undefined : end).map(({ lesson }) => lesson);
}

/** False if fewer than `count` lessons are listed. */
export const allCompleted = (steps: Step[], count: number) =>
  count > 0 && steps.slice(0, count).filter(({ isCompleted }) => isCompleted).length === count;
