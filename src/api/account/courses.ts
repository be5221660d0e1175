import type { AffiliateSettings, CourseRecord, Faq } from '../records';
import { post, type RefCode, upload } from '../row';
import type { Created } from './channels';
import type { OfferEntry } from './coupons';

/** `videourl` is the URL of any uploaded file; the other fields are for videos only. */
export type CourseUpload = { videourl: string; imageUrl?: string; duration?: number };

/** All times in seconds. */
export type LessonProgressUpdate = {
  courseId: string;
  moduleId?: string;
  moduleLength?: number;
  lessonId: string;
  type: 'video' | 'audio' | 'other';
  status: 'IN_PROGRESS' | 'COMPLETED';
  currentProgress: number;
  lessonDuration: number;
  courseDuration?: number;
  allLessonDocs?: boolean;
  getCertificatePercent?: number;
  totalLessonsCount?: number;
  isCertificateAdded?: boolean;
  isCertificateGenerated?: boolean;
  title?: string;
};

export type CourseLesson = {
  title: string;
  description: string;
  videoUrl?: string;
  imageUrl?: string;
  /** Seconds. */
  duration?: number;
  fileUrl?: string;
  fileName?: string;
};

export type CourseIntro =
  { type: 'intro_video'; url: string; imageUrl: string; duration: number } | { type: 'intro_cover'; imageUrl: string };

type Course = {
  title: string;
  description: string;
  price: number;
  /** Total duration of all lessons. */
  duration: number;
  faqs: Faq[];
  introUrl: CourseIntro;
  language: string;
  is_content_visible_on_web: boolean;
  lessons: CourseLesson[];
  affiliateData: AffiliateSettings;
  hide_watermark?: boolean;
  is_gst_needed_explicitly: boolean;
};

export const courseRows = {
  fetchUserCreatedCourses: post('/api/account/fetchusercreatedcourses'),
  fetchUserPurchasedCourses: post('/api/account/fetchuserpurchasedcourses'),
  getCourseFromId: post<{ courseID: string }, CourseRecord & { offer_obj?: OfferEntry[] }>('/api/fetchcourse'),
  /** A 403 carries the `LoginLimits`, as with `getCourseFromRefcodev2`. */
  getCourseFromIdv2: post<{ courseId: string }, CourseRecord>('/api/course/v1/fetch_course/id'),
  getCourseFromRefcode: post('/api/fetchcourse/refcode'),
  getCourseFromRefcodev2: post<RefCode, CourseRecord>('/api/course/v1/fetch_course/ref'),
  stopSellingCourse: post<{ courseID: string }>('/api/fetchcourse/v1/stopselling'),
  resumeSellingCourse: post<{ courseID: string }>('/api/fetchcourse/v1/resumeselling'),
  updateCourseVideoWatchTime: post<LessonProgressUpdate>('/api/course/refresh-user-lesson-progress', {
    via: 'multipartApiClient',
  }),
  createCourse: post('/api/createcourse/add'),
  createCourseV2: post<Course, Created<'courseId'>>('/api/course/v1/create_course'),
  updateCourse: post('/api/createcourse/edit'),
  updateCoursev2: post<Course & { courseId: string; expire_in_days: number | null }>('/api/course/v1/edit_course'),
};

/** Wrapped by the hand-written functions in `byHand.ts`. */
export const courseRowsByHand = {
  uploadCourseFile: upload<CourseUpload>('/api/account/uploadcoursefile'),
  uploadCourseVideo: upload<CourseUpload>('/api/account/uploadcoursevideo'),
};
