import type { LessonProgressUpdate } from '../../src/api/account/courses';
import type { CommunityAnswers } from '../answer';
import type { State } from '../state';

type Progress = { status: LessonProgressUpdate['status']; current_progress: number };

/** By member id, then by lesson id. */
export type ProgressByMember = Record<string, Record<string, Progress>>;

/** The progress fields of a lesson in course and cohort responses. */
export function progressOf(state: State, memberId: string, lessonId: string) {
  const progress = state.lessonProgress[memberId]?.[lessonId];
  return { current_progress: 0, ...progress, progress: progress ? [{ ...progress }] : [] };
}

export const progressAnswers: CommunityAnswers = {
  refreshProgress({ lessonId, status, currentProgress }, { state, member }) {
    const lessons = (state.lessonProgress[member().id] ??= {});
    const wasCompleted = lessons[lessonId]?.status === 'COMPLETED';
    lessons[lessonId] = { status: wasCompleted ? 'COMPLETED' : status, current_progress: currentProgress };
    return {};
  },
};
