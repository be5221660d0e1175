import type { CohortLesson, CohortModule, CohortRecord, LessonType } from '@/api/community/cohortRecords';
import type { IconName } from '@/components/icons';
import { formatTime } from '@/lib/format/time';
import { convertSecondsToHumanReadableFormat, withCount } from '@/lib/format/words';
import { mayOpenLesson, progressKey } from '@/state/lessonProgress';

/** The record with the reference code that it was loaded by, which keys its query and its entry in the store. */
export type Cohort = CohortRecord & { refCode: string };

export const lessonsOf = (module: CohortModule | undefined) => module?.contents ?? [];

export const paysInInstalments = (cohort: CohortRecord) =>
  !!cohort.purchasedFlag && cohort.payment_type === 'INSTALLMENT';

export const hasPaidInFull = (cohort: CohortRecord) =>
  !!cohort.purchasedFlag && !cohort.isOwner && cohort.payment_type === 'FULL_PAYMENT';

export const isLocked = (cohort: CohortRecord, module: CohortModule) =>
  !cohort.isOwner &&
  !!cohort.is_drip_on &&
  !module.user_module_unlock_obj?.is_unlocked &&
  module.unlock_type !== 'immediately';

export const LOCKED = 'Module is locked. Unlocking soon !';

/** What happens when the viewer tries to enter a lesson of this module. */
export function entryOf(cohort: CohortRecord, module: CohortModule) {
  if (!mayOpenLesson(cohort)) return 'purchase';
  return isLocked(cohort, module) || !lessonsOf(module).length ? 'locked' : 'open';
}

export function unlockText({ unlock_type, unlock_after }: CohortModule) {
  if (unlock_type === 'by_days') {
    const days = Number(unlock_after ?? 0);
    return `Module will unlock ${days} ${days > 1 ? 'days' : 'day'} post purchase`;
  }
  const date = unlock_type === 'by_date' && formatTime(unlock_after, 'DD/MM/YY, hh:mm a');
  return date ? `Module will unlock on ${date}` : 'Module will unlock';
}

export const isComplete = (lesson: CohortLesson, completed: string[]) =>
  completed.includes(lesson._id) || lesson.status === 'COMPLETED';

/** The curriculum also ticks attempted quizzes and classes that are over. */
export const isTicked = (lesson: CohortLesson, completed: string[]) =>
  isComplete(lesson, completed) || !!lesson.is_attempted || !!lesson.live_class_obj?.is_webinar_ended;

export const isQuizSubmitted = (lesson: CohortLesson, completed: string[]) =>
  completed.includes(lesson._id) || !!lesson.is_attempted;

export const typeOf = (lesson: CohortLesson) => lesson.type?.toUpperCase() as LessonType | undefined;

const ICONS: Partial<Record<string, IconName>> = {
  VIDEO: 'play-circle-outline',
  AUDIO: 'headset-outline',
  TEXT: 'reader-outline',
  DOCUMENT: 'document-attach-outline',
  ASSIGNMENT: 'clipboard-outline',
  LIVE_CLASS: 'videocam-outline',
};

export const iconOf = (lesson: CohortLesson) => ICONS[typeOf(lesson) ?? ''] ?? 'help-circle-outline';

export function detailOf(lesson: CohortLesson) {
  const type = typeOf(lesson);
  if (type === 'VIDEO') return `video · ${convertSecondsToHumanReadableFormat(lesson.video_obj?.duration)}`;
  if (type === 'QUIZ') return `quiz · ${withCount(lesson.quiz_obj?.length ?? 0, 'question')}`;
  return type === 'LIVE_CLASS' ? 'live class' : (type?.toLowerCase() ?? '');
}

/** The URL and duration of a video or audio lesson. */
export function mediaOf(lesson: CohortLesson) {
  const type = typeOf(lesson);
  if (type === 'VIDEO') return { url: lesson.video_obj?.video_url, duration: lesson.video_obj?.duration };
  if (type === 'AUDIO') return { url: lesson.audio_obj?.audio_url, duration: lesson.audio_obj?.duration };
  return undefined;
}

export const positionKey = (module: CohortModule, lesson: CohortLesson) =>
  progressKey({ moduleId: module._id, lessonId: lesson._id, url: mediaOf(lesson)?.url });

export const shareWords = ({ title }: CohortRecord, appName = '') => ({
  title: `View${title ? ` ${title}` : ''} cohort on ${appName}!`,
  message: `Use the link to view ${title || 'Cohort'} on ${appName}! `,
});
