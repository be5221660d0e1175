import type { MemberListEntry, MemberMenuItem } from '../../src/api/community/members';
import type { Page } from '../../src/api/row';
import { CROWD } from '../account/crowd';
import type { Member, Role } from '../account/members';
import { type Call, type CommunityAnswers, Refusal } from '../answer';
import { nameOf } from '../network/people';
import { pageOf } from '../paging';
import type { State } from '../state';
import { minutesAgo } from '../time';

function memberOf({ members }: State, id: string) {
  const found = members.find((member) => member.id === id);
  if (!found) throw new Refusal(404, { message: "This member can't be found" });
  return found;
}

/** Blocks 25 of the crowd, makes two support agents and hands out a few badges. */
export function seedModeration(state: State) {
  CROWD.slice(190, 215).forEach(({ id }, index) => {
    state.blocked.push(id);
    state.blockedAt[id] = minutesAgo((25 - index) * 6100);
  });
  const inCrowd = (index: number) => memberOf(state, CROWD[index]!.id);
  for (const index of [144, 171]) inCrowd(index).role = 'SUPPORT_AGENT';
  inCrowd(237).badges = { is_verified: true };
  inCrowd(235).badges = { label: 'Tax helper', label_color: '#2457B8' };
  inCrowd(232).badges = { is_verified: true, label: 'Meet-up host', label_color: '#1B7F3B' };
}

const menuOf = ({ badges }: Member): MemberMenuItem[] => [
  badges?.is_verified ? { name: 'Un-verify user', type: 'un_verify' } : { name: 'Verify user', type: 'verify' },
  badges?.label
    ? { name: 'Remove profile label', type: 'remove_label' }
    : { name: 'Add profile label', type: 'add_label' },
];

const entryOf = (member: Member): MemberListEntry => ({
  user_id: member.id,
  profile_obj: nameOf(member),
  role_name: member.role,
  createdAt: member.profile.joined_community_at ?? '',
  work: member.profile.designation,
  is_verified: member.badges?.is_verified,
  profile_label: member.badges?.label,
  profile_label_color: member.badges?.label_color,
  three_dots: menuOf(member),
});

const unblocked = ({ members, blocked }: State) => members.filter(({ id }) => !blocked.includes(id));

const sorted = (state: State, order: number) =>
  unblocked(state)
    .map(entryOf)
    .sort((a, b) => order * a.createdAt.localeCompare(b.createdAt));

const hasNext = (all: unknown[], { offset, limit }: Page) => all.length > offset + limit;

const giving =
  (role: Role) =>
  ({ user_id }: { user_id: string }, { state }: Call) => {
    memberOf(state, user_id).role = role;
    return { message: 'The role was changed' };
  };

function setBadges(state: State, id: string, changes: Member['badges']) {
  const member = memberOf(state, id);
  member.badges = { ...member.badges, ...changes };
  return { message: 'The profile was changed' };
}

export const memberAnswers: CommunityAnswers = {
  getCommunityMembers({ sort_order, ...page }, { state }) {
    const entries = sorted(state, sort_order);
    const withRole = (role: Role) => ({ list: entries.filter(({ role_name }) => role_name === role) });
    return {
      users: { list: pageOf(entries, page) },
      moderators: withRole('MODERATOR'),
      assistant_moderators: withRole('ASSISTANT_MODERATOR'),
      support_agents: withRole('SUPPORT_AGENT'),
    };
  },

  getCommunityMembersForUsers({ sort_order, ...page }, { state }) {
    const entries = sorted(state, sort_order);
    return { list: pageOf(entries, page), total: entries.length };
  },

  searchCommunityMembers({ query, ...page }, { state }) {
    const text = query.toLowerCase();
    const found = unblocked(state).filter(({ firstName, lastName, phone }) =>
      `${firstName} ${lastName} ${phone}`.toLowerCase().includes(text),
    );
    return { data: { results: pageOf(found, page).map(entryOf), has_next: hasNext(found, page) } };
  },

  blockedMembers(page, { state }) {
    const all = [...state.blocked].reverse().map((user_id) => {
      const member = memberOf(state, user_id);
      return {
        user_id,
        profile_obj: nameOf(member),
        blocked_time: state.blockedAt[user_id] ?? minutesAgo(0),
        space_ids: state.spaces
          .filter((_space, index) => !index || (member.userName.length + index) % 3 === 0)
          .map(({ space_id }) => space_id),
      };
    });
    return { data: { response: pageOf(all, page), total_count: all.length, has_next: hasNext(all, page) } };
  },

  addModerator: giving('MODERATOR'),
  removeModerator: giving('USER'),
  addAsstModeratorV2: giving('ASSISTANT_MODERATOR'),
  removeAsstModeratorV2: giving('USER'),
  addSupportAgent: giving('SUPPORT_AGENT'),
  removeSupportAgent: giving('USER'),
  editVerification: ({ user_id, verify }, { state }) => setBadges(state, user_id, { is_verified: verify }),
  editLabel: ({ user_id, label, label_color }, { state }) => setBadges(state, user_id, { label, label_color }),

  saveDeviceLimit(limits, { state }) {
    state.deviceLimits = limits;
    return {};
  },
};
