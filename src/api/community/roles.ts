import type { FeedType } from '../records';
import { type Empty, type InSpace, post, read } from '../row';
import type { WebinarConfig } from './communities';
import type { MemberMenuItem } from './members';

/** A moderator or assistant moderator permission; the first in a list toggles all. */
export type RolePermission = { key: string; label: string; value: boolean };

/** What the community allows its members. Unknown keys are sent back unchanged. */
export type CommunityPermissions = Partial<
  Record<
    | 'can_create_post'
    | 'can_create_poll'
    | 'can_create_qna'
    | 'can_create_question'
    | 'can_comment'
    | 'can_user_dm_creator'
    | 'can_user_access_member_list'
    | 'can_user_dm_user'
    | 'available_feed_type'
    | 'recent_first'
    | 'hide_past_webinar'
    | 'hide_past_webinar_with_no_recording'
    | 'send_pn_to_creator_on_post'
    | 'send_pn_to_moderator_on_post'
    | 'hide_members_count'
    | 'hide_feed'
    | 'show_purchased_events_on_feed',
    boolean
  >
>;

export type SettingsEdit = {
  community_permissions: {
    /** The section with the highest `order` shows first; empty without sections. */
    available_feed_type: FeedType[];
    /** Only when events and webinars aren't merged. */
    webinar_config?: WebinarConfig;
    show_purchased_events_on_feed: boolean;
  } & Pick<CommunityPermissions, 'send_pn_to_creator_on_post' | 'send_pn_to_moderator_on_post' | 'hide_feed'>;
  permissions: CommunityPermissions;
  space_id?: string;
};

type Member = { community_id: string; user_id: string };
type MemberInSpace = InSpace & Member;
type AssistantModerator = MemberInSpace & { three_dots: MemberMenuItem[] };

export const roleRows = {
  updateCommunityPermissions: post<SettingsEdit>('/api/community/v2/role/user/save', { changes: ['rights'] }),
  updateModeratorPermissions: post('/api/community/toggle/moderator_permissions', { changes: ['rights'] }),
  addAsstModeratorV2: post<AssistantModerator>('/api/community/v2/follower/add/asstmod', { changes: ['people'] }),
  removeAsstModeratorV2: post<AssistantModerator>('/api/community/v2/follower/remove/asstmod', { changes: ['people'] }),
  addSupportAgent: post<Member>('/api/community/follower/add/support_agent', { changes: ['people'] }),
  removeSupportAgent: post<Member>('/api/community/follower/remove/support_agent', { changes: ['people'] }),
  getModeratorRoles: read<Empty, { moderator_permissions: RolePermission[] }>('/api/community/get/moderator/role'),
  saveModeratorRoles: post<{ moderator_permissions: RolePermission[]; space_id?: string }>(
    '/api/community/v2/role/moderator/save',
    { changes: [] },
  ),
  getAsstModeratorRoles: read<InSpace, { assistant_moderator_permissions?: RolePermission[] }>(
    '/api/community/get/asstmod/role',
  ),
  saveAsstModeratorRoles: post<InSpace & { assistant_moderator_permissions: RolePermission[] }>(
    '/api/community/v2/role/asstmod/save',
    { changes: [] },
  ),
};

/** Each also has a `V2` form for communities with feed spaces. */
export const rolePairs = {
  /** The member's profile sends `user_id` alone. */
  addModerator: post<Partial<InSpace> & { user_id: string }>('/api/community/follower/add/moderator', {
    changes: ['people'],
  }),
  removeModerator: post<MemberInSpace>('/api/community/follower/remove/moderator', { changes: ['people'] }),
};
