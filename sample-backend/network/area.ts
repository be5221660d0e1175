import type { Area } from '../area';
import { landingAnswers } from './communities';
import { groupAnswers } from './groups';
import { PACKAGE_PAGE, packageCheckout } from './membership';
import { addNetworkProfiles, peopleAnswers } from './people';

export type NetworkSlice = {
  /** The ids of the members who bought the community's package on its checkout page. */
  packageBuyers: string[];
  /** The ids of the members who paid on any checkout page. */
  payers: string[];
};

export const networkArea = {
  seed: () => ({ packageBuyers: [], payers: [] }),
  afterSeed: addNetworkProfiles,
  accountAnswers: [],
  communityAnswers: [groupAnswers, peopleAnswers, landingAnswers],
  pages: { [PACKAGE_PAGE]: packageCheckout },
  states: {},
} satisfies Area<NetworkSlice>;
