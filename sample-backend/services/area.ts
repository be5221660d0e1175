import type { Area } from '../area';

export type ServicesSlice = object;

export const servicesArea = {
  seed: () => ({}),
  accountAnswers: [],
  communityAnswers: [],
  states: {},
} satisfies Area<ServicesSlice>;
