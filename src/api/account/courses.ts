import type { AffiliateData, Faq, RewardInput } from '../records';
import { post, read, type RefCode, upload } from '../row';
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
  /** Missing if a video's length isn't known. */
  lessonDuration?: number;
  courseDuration?: number;
  allLessonDocs?: boolean;
  getCertificatePercent?: number;
  totalLessonsCount?: number;
  isCertificateAdded?: boolean;
  isCertificateGenerated?: boolean;
  title?: string;
};

/** Times are in seconds. */
export type CourseLesson = {
  /** Assigned by the backend. */
  lessonId?: string;
  /** The id of the lesson's module. */
  group_id?: string;
  title?: string;
  description?: string;
  /** Missing or empty in a lesson that has only a file. */
  videoUrl?: string;
  imageUrl?: string | null;
  thumbnail?: string;
  duration?: number;
  fileUrl?: string;
  fileName?: string;
  /** The link behind "Talk to expert". */
  redirection_url?: string;
  /** False while the video is being processed. */
  is_editable?: boolean;
  /** The member's state in the lesson. The backend sets `status`, or the first entry of `progress`, or both. */
  progress?: { status?: string }[];
  status?: string;
  current_progress?: number;
  max_current_progress?: number;
  play_on_web_player?: boolean;
  web_player_note?: string;
  orientation?: string;
  subtitles?: { src?: string }[];
};

export type CourseModule = {
  group_name?: string;
  lessons?: CourseLesson[];
  total_lessons?: number;
  total_lessons_completed?: number;
  module_completion_percent?: number;
  /** Seconds. */
  module_watch_length?: number;
  module_thumbnail_url?: string;
  badges?: { name?: string; description?: string; active_url?: string; inactive_url?: string };
};

/** A trailer ("intro_video"), or only a picture. */
export type CourseIntro = {
  type?: 'intro_video' | 'intro_cover' | '';
  url?: string;
  imageUrl?: string | null;
  duration?: number;
  /** False while the trailer is being processed. */
  is_editable?: boolean;
};

/** The viewer's certificate, in the record of a course or cohort. */
export type CertificateFields = {
  certificate_url?: string;
  certificate_credential_id?: string;
  is_certificate_sent?: boolean;
  is_certificate_seen?: boolean;
};

export type CourseDetails = CertificateFields & {
  id?: string;
  _id?: string;
  title?: string;
  description?: string;
  language?: string;
  total_lessons?: number;
  /** Seconds. */
  duration?: number;
  introUrl?: CourseIntro;
  faqs?: Faq[];
  is_content_visible_on_web?: boolean;
  show_calculator?: boolean;

  isOwner?: boolean;
  purchasedFlag?: boolean;
  /** The end of the viewer's access, in milliseconds. */
  expiry_date?: number;

  /** Before GST. */
  price?: number;
  currency?: string;
  is_gst_needed_explicitly?: boolean;
  /** -1 or 0 if access never ends. */
  expire_in_days?: number;
  c_published_flag?: boolean;
  c_status?: 'PublishedAndSelling' | 'WaitingToPublish' | 'Rejected' | 'Completed' | 'SoldOut' | 'CompletedByZove';
  /** All videos have been processed. */
  is_course_ready_to_sell?: boolean;
  ignore_from_master_subscription?: boolean;
  c_url_prefix?: string;
  c_url_identifier?: string;
  urlToShare?: string;
  isAffiliateApplicableForSharing?: boolean;
  affiliateData?: AffiliateData;
  is_redirection_needed_on_package_crud_page?: boolean;
  ship_ids?: string[];

  /** Shows the modules as cards that open a lesson path. */
  use_course_v2_ui?: boolean;
  sequential_learning_flag?: boolean;
  play_on_web_player?: boolean;
  /** Milliseconds between progress reports. */
  user_lesson_refresh_rate?: number;
  all_lessons_docs?: boolean;
  get_certificate_percent?: number;
};

export type CourseRecord = CourseDetails &
  ({ has_group: true; lessons?: CourseModule[] } | { has_group?: false; lessons?: CourseLesson[] });

export type CourseInput = {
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
  affiliateData: Partial<RewardInput>;
  is_gst_needed_explicitly: boolean;
};

/** A null `expire_in_days` means lifetime access. */
export type CourseEdit = CourseInput & { courseId: string; expire_in_days: number | null };

export const courseRows = {
  fetchUserCreatedCourses: read('/api/account/fetchusercreatedcourses'),
  fetchUserPurchasedCourses: read('/api/account/fetchuserpurchasedcourses'),
  getCourseFromId: read<{ courseID: string }, Partial<CourseRecord> & { offer_obj?: OfferEntry[] }>('/api/fetchcourse'),
  /** A 403 carries the `LoginLimits`, as with `getCourseFromRefcodev2`. */
  getCourseFromIdv2: read<{ courseId: string }, CourseRecord>('/api/course/v1/fetch_course/id'),
  getCourseFromRefcode: read('/api/fetchcourse/refcode'),
  getCourseFromRefcodev2: read<RefCode, CourseRecord>('/api/course/v1/fetch_course/ref'),
  stopSellingCourse: post<{ courseID: string }>('/api/fetchcourse/v1/stopselling', { changes: ['products'] }),
  resumeSellingCourse: post<{ courseID: string }>('/api/fetchcourse/v1/resumeselling', { changes: ['products'] }),
  updateCourseVideoWatchTime: post<LessonProgressUpdate>('/api/course/refresh-user-lesson-progress', {
    changes: [],
    via: 'multipartApiClient',
  }),
  createCourse: post('/api/createcourse/add', { changes: ['products'] }),
  createCourseV2: post<CourseInput, Created<'courseId'>>('/api/course/v1/create_course', { changes: ['products'] }),
  updateCourse: post('/api/createcourse/edit', { changes: ['products'] }),
  updateCoursev2: post<CourseEdit>('/api/course/v1/edit_course', { changes: ['products'] }),
};

/** Wrapped by the hand-written functions in `byHand.ts`. */
export const courseRowsByHand = {
  uploadCourseFile: upload<CourseUpload>('/api/account/uploadcoursefile'),
  uploadCourseVideo: upload<CourseUpload>('/api/account/uploadcoursevideo'),
};
