import { lazy } from 'react';

import type { LearningRoutes } from '@/navigation/params/learning';

import { comingSoon } from '../comingSoon';
import type { Rows } from '../RouteStack';

const Journey = lazy(() => import('@/screens/learning/course/journey/Journey'));

export const learningRoutes = {
  VideoPlayerScreen: { screen: lazy(() => import('@/screens/learning/player/VideoPlayerScreen')) },

  CoursePreview: { screen: lazy(() => import('@/screens/learning/course/CoursePreview')) },
  CourseJourney: { screen: Journey },
  LessonsJourney: { screen: Journey },

  AddNewCourse: { screen: lazy(() => import('@/screens/learning/courseForm/AddNewCourse')) },
  EditCourse: { screen: lazy(() => import('@/screens/learning/courseForm/EditCourse')) },

  Cohort: { screen: comingSoon('Cohort course') },
  Lessons: { screen: comingSoon('Lesson') },
  LessonRedirection: { screen: comingSoon('Lesson') },
  AllCoupons: { screen: comingSoon('Coupons') },
} satisfies Rows<LearningRoutes>;
