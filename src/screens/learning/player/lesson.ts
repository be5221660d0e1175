import type { LessonProgressUpdate } from '@/api/account/courses';
import type { VideoEntry, VideoPlayerParams } from '@/navigation/params/learning';
import { progressKey, savePosition, type WatchState } from '@/state/lessonProgress';
import { keepReport, reportProgress } from '@/state/lessonReports';

/** The course and lesson fields of every progress report. */
type ProgressContext = Omit<LessonProgressUpdate, 'currentProgress' | 'status' | 'title'>;

export type Orientation = 'portrait' | 'landscape';

const DEFAULT_REFRESH_RATE = 10000;

function contextOf(params: VideoPlayerParams, entry: VideoEntry): ProgressContext | null {
  if (params.isOwner || !params.isCourseLessons || !params.courseID || !entry.lessonId) return null;
  return {
    courseId: params.courseID,
    moduleId: entry.group_id,
    moduleLength: params.moduleLength,
    lessonId: entry.lessonId,
    type: params.type ?? 'video',
    lessonDuration: entry.duration || undefined,
    courseDuration: params.courseDuration,
    allLessonDocs: params.allLessonDocs,
    getCertificatePercent: params.getCertificatePercent,
    totalLessonsCount: params.totalLessonsCount,
    isCertificateAdded: params.isCertificateAdded ?? false,
    isCertificateGenerated: params.isCertificateGenerated ?? false,
  };
}

/** One video of the playlist, with everything that a player needs. */
export const lessonOf = (params: VideoPlayerParams, entry: VideoEntry) => ({
  ...entry,
  videoUrl: entry.videoUrl ?? '',
  orientation: (entry.orientation === 'portrait' ? 'portrait' : 'landscape') as Orientation,
  key: progressKey({ moduleId: entry.group_id, lessonId: entry.lessonId, url: entry.videoUrl }),
  refreshRate: params.refreshRate || DEFAULT_REFRESH_RATE,
  /** Null if no progress is reported. */
  progressWatchApiObject: contextOf(params, entry),
});

export type Lesson = ReturnType<typeof lessonOf>;

type Progress = [lesson: Lesson, position: number, status: WatchState, title?: string];

function save([lesson, position, status, title]: Progress, report: typeof reportProgress) {
  void savePosition(lesson.key, position);
  const context = lesson.progressWatchApiObject;
  if (context) void report({ ...context, currentProgress: Math.ceil(position), status, title });
}

export const saveAndReport = (...progress: Progress) => save(progress, reportProgress);

/** For a report that `sendReports` sends later. */
export const saveForReport = (...progress: Progress) => save(progress, keepReport);
