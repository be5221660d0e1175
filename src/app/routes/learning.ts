import { lazy } from 'react';

import type { LearningRoutes } from '@/navigation/params/learning';

import { comingSoon } from '../comingSoon';
import type { Rows } from '../RouteStack';

export const learningRoutes = {
  VideoPlayerScreen: { screen: lazy(() => import('@/screens/learning/player/VideoPlayerScreen')) },

  CoursePreview: { screen: comingSoon('Course') },
  CourseJourney: { screen: comingSoon('Course lessons') },
  LessonsJourney: { screen: comingSoon('Lessons') },

  AddNewCourse: { screen: comingSoon('New course') },
  EditCourse: { screen: comingSoon('Edit course') },

  Cohort: { screen: comingSoon('Cohort course') },
  Lessons: { screen: comingSoon('Lesson') },
  LessonRedirection: { screen: comingSoon('Lesson') },
  AllCoupons: { screen: comingSoon('Coupons') },
} satisfies Rows<LearningRoutes>;
