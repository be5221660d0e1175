import type { CommMetadata } from '../../src/api/account/settings';
import type { CommunityListEntry } from '../../src/api/community/communities';
import type { Area } from '../area';
import { brand } from '../brand';
import { cover, LOGO } from '../pictures';
import { accountAnswers, profileAnswers } from './accounts';
import { brokerAnswers } from './brokers';
import { kycAnswers, QUESTIONS } from './kyc';
import { type Member, sampleMembers } from './members';
import { type Purchases, samplePurchases } from './people';
import { placesPage } from './places';
import { appDumpAnswers, settingsAnswers, withMetadata } from './settings';
import { signInAnswers } from './signIn';

export type AccountSlice = {
  members: Member[];
  /** The secret of the last code sent, by phone number or e-mail address. */
  codes: Map<string, string>;
  logins: { active: number; limit: number };
  /** The member's communities, in a build that serves several. */
  communities: CommunityListEntry[];
  interests: string[];
  purchases: Purchases;
  /** The ids of the members who have answered the onboarding questions. */
  onboarded: string[];
  /** Overrides for the start-up metadata. */
  metadata: Partial<CommMetadata>;
  /** The community's own wording. */
  texts: Record<string, string>;
  /** A backend flag that the app must ignore. */
  showsExploreScreen?: boolean;
};

const community = (id: string, name: string, role_name: string, more = {}): CommunityListEntry => ({
  communityDetails: { id, name, ...more },
  role_name,
});

export const accountArea = {
  seed: () => ({
    members: sampleMembers(),
    codes: new Map(),
    logins: { active: 1, limit: 3 },
    communities: [
      community(brand.community_id, brand.app_name, 'ADMIN', { pic: LOGO }),
      community('community-pottery', 'Clay & Kiln', 'ADMIN'),
      community('community-running', 'Morning Miles', 'USER', { pic: cover('trail') }),
      community('community-chess', 'The Quiet Rook', 'USER'),
      community('community-bread', 'Sourdough Sundays', 'USER', {
        android_redirect_url: 'https://play.google.com/store/apps/details?id=bread.example',
        ios_redirect_url: 'https://apps.apple.com/app/id1',
      }),
    ],
    interests: ['Investing', 'Trading', 'Mutual funds', 'Crypto', 'Real estate', 'Taxes', 'Budgeting', 'Careers'],
    purchases: samplePurchases(),
    onboarded: [],
    metadata: {},
    texts: {},
  }),
  accountAnswers: [signInAnswers, settingsAnswers, accountAnswers, brokerAnswers],
  communityAnswers: [appDumpAnswers, profileAnswers, kycAnswers],
  needNoAnswer: ['createSession', 'deleteSession', 'logoutUser', 'updateFirebaseToken'],
  pages: { '/places': placesPage },
  states: {
    loginLimit(state) {
      state.logins = { active: 3, limit: 2 };
    },
    oneCommunity(state) {
      state.communities = state.communities.slice(0, 1);
    },
    noCommunity(state) {
      state.communities = [];
    },
    explore(state) {
      state.showsExploreScreen = true;
    },
    gone: withMetadata({ comm_not_available: true, do_update: true }),
    update: withMetadata({ do_update: true }),
    nudge: withMetadata({ optional_update: true }),
    onboarding(state) {
      withMetadata({
        kyc_details: { is_required: true, data: QUESTIONS, is_verified: false, interest_required: true },
      })(state);
      for (const { profile } of state.members) profile.interests = [];
    },
  },
} satisfies Area<AccountSlice>;
