import type { RolePermission } from '../../src/api/community/roles';
import type { FollowerRoles } from '../../src/api/records';
import type { InSpace } from '../../src/api/row';
import type { Member } from '../account/members';
import type { Call, CommunityAnswers } from '../answer';
import { otherCommunity } from '../network/communities';
import { TAGS } from '../posts/store';
import type { State } from '../state';
import { tabsOf } from './menus';
import { COMMUNITY_IDENTIFIER } from './profile';
import { postingRights } from './spaces';
import { mayWriteTestimonials } from './testimonials';

const settingsOf = (rights: RolePermission[]) => Object.fromEntries(rights.map(({ key, value }) => [key, value]));

/** What the creator allows ordinary members, in a feed if there are any. */
function memberRights(state: State, spaceId?: string) {
  const { permissions } = state.communityRules;
  const posting = state.spaces.length
    ? postingRights(state, spaceId)
    : { ...permissions, can_comment_on_post: permissions.can_comment };
  return { ...permissions, ...posting, can_users_post: posting.can_create_post };
}

export function rolesOf(state: State, { role }: Member, spaceId?: string): FollowerRoles {
  const leads = role !== 'USER';
  const owns = role === 'ADMIN';
  return {
    name: role === 'MODERATOR' ? 'COMMUNITY_MODERATOR' : role,
    can_users_post: true,
    can_create_post: true,
    can_create_poll: true,
    can_create_qna: true,
    can_create_question: true,
    can_create_locked_message: owns,
    can_comment_on_post: true,
    can_reshare_post: true,
    can_edit_community_profile: owns || role === 'MODERATOR',
    can_moderate_banners: leads,
    can_create_external_offerings: leads,
    can_create_news: leads,
    can_create_career: leads,
    can_create_events: leads,
    can_moderate_guidelines: owns,
    can_change_user_permission: owns || role === 'MODERATOR',
    can_view_full_profile: leads,
    can_view_member_list: leads,
    can_user_access_member_list: false,
    can_user_dm_creator: true,
    can_user_dm_user: true,
    can_message_all_members: leads,
    can_view_reported_post: leads,
    can_block_unblock_member: leads,
    ...(role === 'USER' && memberRights(state, spaceId)),
    ...(role === 'MODERATOR' && settingsOf(state.moderatorRights)),
    ...(role === 'ASSISTANT_MODERATOR' && settingsOf(state.assistantRights)),
  };
}

function tagsOf({ communityProfile }: State) {
  const tags = [...Object.values(TAGS), ...communityProfile.addedTags];
  return [...new Map(tags.map((tag) => [tag.value, tag])).values()];
}

const record = ({ space_id }: Partial<InSpace>, { state, member }: Call) => ({
  data: {
    name: state.community.name,
    community_pic: state.communityProfile.community_pic,
    community_url_identifier: COMMUNITY_IDENTIFIER,
    created_by: state.community.createdBy,
    share_url: 'https://community.example/join',
    domain: 'community.example',
    device_limit_enabled: true,
    ...state.deviceLimits,
    app_icons: {},
    meta_data: { guidelines: state.communityProfile.guidelines },
    tags: tagsOf(state),
    follower_roles: {
      ...rolesOf(state, member(), space_id),
      can_modify_testimonial: mayWriteTestimonials(member()),
      ...state.rights,
    },
  },
});

export const communityAnswers: CommunityAnswers = {
  fetchAllSpaces: (_body, { state: { spaces, pinnedSpaces }, member }) => ({
    data: {
      all_spaces: spaces,
      pinned_space: spaces.find(({ space_id }) => space_id === pinnedSpaces[member().id]),
      show_spaces_to_user: true,
    },
  }),

  fetchBottomTabs: ({ space_id }, { state, member }) => ({ data: tabsOf(state, member(), space_id) }),

  updatePinnedSpace({ space_id }, { state, member }) {
    state.pinnedSpaces[member().id] = space_id;
    return {};
  },

  getCommunityDetailsRolesV2: record,
  getUserDetails: (body, call) => ({ data: otherCommunity(body.community_id, call) ?? record(body, call).data }),
};
