import type { Area } from '../area';
import { landingAnswers } from './communities';
import { groupAnswers } from './groups';
import { addNetworkProfiles, peopleAnswers } from './people';

export type NetworkSlice = {
  /** What members paid on any checkout page, in rupees. */
  sales: { memberId: string; amount: number; at: number }[];
};

export const networkArea = {
  seed: () => ({ sales: [] }),
  afterSeed: addNetworkProfiles,
  accountAnswers: [],
  communityAnswers: [groupAnswers, peopleAnswers, landingAnswers],
  states: {},
} satisfies Area<NetworkSlice>;
