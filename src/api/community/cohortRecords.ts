import type { CourseDetails, CourseIntro } from '../account/courses';

/** One instalment. Times are in milliseconds. */
export type InstallmentPlan = {
  _id: string;
  title?: string;
  price?: number;
  is_paid?: boolean;
  paid_on?: number | string;
  /** The due date. */
  due_on_without_buffer?: number;
  /** The end of the grace period ("buffer") after the due date. */
  due_on?: number;
  buffer_days?: number;
  /** The days of access that it buys. */
  number_of_days?: number;
  show_buffer_days_nudge?: boolean;
  buffer_days_nudge_seen?: boolean;
};

type InstallmentScheme = {
  _id?: string;
  installment_id?: string;
  price?: number;
  number_of_installments?: number;
  period_in_days?: number;
  /** The first is paid at purchase. */
  plans?: InstallmentPlan[];
};

export type LessonFile = { file_url?: string; file_name?: string };

export type LessonResource = LessonFile & { _id: string; /** Bytes. */ file_size?: number; type?: string };

/** An option is identified by its text. */
export type QuizQuestion = { _id: string; question?: string; options?: string[] };

export type LessonType = 'VIDEO' | 'AUDIO' | 'TEXT' | 'DOCUMENT' | 'ASSIGNMENT' | 'QUIZ' | 'LIVE_CLASS';

/** Durations and positions are in seconds. */
export type CohortLesson = {
  _id: string;
  type?: LessonType;
  title?: string;
  description?: string;
  status?: string;
  current_progress?: number;
  progress?: { current_progress?: number }[];
  resources?: LessonResource[];

  video_obj?: { video_url?: string; thumbnail?: string; duration?: number; subtitles?: { src?: string }[] };
  play_on_web_player?: boolean;
  /** Of a video that is a class's recording. Not the same field as `live_class_obj`. */
  live_class_object?: { post_message?: string };
  audio_obj?: { audio_url?: string; duration?: number };
  author?: { name?: string };
  document_obj?: { document_url?: string; document_name?: string; is_document_downloadable?: boolean };
  assignment_obj?: LessonFile;
  /** The viewer's submission. */
  user_assignment_data?: LessonFile;
  quiz_obj?: QuizQuestion[];
  is_attempted?: boolean;
  live_class_obj?: {
    start_datetime?: number | string;
    /** The viewer's personal link. */
    join_url?: string;
    /** The owner's link. */
    start_url?: string;
    /** A link for everyone, preferred over both. */
    third_party_url?: string;
    /** The class is over. */
    is_webinar_ended?: boolean;
    share_recording?: boolean;
  };
  /** The class is over and its recording is being processed. */
  is_webinar_ended?: boolean;
};

export type CohortModule = {
  _id: string;
  title?: string;
  description?: string;
  contents?: CohortLesson[];
  unlock_type?: 'immediately' | 'by_days' | 'by_date';
  /** Days after purchase, or a date. Only displayed: `is_unlocked` decides. */
  unlock_after?: number | string;
  show_unlock_time?: boolean;
  /** How much of the module shows while it is locked. */
  show_curriculum_type?: 'hide_module_details' | 'show_module_details' | 'show_content_details';
  user_module_unlock_obj?: { is_unlocked?: boolean };
};

/** A course with modules, lessons of several kinds and instalment plans, as the viewer sees it. */
export type CohortRecord = Omit<CourseDetails, 'introUrl'> & {
  _id: string;
  creatorID: string;
  /** Also the reference code. */
  c_url_identifier: string;
  modules: CohortModule[];
  introUrl?: CourseIntro & { thumbnail?: string };
  /** Modules can be locked. */
  is_drip_on?: boolean;
  discussion_forum_enabled?: boolean;
  is_certificate_added?: boolean;
  is_certificate_generated?: boolean;

  /** A reference price, struck through beside a discounted one. */
  list_price?: number;
  is_installment_enabled?: boolean;
  /** Only the first is used. */
  installment_data?: InstallmentScheme[];
  /** Stays after access has lapsed, unlike `purchasedFlag`. */
  purchased_on?: number | string;
  payment_type?: 'FULL_PAYMENT' | 'INSTALLMENT';
  installment_completed?: boolean;
  /** For the owner. */
  c_earnings?: { totalEarnings?: number; totalCoursesSoldFromZove?: number };
};
