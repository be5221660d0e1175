import type { Area } from '../area';
import { landingAnswers } from './communities';
import { groupAnswers } from './groups';
import { PACKAGE_PAGE, packageCheckout } from './membership';
import { addNetworkProfiles, peopleAnswers } from './people';

export type NetworkSlice = {
  /** The ids of the members who bought the community's package on its checkout page. */
  packageBuyers: string[];
  /** What members paid on any checkout page, in rupees. */
  sales: { memberId: string; amount: number; at: number }[];
};

export const networkArea = {
  seed: () => ({ packageBuyers: [], sales: [] }),
  afterSeed: addNetworkProfiles,
  accountAnswers: [],
  communityAnswers: [groupAnswers, peopleAnswers, landingAnswers],
  pages: { [PACKAGE_PAGE]: packageCheckout },
  states: {},
} satisfies Area<NetworkSlice>;
