import type { LearningRoutes } from '../../src/navigation/params/learning';
import type { Visits } from './visit';

const lesson = (moduleId: string, number: number) => ({
  refCode: 'stock-picking',
  moduleId,
  lessonId: `${moduleId}-${number}`,
});

export const learningVisits = {
  VideoPlayerScreen: [
    {
      params: (_, origin) => ({ videos: [{ videoUrl: `${origin}/media/video.mp4`, title: 'Reading a price chart' }] }),
      shows: 'Reading a price chart',
    },
    {
      params: (_, origin) => ({
        videos: [
          { videoUrl: `${origin}/media/video.mp4`, play_on_web_player: true, web_player_note: 'Best with headphones' },
        ],
      }),
      shows: 'Best with headphones',
    },
    { shows: 'There is nothing to play' },
  ],
  CoursePreview: [
    { params: { _id: 'course-first-portfolio' }, shows: 'STOP SELLING' },
    { as: 'reader', params: { refCode: 'first-portfolio' }, shows: 'BUY NOW' },
    { as: 'reader', params: { refCode: 'options' }, shows: 'Option Calculator' },
    { as: 'reader', params: { refCode: 'balance-sheet' }, shows: 'You earned the Asset Spotter Badge' },
  ],
  LessonsJourney: { as: 'reader', params: { refCode: 'balance-sheet', index: 1 }, shows: 'Long-term debt' },
  CourseJourney: { as: 'reader', params: { refCode: 'balance-sheet', index: 0 }, shows: 'Stock and bills' },
  AddNewCourse: { shows: 'Upload your course cover image/trailer' },
  EditCourse: { params: { _id: 'course-abroad' }, shows: 'The right accounts' },
  Cohort: [
    { params: { refCode: 'stock-picking' }, shows: 'Total Earnings' },
    { as: 'reader', params: { refCode: 'retire-early' }, shows: 'Best coupon for you' },
    { as: 'reader', params: { refCode: 'stock-picking' }, shows: 'Time Left: 2d:' },
    { as: 'assistant', params: { refCode: 'stock-picking' }, shows: 'Pay Next Instalment' },
    {
      as: 'reader',
      via: { route: 'Cohort', params: { refCode: 'tax-season' }, press: ['Pay Now'] },
      shows: 'USE "LAST25"',
    },
  ],
  AllCoupons: { as: 'silent', params: { refCode: 'stock-picking' }, shows: 'Other Coupons' },
  Lessons: [
    { as: 'reader', params: lesson('picking-ideas', 1), shows: 'The weekly rhythm' },
    { as: 'reader', params: lesson('picking-ideas', 2), shows: 'Ten became three' },
    {
      as: 'reader',
      params: lesson('picking-ideas', 3),
      shows: 'A walk through the supermarket',
      showsInBrowser: '0:00 /',
    },
    { as: 'paying', params: lesson('picking-ideas', 4), shows: '2/3' },
    { as: 'paying', params: lesson('picking-reading', 1), shows: 'Resources Attached' },
    { as: 'paying', params: lesson('picking-reading', 2), shows: 'Submission sent for review' },
  ],
  LessonRedirection: {
    params: { course_ref_code: 'stock-picking', module_id: 'picking-value', content_obj_id: 'picking-value-3' },
    shows: 'Start live class',
  },
} satisfies Visits<LearningRoutes>;
