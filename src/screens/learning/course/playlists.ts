// What the player and the progress reports get from a course.
import type { CourseLesson, CourseRecord, LessonProgressUpdate } from '@/api/account/courses';
import type { VideoPlayerParams } from '@/navigation/params/learning';
import { mayOpenLesson, progressKey } from '@/state/lessonProgress';

import { flatLessonsOf, idOf } from './courseRules';

export const keyOf = ({ group_id, lessonId, videoUrl }: CourseLesson) =>
  progressKey({ moduleId: group_id, lessonId, url: videoUrl });

export const watchedPercent = (seconds = 0, duration = 0) =>
  duration ? Math.min(100, Math.round((100 * seconds) / duration)) : 0;

/** The owner can't play a video that is still being processed. */
const isPlayable = (course: CourseRecord, lesson: CourseLesson) =>
  !!lesson.videoUrl && (!!lesson.is_editable || !course.isOwner);

function trailerOf({ title, introUrl: intro, isOwner }: CourseRecord) {
  if (intro?.type !== 'intro_video' || !intro.url || (isOwner && intro.is_editable === false)) return [];
  return [{ title, videoUrl: intro.url, duration: intro.duration }];
}

const reportFields = (course: CourseRecord) => ({
  courseDuration: course.duration,
  allLessonDocs: course.all_lessons_docs,
  getCertificatePercent: course.get_certificate_percent,
  totalLessonsCount: course.has_group ? course.total_lessons : flatLessonsOf(course).length,
});

/** Plays `videos` as lessons, whose progress is reported. */
export const lessonParams = (course: CourseRecord, videos: CourseLesson[]): VideoPlayerParams => ({
  courseID: idOf(course),
  videos,
  isOwner: course.isOwner,
  type: 'video',
  ...reportFields(course),
  refreshRate: course.user_lesson_refresh_rate,
  isCourseLessons: true,
});

/** The lessons from `index` on; undefined if the viewer can't play that one. */
export function playlistFrom(course: CourseRecord, lessons: CourseLesson[], index: number) {
  const first = lessons[index];
  if (!first || !mayOpenLesson(course) || !isPlayable(course, first)) return undefined;
  const videos = lessons.slice(index).filter((lesson) => isPlayable(course, lesson));
  return lessonParams(course, videos);
}

/** The trailer, followed by the lessons if the viewer may open them. Undefined if there is nothing to play. */
export function introPlaylist(course: CourseRecord): VideoPlayerParams | undefined {
  const lessons = mayOpenLesson(course) ? flatLessonsOf(course).filter((lesson) => isPlayable(course, lesson)) : [];
  const videos = [...trailerOf(course), ...lessons];
  if (!videos.length || !course.is_course_ready_to_sell) return undefined;
  return lessonParams(course, videos);
}

/** A buyer completes a lesson without a video by opening what it has instead. */
export function completionOf(course: CourseRecord, lesson: CourseLesson): LessonProgressUpdate | undefined {
  if (course.isOwner || !course.purchasedFlag || lesson.videoUrl || !lesson.lessonId) return undefined;
  return {
    courseId: idOf(course),
    lessonId: lesson.lessonId,
    type: 'other',
    status: 'COMPLETED',
    currentProgress: 0,
    lessonDuration: 0,
    ...reportFields(course),
  };
}
