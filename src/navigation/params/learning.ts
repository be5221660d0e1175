import type { LinkedOffering } from './links';

type LessonRef = { course_ref_code?: string; module_id?: string; content_obj_id?: string };

export type LearningRoutes = {
  VideoPlayerScreen: undefined;

  CoursePreview: LinkedOffering<'_id'> | undefined;
  CourseJourney: undefined;
  LessonsJourney: undefined;

  AddNewCourse: undefined;
  EditCourse: undefined;

  Cohort: LinkedOffering | undefined;
  Lessons: undefined;
  LessonRedirection: LessonRef | undefined;
  AllCoupons: undefined;
};
