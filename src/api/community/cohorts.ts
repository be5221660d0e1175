import type { LessonProgressUpdate } from '../account/courses';
import { type Data, get, patch, post, read } from '../row';
import type { CohortRecord } from './cohortRecords';

/** "web" is for the courses shown in review mode. */
export type CohortRequest = { refCode: string; mode: 'mobile' | 'web' };

type Submission = {
  content_id: string;
  course_id: string;
  course_ref_code: string;
  creator_id: string;
  module_id: string;
};

/** Answers in the order of the questions. */
export type QuizResult = {
  answers: { answer: string | string[]; quiz_obj: { correct_answer: string } }[];
  user_quiz_data: { correct_answer_count: number; total_questions: number };
};

export type PublicOffersQuery = {
  offering_id: string;
  offering_type: 'ZoveCourseOffer';
  /** Both with instalments only. */
  include_installment_offers?: 'true';
  installment_id?: string;
};

export type PublicOffer = {
  _id: string;
  code: string;
  type: 'ZoveCourseOffer' | 'InstallmentOffer';
  /** The one instalment that the coupon is for; without it, all. */
  plan_id?: string;
  /** Takes precedence over the flat amount when above 0. */
  discount_percentage?: number;
  discounted_price?: number;
};

export const cohortRows = {
  submitAssign: post<Submission & { submission: { file_name: string; file_url: string; text: '' } }>(
    '/api/course/v2/user_assignment/submission',
    { changes: [] },
  ),
  submitQuiz: post<Submission & { answers: { quiz_id: string; answer: string[] }[] }, Data<QuizResult>>(
    '/api/course/v2/user_quiz/submission',
    { changes: [] },
  ),
  refreshProgress: post<LessonProgressUpdate>('/api/course/refresh-user-lesson-progress', { changes: [] }),
  getCertificateStatus: read<{ userId: string; courseId: string }>('/api/course/certificate-seen'),
};

/** Wrapped by the hand-written functions in `byHand.ts`. */
export const cohortRowsByHand = {
  /** A 403 carries the `LoginLimits`. */
  fetchCohort: read<CohortRequest, CohortRecord>('/api/course/v2/fetch_course/ref'),
  getQuizResult: get<{ contentId: string }, Data<QuizResult>>('/api/course/v2/user_quiz/submission'),
  fetchCertificateDetails: get<void, { linked_share_complete_url?: string }>(
    '/api/course/get-generated-certificate-details/:id',
  ),
  updateBufferNudgeSeen: patch<{ buffer_days_nudge_seen: true }>('/api/installment/:installment/:plan', {
    changes: [],
  }),
  getAllPublicOfferings: get<PublicOffersQuery, Data<PublicOffer[]>>(
    '/api/offer/consumer/get_public_offers_for_offering',
  ),
};
