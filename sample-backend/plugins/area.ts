import type { Area } from '../area';
import { partnerPages } from './partnerPages';

export type PluginsSlice = object;

export const pluginsArea = {
  seed: () => ({}),
  accountAnswers: [],
  communityAnswers: [],
  pages: { ...partnerPages },
  states: {},
} satisfies Area<PluginsSlice>;
