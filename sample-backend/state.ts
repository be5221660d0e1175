import { randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import type { Bio, ProfileIntro } from '../src/api/account/profile';
import type { CommMetadata } from '../src/api/account/settings';
import type { CommunityListEntry } from '../src/api/community/communities';
import type { NotificationItem } from '../src/api/community/notifications';
import type { MemberProfile, ProfilePurchaseItem, PurchaseKind } from '../src/api/community/profile';
import type { Space } from '../src/api/community/spaces';
import type { ActivityUser, BottomTab, FollowerRoles } from '../src/api/records';
import { BLOCKED, PAID, SILENT } from './chat/people';
import { noChatState, withLongChat, withoutChats, withSampleChats } from './chat/seed';
import type { ChatState } from './chat/store';
import { type RecordChanges, sampleRecordChanges } from './chatOfferings/records';
import { manyPosts, sampleFeed } from './feed/seed';
import { sampleNotifications } from './community/notifications';
import { bareProfile, sampleProfile, samplePurchases } from './account/people';
import { samplePosts } from './posts/seed';
import type { StoredPost } from './posts/store';

const brand = JSON.parse(readFileSync(join(__dirname, '../brands/sample/brand.json'), 'utf8')).defaults;

export type Role = 'ADMIN' | 'MODERATOR' | 'ASSISTANT_MODERATOR' | 'USER';

/** What others see of a member beside name and picture. */
export type Profile = Omit<MemberProfile, 'first_name' | 'last_name' | 'profile_pic_url'>;

export type Member = {
  id: string;
  phone: string;
  email: string;
  firstName: string;
  lastName: string;
  picture: string;
  role: Role;
  profile: Profile;
  privacy: { p_global_flag?: boolean; p_contact_flag?: boolean };
  intro?: ProfileIntro;
  landingPage: Partial<Bio>;
  userName: string;
  /** What stands beside the name on posts and comments. */
  badges?: Pick<ActivityUser, 'company' | 'is_paid_user' | 'is_verified' | 'label' | 'label_color'>;
};

export type State = {
  community: { id: string; name: string; createdBy: string };
  spaces: Space[];
  members: Member[];
  /** The secret of the last code sent, by phone number or e-mail address. */
  codes: Map<string, string>;
  /** Instead of the tabs that the member's role and space give. */
  tabs?: BottomTab[];
  pinnedSpace?: string;
  logins: { active: number; limit: number };
  /** Of a build that serves several. */
  communities: CommunityListEntry[];
  interests: string[];
  purchases: Record<PurchaseKind, ProfilePurchaseItem[]>;
  /** What members have uploaded, by name. */
  uploads: Map<string, File>;
  /** What the community says otherwise than usual. */
  metadata: Partial<CommMetadata>;
  /** The community's own wording. */
  texts: Record<string, string>;
  support: { page: string; userId: string; groupId: string; isMuted: boolean };
  notifications: NotificationItem[];
  chat: ChatState;
  /** What the records of channels and groups say otherwise than usual. */
  chatRecords: RecordChanges;
  /** Newest first. */
  posts: StoredPost[];
  feed: ReturnType<typeof sampleFeed>;
  /** The members whom a moderator has blocked. */
  blocked: string[];
  /** What every role may or may not do otherwise than usual. */
  rights: Omit<FollowerRoles, 'name'>;
  /** Posts name their author's company. */
  showsCompanies: boolean;
};

const member = (id: string, last: string, firstName: string, lastName: string, role: Role): Member => ({
  id,
  phone: `+9155500000${last}`,
  email: firstName && `${firstName.toLowerCase()}@example.com`,
  firstName,
  lastName,
  picture: '',
  role,
  profile: firstName ? sampleProfile(firstName) : bareProfile(),
  privacy: { p_global_flag: true, p_contact_flag: false },
  landingPage: {},
  userName: firstName.toLowerCase(),
});

/** For whoever signs in without being known. */
export const newMember = (contact: Partial<Pick<Member, 'phone' | 'email'>>): Member => ({
  ...member(randomUUID(), '', '', '', 'USER'),
  phone: '',
  ...contact,
});

const community = (id: string, name: string, role_name: string, more = {}): CommunityListEntry => ({
  communityDetails: { id, name, ...more },
  role_name,
});

const space = (space_id: string, name: string, description: string): Space => ({
  space_id,
  name,
  description,
  space_banner_url: '',
  enabled_plugins: [],
});

const beforeChats = (): State => ({
  community: { id: brand.community_id, name: brand.app_name, createdBy: brand.created_by },
  spaces: [
    space('space-markets', 'Markets', 'What moved today, and why'),
    space('space-learning', 'Learning', 'Questions, courses and reading'),
    space('space-crypto', 'Crypto', 'Coins and chains, with a cool head'),
    space('space-property', 'Property', 'Renting, buying, and the sums behind them'),
    space('space-careers', 'Careers', 'Jobs in finance, and how to get them'),
    space('space-coffee', 'Coffee corner', 'Everything else'),
  ],
  members: [
    member(brand.created_by, '01', 'Ishaan', 'Dravenholt', 'ADMIN'),
    member('member-moderator', '02', 'Meera', 'Joshi', 'MODERATOR'),
    member('member-reader', '03', 'Kabir', 'Sethi', 'USER'),
    member('member-new', '04', '', '', 'USER'),
    member('member-assistant', '05', 'Tara', 'Menon', 'ASSISTANT_MODERATOR'),
    {
      ...member('member-asha', '06', 'Asha', 'Rao', 'USER'),
      badges: { is_paid_user: true, label: 'Top voice', label_color: '#1B7F3B', company: 'Rao & Daughters' },
    },
    { ...member('member-rohan', '07', 'Rohan', 'Bhatt', 'USER'), picture: '/media/picture.jpg' },
    member(BLOCKED, '11', 'Vikram', 'Noor', 'USER'),
    member(PAID, '12', 'Leela', 'Kapadia', 'USER'),
    member(SILENT, '13', 'Omar', 'Farouk', 'USER'),
  ],
  codes: new Map(),
  logins: { active: 1, limit: 3 },
  communities: [
    community(brand.community_id, brand.app_name, 'ADMIN', { pic: '/media/picture.jpg' }),
    community('community-pottery', 'Clay & Kiln', 'ADMIN'),
    community('community-running', 'Morning Miles', 'USER', { pic: '/media/picture.jpg' }),
    community('community-chess', 'The Quiet Rook', 'USER'),
    community('community-bread', 'Sourdough Sundays', 'USER', {
      android_redirect_url: 'https://play.google.com/store/apps/details?id=bread.example',
      ios_redirect_url: 'https://apps.apple.com/app/id1',
    }),
  ],
  interests: ['Investing', 'Trading', 'Mutual funds', 'Crypto', 'Real estate', 'Taxes', 'Budgeting', 'Careers'],
  purchases: samplePurchases(),
  uploads: new Map(),
  metadata: {},
  texts: {},
  support: { page: '', userId: 'member-moderator', groupId: 'group-support', isMuted: false },
  notifications: sampleNotifications(),
  chat: noChatState(),
  chatRecords: sampleRecordChanges(),
  posts: samplePosts(),
  feed: sampleFeed(),
  blocked: [],
  rights: {},
  showsCompanies: false,
});

const sample = () => withSampleChats(beforeChats());

const withMetadata = (metadata: Partial<CommMetadata>) => (): State => ({ ...sample(), metadata });

/** Named states that a run or a test begins with. */
export const states = {
  sample,
  noSpaces: (): State => ({ ...sample(), spaces: [] }),
  /** Posts alone: nothing above or between them. */
  plainFeed: (): State => ({ ...sample(), feed: { events: [], banners: [], offerings: [], testimonials: [] } }),
  longFeed: (): State => ({ ...sample(), posts: manyPosts(2000) }),
  blockedReader: (): State => ({ ...sample(), blocked: ['member-reader'] }),
  threeSpaces: (): State => ({
    ...sample(),
    // The first keeps its id, and with it the sample posts.
    spaces: [space('space-markets', 'General', ''), space('space-news', 'News', ''), space('space-jobs', 'Jobs', '')],
  }),
  loginLimit: (): State => ({ ...sample(), logins: { active: 3, limit: 2 } }),
  oneCommunity: (): State => {
    const state = sample();
    return { ...state, communities: state.communities.slice(0, 1) };
  },
  noChats: () => withoutChats(sample()),
  longChat: () => withLongChat(sample()),
  noCommunity: (): State => ({ ...sample(), communities: [] }),
  gone: withMetadata({ comm_not_available: true, do_update: true }),
  update: withMetadata({ do_update: true }),
  nudge: withMetadata({ optional_update: true }),
  onboarding: withMetadata({
    kyc_details: { is_required: true, data: {}, is_verified: false, interest_required: true },
  }),
  sidePanel: withMetadata({
    side_panel: [
      { name: 'Invite a friend', key: 'referAndEarn', redirect: '', icon: '/media/picture.jpg' },
      { name: 'Help', key: 'helpCentre', redirect: '', icon: '/media/picture.jpg' },
      { name: 'divider', key: '', redirect: '', icon: '' },
      { name: 'Guidelines', key: 'guidelines', redirect: 'CommunityGuidelines', icon: '/media/picture.jpg' },
      { name: 'Members only', key: 'club', redirect: 'KYC', icon: '/media/picture.jpg', premium_user: true },
    ],
  }),
};

export type StateName = keyof typeof states;
