import type { LearningRoutes } from '../../src/navigation/params/learning';
import type { Visits } from './visit';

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
} satisfies Visits<LearningRoutes>;
