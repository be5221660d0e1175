import type { Area } from '../area';

export type CatalogSlice = object;

export const catalogArea = {
  seed: () => ({}),
  accountAnswers: [],
  communityAnswers: [],
  states: {},
} satisfies Area<CatalogSlice>;
