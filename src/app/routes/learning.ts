import { lazy } from 'react';

import type { LearningRoutes } from '@/navigation/params/learning';

import type { Rows } from '../RouteStack';

const Journey = lazy(() => import('@/screens/learning/course/journey/Journey'));

export const learningRoutes = {
  VideoPlayerScreen: { screen: lazy(() => import('@/screens/learning/player/VideoPlayerScreen')) },

  CoursePreview: { screen: lazy(() => import('@/screens/learning/course/CoursePreview')) },
  CourseJourney: { screen: Journey },
  LessonsJourney: { screen: Journey },

  AddNewCourse: { screen: lazy(() => import('@/screens/learning/courseForm/AddNewCourse')) },
  EditCourse: { screen: lazy(() => import('@/screens/learning/courseForm/EditCourse')) },

  Cohort: { screen: lazy(() => import('@/screens/learning/cohort/Cohort')), getId: ({ params }) => params?.refCode },
  Lessons: { screen: lazy(() => import('@/screens/learning/lessons/Lessons')) },
  LessonRedirection: { screen: lazy(() => import('@/screens/learning/lessons/LessonRedirection')) },
  AllCoupons: { screen: lazy(() => import('@/screens/learning/payment/AllCoupons')) },
} satisfies Rows<LearningRoutes>;
