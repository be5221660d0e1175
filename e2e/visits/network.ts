import type { NetworkRoutes, NetworkTabs } from '../../src/navigation/params/network';
import type { Visits } from './visit';

export const networkVisits = {
  Network: { shows: 'Walk and talk' },
  PeopleSearch: { as: 'reader', shows: 'Siddharth Bose' },
  PeopleProfile: [
    { as: 'reader', shows: 'To view your latest badges' },
    { as: 'reader', params: { userID: 'member-moderator' }, shows: 'Chartered accountant' },
  ],
} satisfies Visits<NetworkRoutes>;

export const networkTabVisits = {
  Network: { as: 'reader', shows: 'Crypto, calmly' },
} satisfies Visits<NetworkTabs>;
