import { randomUUID } from 'node:crypto';

import type { Bio, ProfileIntro } from '../../src/api/account/profile';
import type { MemberProfile } from '../../src/api/community/profile';
import type { ActivityUser } from '../../src/api/records';
import { brand } from '../brand';
import { BLOCKED, PAID, SILENT } from '../chat/people';
import { portrait } from '../pictures';
import { faceOf } from './cast';
import { CROWD } from './crowd';
import { bareProfile, castProfile, crowdProfile } from './people';

export type Role = 'ADMIN' | 'MODERATOR' | 'ASSISTANT_MODERATOR' | 'SUPPORT_AGENT' | 'USER';

/** A member's public profile, without name and picture. */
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
  /** Shown next to the name on posts and comments. */
  badges?: Pick<ActivityUser, 'company' | 'is_paid_user' | 'is_verified' | 'label' | 'label_color'>;
};

const member = (id: string, last: string, firstName: string, lastName: string, role: Role): Member => ({
  id,
  phone: `+9155500000${last}`,
  email: firstName && `${firstName.toLowerCase()}@example.com`,
  firstName,
  lastName,
  picture: '',
  role,
  profile: bareProfile(),
  privacy: { p_global_flag: true, p_contact_flag: false },
  landingPage: {},
  userName: firstName.toLowerCase(),
});

/** Created when an unknown phone number or e-mail address signs in. */
export const newMember = (contact: Partial<Pick<Member, 'phone' | 'email'>>): Member => ({
  ...member(randomUUID(), '', '', '', 'USER'),
  phone: '',
  ...contact,
});

const leadingMembers = (): Member[] => [
  member(brand.created_by, '01', 'Ishaan', 'Dravenholt', 'ADMIN'),
  member('member-moderator', '02', 'Meera', 'Joshi', 'MODERATOR'),
  member('member-reader', '03', 'Kabir', 'Sethi', 'USER'),
  member('member-new', '04', '', '', 'USER'),
  member('member-assistant', '05', 'Tara', 'Menon', 'ASSISTANT_MODERATOR'),
  {
    ...member('member-asha', '06', 'Asha', 'Rao', 'USER'),
    badges: { is_paid_user: true, label: 'Top voice', label_color: '#1B7F3B', company: 'Rao & Daughters' },
  },
  member('member-rohan', '07', 'Rohan', 'Bhatt', 'USER'),
  member(BLOCKED, '11', 'Vikram', 'Noor', 'USER'),
  { ...member(PAID, '12', 'Leela', 'Kapadia', 'USER'), badges: { is_paid_user: true } },
  member(SILENT, '13', 'Omar', 'Farouk', 'USER'),
];

const crowdMembers = () =>
  CROWD.map(({ id, phone, firstName, lastName }, index): Member => {
    const userName = `${firstName}${lastName}`.toLowerCase();
    const contact = { phone, userName, email: `${userName}@example.com` };
    return { ...member(id, '', firstName, lastName, 'USER'), ...contact, profile: crowdProfile(index) };
  });

export const sampleMembers = () =>
  [...leadingMembers(), ...crowdMembers()].map((one): Member => {
    const face = faceOf(one.id);
    return face ? { ...one, picture: portrait(face), profile: castProfile(face) } : one;
  });
