import type { RolePermission } from '../../src/api/community/roles';
import type { Space, SpacePermissions } from '../../src/api/community/spaces';
import type { BottomTab, FollowerRoles } from '../../src/api/records';
import type { Area } from '../area';
import { brand } from '../brand';
import { cover, type Subject } from '../pictures';
import { bannerAnswers } from './banners';
import { broadcastAnswers } from './broadcasts';
import { communityAnswers } from './community';
import { emptyCommunity } from './emptyCommunity';
import { leaderboardAnswers, sampleLeaderboard, type StoredLeaderboard } from './leaderboard';
import { memberAnswers, seedModeration } from './members';
import {
  addManyNotifications,
  notificationAnswers,
  sampleNotifications,
  type StoredNotification,
} from './notifications';
import { pictureAnswers, profileAnswers, sampleProfile, type StartedCommunity, type StoredProfile } from './profile';
import {
  type CommunityRules,
  ruleAnswers,
  sampleAssistantRights,
  sampleModeratorRights,
  sampleRules,
} from './settings';
import { defaultPlugins, spaceAnswers } from './spaces';
import { testimonialAnswers } from './testimonials';

export type CommunitySlice = {
  community: { id: string; name: string; createdBy: string };
  communityProfile: StoredProfile;
  communityRules: CommunityRules;
  moderatorRights: RolePermission[];
  assistantRights: RolePermission[];
  startedCommunities: StartedCommunity[];
  spaces: Space[];
  /** By space id. A space without an entry allows everything. */
  spaceRights: Record<string, SpacePermissions>;
  /** Replaces the tabs that follow from the member's role and space. */
  tabs?: BottomTab[];
  /** The id of the space that each member last switched to, by member id. */
  pinnedSpaces: Record<string, string>;
  notifications: StoredNotification[];
  /** The ids of the members whom a moderator has blocked. */
  blocked: string[];
  /** By member id. */
  blockedAt: Record<string, string>;
  deviceLimits: { device_limit: number | null; course_device_limit: number | null };
  leaderboard: StoredLeaderboard;
  /** Overrides the permissions of every role. */
  rights: Omit<FollowerRoles, 'name'>;
  /** Whether posts show their author's company. */
  showsCompanies: boolean;
};

const space = (space_id: string, name: string, description: string, subject?: Subject): Space => ({
  space_id,
  name,
  description,
  space_banner_url: subject ? cover(subject) : '',
  enabled_plugins: defaultPlugins().map((plugin) => ({ ...plugin, enabled: true })),
});

export const communityArea = {
  seed: () => ({
    community: { id: brand.community_id, name: brand.app_name, createdBy: brand.created_by },
    communityProfile: sampleProfile(),
    communityRules: sampleRules(),
    moderatorRights: sampleModeratorRights(),
    assistantRights: sampleAssistantRights(),
    startedCommunities: [],
    spaceRights: {},
    pinnedSpaces: {},
    spaces: [
      space('space-markets', 'Markets', 'What moved today, and why', 'markets'),
      space('space-learning', 'Learning', 'Questions, courses and reading', 'reading'),
      space('space-crypto', 'Crypto', 'Coins and chains, with a cool head', 'crypto'),
      space('space-property', 'Property', 'Renting, buying, and the sums behind them', 'property'),
      space('space-careers', 'Careers', 'Jobs in finance, and how to get them', 'careers'),
      space('space-coffee', 'Coffee corner', 'Everything else', 'coffee'),
    ],
    notifications: [],
    blocked: [],
    blockedAt: {},
    deviceLimits: { device_limit: 3, course_device_limit: 2 },
    leaderboard: sampleLeaderboard(),
    rights: {},
    showsCompanies: false,
  }),
  afterSeed(state) {
    state.notifications = sampleNotifications(state);
    seedModeration(state);
  },
  accountAnswers: [pictureAnswers],
  communityAnswers: [
    communityAnswers,
    profileAnswers,
    ruleAnswers,
    spaceAnswers,
    notificationAnswers,
    bannerAnswers,
    broadcastAnswers,
    leaderboardAnswers,
    memberAnswers,
    testimonialAnswers,
  ],
  needNoAnswer: ['sendNotificationAcknowledgement'],
  states: {
    noSpaces(state) {
      state.spaces = [];
    },
    newCommunity: emptyCommunity,
    threeSpaces(state) {
      // The first keeps its id, and with it the sample posts.
      state.spaces = [
        space('space-markets', 'General', ''),
        space('space-news', 'News', ''),
        space('space-jobs', 'Jobs', ''),
      ];
    },
    /** Every tab that a community can switch on, for any role. */
    everyTab(state) {
      const keys =
        'feed devadave messages network moneyZovizodi products offerings purchases dashboard premium ziredaTools external';
      state.tabs = keys.split(' ').map((value) => ({ value, label: value }));
      state.metadata = { is_educator: true };
    },
    manyNotifications: addManyNotifications,
    xpLeaderboard(state) {
      state.leaderboard.is_xp_enabled = true;
    },
    blockedReader(state) {
      state.blocked = ['member-reader'];
    },
  },
} satisfies Area<CommunitySlice>;
