import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import type { CommMetadata } from '../src/api/account/settings';
import type { NotificationItem } from '../src/api/community/members';
import type { Space } from '../src/api/community/spaces';
import type { BottomTab } from '../src/api/records';
import { sampleNotifications } from './notifications';

const brand = JSON.parse(readFileSync(join(__dirname, '../brands/sample/brand.json'), 'utf8')).defaults;

export type Role = 'ADMIN' | 'MODERATOR' | 'USER';

export type Member = {
  id: string;
  phone: string;
  email: string;
  firstName: string;
  lastName: string;
  picture: string;
  role: Role;
};

export type State = {
  community: { id: string; name: string; createdBy: string };
  spaces: Space[];
  members: Member[];
  /** The secret of the last code sent, by phone number. */
  codes: Map<string, string>;
  /** Instead of the tabs that the member's role and space give. */
  tabs?: BottomTab[];
  pinnedSpace?: string;
  logins: { active: number; limit: number };
  /** What the community says otherwise than usual. */
  metadata: Partial<CommMetadata>;
  /** The community's own wording. */
  texts: Record<string, string>;
  support: { page: string; userId: string; groupId: string; isMuted: boolean };
  notifications: NotificationItem[];
};

const member = (id: string, last: string, firstName: string, lastName: string, role: Role): Member => ({
  id,
  phone: `+9155500000${last}`,
  email: firstName && `${firstName.toLowerCase()}@example.com`,
  firstName,
  lastName,
  picture: '',
  role,
});

const space = (space_id: string, name: string, description: string): Space => ({
  space_id,
  name,
  description,
  space_banner_url: '',
  enabled_plugins: [],
});

const sample = (): State => ({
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
  ],
  codes: new Map(),
  logins: { active: 1, limit: 3 },
  metadata: {},
  texts: {},
  support: { page: '', userId: 'member-moderator', groupId: 'group-support', isMuted: false },
  notifications: sampleNotifications(),
});

const withMetadata = (metadata: Partial<CommMetadata>) => (): State => ({ ...sample(), metadata });

/** Named states that a run or a test begins with. */
export const states = {
  sample,
  noSpaces: (): State => ({ ...sample(), spaces: [] }),
  loginLimit: (): State => ({ ...sample(), logins: { active: 3, limit: 2 } }),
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
