import type { LessonProgressUpdate } from '@/api/account/courses';

import type { LinkedOffering, ReferralParams } from './links';

type LessonRef = { course_ref_code?: string; module_id?: string; content_obj_id?: string };

/** A lesson record, or the fields of one that a single video needs. Times are in seconds. */
export type VideoEntry = {
  /** An MP4 file or an HLS playlist. */
  videoUrl?: string;
  title?: string;
  duration?: number;
  /** The id of the lesson's module. */
  group_id?: string;
  lessonId?: string;
  /** Landscape unless "portrait". */
  orientation?: string;
  /** Only the first is shown. */
  subtitles?: { src?: string }[];
  /** Hides the seek bar and the time. */
  hideDuration?: boolean;
  play_on_web_player?: boolean;
  web_player_note?: string;
  /** The web player's poster. */
  thumbnail?: string;
  /** The web player's start position; the stored one by default. */
  videoCurrentTime?: number | string;
};

export type VideoPlayerParams = {
  /** Played in order. */
  videos?: VideoEntry[];
  /** The id of the course or cohort. */
  courseID?: string;
  /** Progress is reported only for course lessons, and never for the owner. */
  isCourseLessons?: boolean;
  isOwner?: boolean;
  /** Milliseconds between progress reports. */
  refreshRate?: number;
  type?: LessonProgressUpdate['type'];
} & Pick<
  LessonProgressUpdate,
  | 'moduleLength'
  | 'courseDuration'
  | 'allLessonDocs'
  | 'getCertificatePercent'
  | 'totalLessonsCount'
  | 'isCertificateAdded'
  | 'isCertificateGenerated'
>;

/** A course by its id or else its reference code, and the position of one of its modules. */
type JourneyParams = ReferralParams & { _id?: string; refCode?: string; index?: number };

/** Shown instead of the course's own values. */
type CourseOverrides = { title?: string; description?: string; imageSrc?: string };

export type CoursePreviewParams = LinkedOffering<'_id'> & CourseOverrides;

export type LearningRoutes = {
  VideoPlayerScreen: VideoPlayerParams | undefined;

  CoursePreview: CoursePreviewParams | undefined;
  CourseJourney: JourneyParams | undefined;
  LessonsJourney: JourneyParams | undefined;

  AddNewCourse: undefined;
  EditCourse: { _id?: string } | undefined;

  Cohort: LinkedOffering | undefined;
  Lessons: { refCode?: string; moduleId?: string; lessonId?: string } | undefined;
  LessonRedirection: LessonRef | undefined;
  AllCoupons: { refCode?: string } | undefined;
};
