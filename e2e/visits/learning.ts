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
} satisfies Visits<LearningRoutes>;
