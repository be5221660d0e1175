import type { Area } from '../area';

export type LearningSlice = object;

export const learningArea = {
  seed: () => ({}),
  accountAnswers: [],
  communityAnswers: [],
  states: {},
} satisfies Area<LearningSlice>;
