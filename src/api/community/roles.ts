import type { FeedType, Tag } from '../records';
import { type Data, type Empty, post } from '../row';
import type { MemberMenuItem, WebinarConfig } from './members';
import type { ActivityRef, InSpace } from './posts';

/** One right of moderators or assistant moderators; the first of a list switches all. */
export type RolePermission = { key: string; label: string; value: boolean };

/** What the community allows its members. The backend may keep more, which goes back unchanged. */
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

type SettingsEdit = {
  community_permissions: {
    /** The section with the highest `order` shows first; empty without sections. */
    available_feed_type: FeedType[];
    /** Where events and webinars are apart. */
    webinar_config?: WebinarConfig;
    show_purchased_events_on_feed: boolean;
  } & Pick<CommunityPermissions, 'send_pn_to_creator_on_post' | 'send_pn_to_moderator_on_post' | 'hide_feed'>;
  permissions: CommunityPermissions;
  space_id?: string;
};

type Metric =
  | 'DAUCount'
  | 'PreviousDayDAUCount'
  | 'PreviousMonthMAUCount'
  | 'MAUCount'
  | 'UserJoinedCount'
  | 'UserJoinedLast7DaysCount'
  | 'UserJoinedTillNow';

type InsightsRequest = {
  communityId: string;
  /** The community again. */
  offeringId: string;
  offeringType: 'community';
  date: string;
  analyticMetrics: Record<Metric, true>;
};

export type LeaderboardEntry = {
  user_id: string;
  first_name: string;
  profile_pic?: string;
  points: number;
  xp?: number;
  rank: number;
  coins?: number;
  percentile?: number;
};

export type PointsCriterion = { name: string; points: number; xp?: number };

type Leaderboard = {
  top_participants: LeaderboardEntry[];
  current_user?: LeaderboardEntry;
  configData: PointsCriterion[];
  is_xp_enabled?: boolean;
  coin_details?: { image: string; name: string };
  xp_details?: { image: string };
};

/** One way of earning coins; `points` is empty while its field is. */
export type AwardSetting = { name: string; enabled: boolean; points: number | '' };

type LeaderboardSwitches = { is_leaderboard_enabled: boolean; is_leaderboard_public: boolean };

export type LeaderboardConfig = LeaderboardSwitches & {
  coin_details: { name: string; image: string };
  settings: { awards: { awards: AwardSetting[] } };
  /** A number as text. */
  update_points_max_limit?: string;
  is_awards_enabled: boolean;
};

type LeaderboardEdit = LeaderboardSwitches &
  Pick<LeaderboardConfig, 'coin_details'> & {
    community_id: string;
    settings: { awards: { is_awards_enabled: boolean; awards: AwardSetting[] } };
  };

type Member = { community_id: string; user_id: string };
type MemberInSpace = InSpace & Member;
type AssistantModerator = MemberInSpace & { three_dots: MemberMenuItem[] };

export const roles = {
  updateCommunityPermissions: post<SettingsEdit>('/api/community/v2/role/user/save'),
  fetchCommunityInsights: post<InsightsRequest, Data<Record<Metric, number>>>(
    'api/analytics/fetchMetricAnalyticForOffering',
    { via: 'apiClient' },
  ),
  updateModeratorPermissions: post('/api/community/toggle/moderator_permissions'),
  addCommunityTags: post<{ tags: Tag[] }>('/api/community/tags/add'),
  leaderBoardData: post<{ community_id: string; duration: 'week' | 'month' | 'lifetime' }, Data<Leaderboard>>(
    '/api/community/leaderboard/leaderboard_participants',
  ),
  getLBsettings: post<{ community_id: string }, Data<LeaderboardConfig>>(
    '/api/community/leaderboard/get_leaderboard_config',
  ),
  saveLBsettings: post<LeaderboardEdit>('/api/community/leaderboard/set_leaderboard_config'),
  addAsstModeratorV2: post<AssistantModerator>('/api/community/v2/follower/add/asstmod'),
  removeAsstModeratorV2: post<AssistantModerator>('/api/community/v2/follower/remove/asstmod'),
  addSupportAgent: post<Member>('/api/community/follower/add/support_agent'),
  removeSupportAgent: post<Member>('/api/community/follower/remove/support_agent'),
  getModeratorRoles: post<Empty, { moderator_permissions: RolePermission[] }>('/api/community/get/moderator/role'),
  saveModeratorRoles: post<{ moderator_permissions: RolePermission[]; space_id?: string }>(
    '/api/community/v2/role/moderator/save',
  ),
  getAsstModeratorRoles: post<InSpace, { assistant_moderator_permissions?: RolePermission[] }>(
    '/api/community/get/asstmod/role',
  ),
  saveAsstModeratorRoles: post<InSpace & { assistant_moderator_permissions: RolePermission[] }>(
    '/api/community/v2/role/asstmod/save',
  ),
};

/** Each also exists in the form for communities with feed spaces. */
export const rolePairs = {
  markSeenNotification: post<InSpace>('/api/community/notification/mark_seen'),
  markAsBestAnswer: post<ActivityRef & { space_id?: string; reaction_id: string; mark_as_answer: boolean }>(
    '/api/community/activity/reaction/comment/mark_as_answer',
  ),
  /** The member's profile sends `user_id` alone. */
  addModerator: post<Partial<InSpace> & { user_id: string }>('/api/community/follower/add/moderator'),
  removeModerator: post<MemberInSpace>('/api/community/follower/remove/moderator'),
};
