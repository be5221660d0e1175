import type { Area } from '../area';

export type NetworkSlice = object;

export const networkArea = {
  seed: () => ({}),
  accountAnswers: [],
  communityAnswers: [],
  states: {},
} satisfies Area<NetworkSlice>;
