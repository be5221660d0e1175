import type { BottomTab, FollowerRoles } from '../../src/api/records';
import type { Role } from '../account/members';
import type { Call, CommunityAnswers } from '../answer';
import { LOGO, portrait, shortcut } from '../pictures';
import { TAGS } from '../posts/store';
import type { State } from '../state';

const tab = (value: string, label: string, more: Partial<BottomTab> = {}): BottomTab => ({ value, label, ...more });

/** Only the owner gets the creator's tabs. */
export function tabsOf({ tabs }: State, role: Role, spaceId?: string): BottomTab[] {
  if (tabs) return tabs;
  return [
    tab('feed', 'Feed'),
    tab('messages', 'Chats'),
    ...(role === 'ADMIN' ? [tab('products', 'Products'), tab('dashboard', 'Dashboard')] : [tab('offerings', 'Store')]),
    ...(spaceId === 'space-learning' ? [tab('purchases', 'My courses')] : []),
    tab('events', 'Events', { plugin: true, image_url: shortcut('events') }),
    tab('news', 'News', { plugin: true, image_url: shortcut('news') }),
    tab('testimonials', 'Testimonials', { plugin: true }),
    tab('profile', 'Profile'),
  ];
}

function rolesOf(role: Role): FollowerRoles {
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
    can_edit_community_profile: owns,
    can_moderate_banners: leads,
    can_create_external_offerings: leads,
    can_create_news: leads,
    can_create_career: leads,
    can_create_events: leads,
    can_modify_testimonial: leads,
    can_change_user_permission: owns,
    can_view_full_profile: leads,
    can_view_member_list: leads,
    can_user_access_member_list: false,
    can_message_all_members: leads,
    can_view_reported_post: leads,
    can_block_unblock_member: leads,
  };
}

const record = (_body: unknown, { state, member }: Call) => ({
  data: {
    name: state.community.name,
    community_pic: LOGO,
    created_by: state.community.createdBy,
    share_url: 'https://community.example/join',
    device_limit_enabled: true,
    app_icons: {},
    meta_data: { guidelines: 'Be kind, and say where you know it from.' },
    tags: Object.values(TAGS),
    follower_roles: { ...rolesOf(member().role), ...state.rights },
  },
});

export const communityAnswers: CommunityAnswers = {
  fetchAllSpaces: (_body, { state: { spaces, pinnedSpace } }) => ({
    data: {
      all_spaces: spaces,
      pinned_space: spaces.find(({ space_id }) => space_id === pinnedSpace),
      show_spaces_to_user: true,
    },
  }),

  fetchBottomTabs: ({ space_id }, { state, member }) => ({ data: tabsOf(state, member().role, space_id) }),

  updatePinnedSpace({ space_id }, { state }) {
    state.pinnedSpace = space_id;
    return {};
  },

  getCommunityDetailsRolesV2: record,
  getUserDetails: record,

  getCommunityDetails: (_body, { state: { community, support, showsCompanies } }) => ({
    data: {
      name: community.name,
      community_pic: LOGO,
      config: { show_support_settings: true, chat_support_redirect_url: support.page },
      creator_profile: { first_name: 'Ishaan', last_name: 'Dravenholt', profile_pic_url: portrait('ishaan') },
      settings: {},
      domain: 'community.example',
      webinar_config: { hide_past_webinar: true, hide_past_webinar_with_no_recording: false },
      meta_data: { is_company_needed_explicitly: showsCompanies, profile_label_colors: ['#1B7F3B', '#2457B8'] },
    },
  }),
};
