import type { Area } from '../area';
import { packageAnswers } from './products';

export type CatalogSlice = object;

export const catalogArea = {
  seed: () => ({}),
  accountAnswers: [],
  communityAnswers: [packageAnswers],
  states: {},
} satisfies Area<CatalogSlice>;
