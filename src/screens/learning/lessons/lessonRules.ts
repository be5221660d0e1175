import type { LessonProgressUpdate } from '@/api/account/courses';
import type { CohortLesson, CohortModule, LessonResource } from '@/api/community/cohortRecords';
import type { QuizResult } from '@/api/community/cohorts';
import { palette } from '@/config/palette';
import { bytesToKB, bytesToMB } from '@/lib/format/numbers';
import { parseTime } from '@/lib/format/time';
import { getOrdinal } from '@/lib/format/words';
import type { VideoPlayerParams } from '@/navigation/params/learning';

import { type Cohort, lessonsOf } from '../cohort/cohortRules';

/** A lesson with its module and cohort. */
export type Place = { cohort: Cohort; module: CohortModule; lesson: CohortLesson };

export const NO_LESSON = 'This lesson does not exist';

export function findPlace(cohort: Cohort, moduleId?: string, lessonId?: string): Place | undefined {
  const module = cohort.modules.find(({ _id }) => _id === moduleId);
  const lesson = lessonsOf(module).find(({ _id }) => _id === lessonId);
  return module && lesson && { cohort, module, lesson };
}

export const titleOf = ({ cohort, module, lesson }: Place) =>
  `Module ${cohort.modules.indexOf(module) + 1}.${lessonsOf(module).indexOf(lesson) + 1}`;

/** The lesson before or after; undefined at either end. Modules aren't skipped, so an empty one has no `lesson`. */
export function neighbourOf({ cohort, module, lesson }: Place, step: 1 | -1) {
  const lessons = lessonsOf(module);
  const sibling = lessons[lessons.indexOf(lesson) + step];
  if (sibling) return { module, lesson: sibling };
  const other = cohort.modules[cohort.modules.indexOf(module) + step];
  return other && { module: other, lesson: lessonsOf(other).at(step === 1 ? 0 : -1) };
}

const certificateFields = (cohort: Cohort) => ({
  getCertificatePercent: cohort.get_certificate_percent ?? 20,
  isCertificateAdded: cohort.is_certificate_added ?? false,
  isCertificateGenerated: cohort.is_certificate_generated ?? false,
});

export const completionReport = ({ cohort, module, lesson }: Place): LessonProgressUpdate => ({
  courseId: cohort._id,
  lessonId: lesson._id,
  moduleId: module._id,
  type: 'other',
  status: 'COMPLETED',
  currentProgress: 0,
  lessonDuration: 0,
  courseDuration: cohort.duration ?? 0,
  allLessonDocs: cohort.all_lessons_docs ?? false,
  totalLessonsCount: cohort.total_lessons ?? 0,
  ...certificateFields(cohort),
});

export function audioReport(place: Place, position: number, duration: number): LessonProgressUpdate {
  const [currentProgress, lessonDuration] = [Math.ceil(position), Math.floor(duration)];
  return {
    ...completionReport(place),
    type: 'audio',
    status: duration > 0 && currentProgress >= lessonDuration ? 'COMPLETED' : 'IN_PROGRESS',
    currentProgress,
    lessonDuration,
    moduleLength: place.cohort.modules.length,
  };
}

export function playerParams({ cohort, module, lesson }: Place, videoCurrentTime: number): VideoPlayerParams {
  const { _id: lessonId, title, play_on_web_player, video_obj } = lesson;
  const { video_url: videoUrl, duration, subtitles } = video_obj ?? {};
  return {
    courseID: cohort._id,
    videos: [
      { lessonId, title, play_on_web_player, duration, videoUrl, subtitles, group_id: module._id, videoCurrentTime },
    ],
    type: 'video',
    isCourseLessons: true,
    courseDuration: cohort.duration,
    allLessonDocs: false,
    totalLessonsCount: cohort.total_lessons,
    moduleLength: cohort.modules.length,
    ...certificateFields(cohort),
  };
}

/** The fields that name the lesson in a quiz or assignment submission. */
export const submissionFields = ({ cohort, module, lesson }: Place) => ({
  content_id: lesson._id,
  course_id: cohort._id,
  course_ref_code: cohort.c_url_identifier,
  creator_id: cohort.creatorID,
  module_id: module._id,
});

export function classOf({ cohort: { isOwner }, lesson }: Place) {
  const { third_party_url, start_url, join_url } = lesson.live_class_obj ?? {};
  return {
    link: third_party_url || (isOwner ? start_url : join_url),
    button: isOwner ? 'Start live class' : 'Click here to join live class',
    note:
      !isOwner && join_url
        ? '**This is a unique invite link and only 1 user can join from this link'
        : `Link will be generated here at least ${isOwner ? 2 : 4} hours before the class timing`,
  };
}

/** The texts shown instead of the class's link after it has ended. Undefined before. */
export function endOf({ is_webinar_ended: isProcessing, live_class_obj: liveClass }: CohortLesson) {
  if (isProcessing) return { title: 'This video is being processed', note: 'Kindly check back after some time' };
  if (!liveClass?.is_webinar_ended) return undefined;
  return {
    title: 'This class is over',
    note: liveClass.share_recording ? 'The recording will appear here' : undefined,
  };
}

export function startOf(time: number | string | undefined) {
  const start = parseTime(time);
  return (
    start && {
      date: `${start.format('MMMM')} ${getOrdinal(start.date())}, ${start.year()}`,
      time: start.format('h:mm A'),
    }
  );
}

export const extensionOf = (name = '') => name.slice(name.lastIndexOf('.') + 1);

export const resourceKind = ({ type, file_name }: LessonResource) =>
  (type !== '' && extensionOf(file_name).toUpperCase()) || 'FILE';

export const sizeText = (bytes: number) => (bytesToMB(bytes) ? `${bytesToMB(bytes)} MB` : `${bytesToKB(bytes)} KB`);

export function marksOf(result: QuizResult | undefined) {
  const { correct_answer_count: right = 0, total_questions: total = 0 } = result?.user_quiz_data ?? {};
  if (!total) return { text: '-', color: palette.textBlack };
  const percent = (100 * right) / total;
  return {
    text: `${right}/${total}`,
    color: percent < 70 ? palette.danger : percent < 100 ? '#DAA520' : palette.offerGreen,
  };
}

export function verdictOf(option: string, entry: QuizResult['answers'][number] | undefined) {
  if (option === entry?.quiz_obj?.correct_answer) return 'right';
  return [entry?.answer].flat().includes(option) ? 'wrong' : undefined;
}
