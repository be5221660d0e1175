/*
 * Supplies starting values for a community's rules and for the rights of its two staff roles, and
 * answers the requests that change the rules or read and save those rights. Each sample function
 * builds new objects on every call, so states filled from separate calls share nothing. The
 * answers work directly on the state they are handed: the rules object is edited in place, while a
 * role's list of rights is swapped whole.
 */
import type { CommunityPermissions, RolePermission, SettingsEdit } from '../../src/api/community/roles';
import type { CommunityAnswers } from '../answer';

export type CommunityRules = SettingsEdit['community_permissions'] & { permissions: CommunityPermissions };

export const sampleRules = (): CommunityRules => ({
  available_feed_type: [
    { name: 'recent', order: 2 },
    { name: 'top', order: 1 },
  ],
  webinar_config: { hide_past_webinar: true, hide_past_webinar_with_no_recording: false },
  show_purchased_events_on_feed: true,
  send_pn_to_creator_on_post: false,
  send_pn_to_moderator_on_post: false,
  hide_feed: false,
  permissions: {
    can_create_post: true,
    can_create_poll: true,
    can_create_qna: true,
    can_create_question: true,
    can_comment: true,
    can_user_dm_creator: true,
    can_user_access_member_list: false,
    can_user_dm_user: true,
    hide_members_count: false,
  },
});

const right = (key: string, label: string, value: boolean): RolePermission => ({ key, label, value });

export const sampleModeratorRights = () => [
  right('all', 'Allow everything', false),
  right('can_edit_community_profile', 'Edit the community profile', true),
  right('can_change_user_permission', 'Change what members may do', true),
  right('can_moderate_guidelines', 'Edit the guidelines', false),
  right('can_moderate_banners', 'Manage feed banners', true),
  right('can_view_reported_post', 'Review reported posts and comments', true),
  right('can_block_unblock_member', 'Block and unblock members', true),
  right('can_message_all_members', 'Send broadcast messages', true),
];

export const sampleAssistantRights = () => [
  right('all', 'Allow everything', false),
  right('can_edit_community_profile', 'Edit the community profile', false),
  right('can_view_member_list', 'See the member list', true),
  right('can_view_reported_post', 'Review reported posts and comments', true),
  right('can_block_unblock_member', 'Block and unblock members', true),
];

export const ruleAnswers: CommunityAnswers = {
  updateCommunityPermissions({ community_permissions, permissions }, { state: { communityRules: rules } }) {
    // The rules object keeps its identity, so code already holding it sees the change. Permissions
    // merge key by key: sending only can_comment leaves the other eight as they were. Other
    // settings are replaced at the top level, so a webinar_config sent with one flag loses the
    // other.
    Object.assign(rules, community_permissions, { permissions: { ...rules.permissions, ...permissions } });
    return {};
  },

  getModeratorRoles: (_body, { state }) => ({ moderator_permissions: state.moderatorRights }),

  saveModeratorRoles({ moderator_permissions }, { state }) {
    // No merging here: a right left out of the request is gone from the next read.
    state.moderatorRights = moderator_permissions;
    return {};
  },

  getAsstModeratorRoles: (_body, { state }) => ({ assistant_moderator_permissions: state.assistantRights }),

  saveAsstModeratorRoles({ assistant_moderator_permissions }, { state }) {
    state.assistantRights = assistant_moderator_permissions;
    return {};
  },
};
