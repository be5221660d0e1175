import type { Area } from '../area';
import { certificateAnswers } from './certificates';
import { forumAnswers, type ForumEntry, sampleForum } from './cohortForum';
import { type KeptCohort, listCohortCoupons, type WorkByMember } from './cohortRecords';
import { cohortAnswers, cohortCheckout } from './cohorts';
import { sampleCohorts, seedCohortWork } from './cohortSeed';
import type { KeptCourse } from './courseRecords';
import { courseAnswers, courseCheckout } from './courses';
import { sampleCourses, seedCourseProgress } from './courseSeed';
import { progressAnswers, type ProgressByMember } from './progress';

export type LearningSlice = {
  courses: KeptCourse[];
  cohorts: KeptCohort[];
  cohortWork: WorkByMember;
  /** Oldest first. */
  lessonForum: ForumEntry[];
  lessonProgress: ProgressByMember;
  /** Credential ids. */
  seenCertificates: string[];
};

export const learningArea = {
  seed: () => ({
    courses: sampleCourses(),
    cohorts: sampleCohorts(),
    cohortWork: {},
    lessonForum: sampleForum(),
    lessonProgress: {},
    seenCertificates: [],
  }),
  afterSeed(state) {
    seedCourseProgress(state);
    seedCohortWork(state);
    listCohortCoupons(state);
  },
  accountAnswers: [courseAnswers],
  communityAnswers: [progressAnswers, certificateAnswers, cohortAnswers, forumAnswers],
  pages: {
    '/playback-alerts': () => new Response('ok'),
    '/checkout/courses/:code': courseCheckout,
    '/checkout/cohort/:code': cohortCheckout,
  },
  states: {
    /** Within the community's device limit, but above that of a course with its own. */
    courseDeviceLimit(state) {
      state.logins = { active: 3, limit: 3 };
    },
  },
} satisfies Area<LearningSlice>;
