import type { Area } from '../area';
import { progressAnswers, type ProgressByMember } from './progress';

export type LearningSlice = { lessonProgress: ProgressByMember };

export const learningArea = {
  seed: () => ({ lessonProgress: {} }),
  accountAnswers: [],
  communityAnswers: [progressAnswers],
  pages: { '/playback-alerts': () => new Response('ok') },
  states: {},
} satisfies Area<LearningSlice>;
