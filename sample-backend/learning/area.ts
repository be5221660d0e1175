import type { Area } from '../area';
import { certificateAnswers } from './certificates';
import type { KeptCourse } from './courseRecords';
import { courseAnswers, courseCheckout } from './courses';
import { sampleCourses, seedCourseProgress } from './courseSeed';
import { progressAnswers, type ProgressByMember } from './progress';

export type LearningSlice = {
  courses: KeptCourse[];
  lessonProgress: ProgressByMember;
  /** Credential ids. */
  seenCertificates: string[];
};

export const learningArea = {
  seed: () => ({ courses: sampleCourses(), lessonProgress: {}, seenCertificates: [] }),
  afterSeed: seedCourseProgress,
  accountAnswers: [courseAnswers],
  communityAnswers: [progressAnswers, certificateAnswers],
  pages: { '/playback-alerts': () => new Response('ok'), '/checkout/courses/:code': courseCheckout },
  states: {
    /** Within the community's device limit, but above that of a course with its own. */
    courseDeviceLimit(state) {
      state.logins = { active: 3, limit: 3 };
    },
  },
} satisfies Area<LearningSlice>;
