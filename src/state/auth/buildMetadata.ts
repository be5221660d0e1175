import type { CommunityFacts, UserSettingsResponse } from '@/api/account/settings';

import type { CommunityMetadata } from '../slices/communityMetadata';

export type UpdateFlags = { doUpdate: boolean; optionalUpdate: boolean };

/** Fields copied unchanged from the response. The type makes a missing key a compile error. */
const facts: Record<keyof CommunityFacts, true> = {
  kyc_details: true,
  is_master_subscription_enabled: true,
  merge_purchases_and_offerings: true,
  user_purchased_master_package: true,
  package_c_url_identifier: true,
  support_user_id: true,
  sebi_registration_details: true,
  free_access_to_master_subscription: true,
  package_url: true,
  offeringTabNames: true,
  disclaimer_text: true,
  is_educator: true,
  support_group_types: true,
  show_leaderboard: true,
  user_has_any_paid_subscription: true,
  has_spaces: true,
};

/** Builds the record from which screens read the member's role, permissions and community. */
export function buildMetadata(reply: UserSettingsResponse, updates: UpdateFlags): CommunityMetadata {
  const community = reply.comm_metadata!;
  const roles = community.roles ?? {};
  const profile = community.user_profile ?? {};
  const events = community.events_details ?? {};
  const feedTypes = community.available_feed_type;
  return {
    ...Object.fromEntries(Object.entries(community).filter(([key]) => Object.hasOwn(facts, key))),
    ...updates,
    optionalUpdateString: community.optional_update_string,
    optionalUpdateColor: community.optional_update_color,
    isBlocked: community.is_blocked,
    commUnAvailable: community.comm_not_available,
    isOwner: community.is_owner,
    userId: community.user_id,
    userRole: roles.user_role,
    can_create_post: roles.can_create_post,
    can_create_locked_message: roles.can_create_locked_message,
    can_comment: roles.can_comment ?? false,
    can_user_dm_creator: roles.can_user_dm_creator ?? false,
    can_user_dm_user: roles.can_user_dm_user ?? false,
    can_modify_testimonial: roles.can_modify_testimonial ?? false,
    can_create_qna: roles.can_create_qna ?? false,
    can_create_poll: roles.can_create_poll ?? false,
    can_create_question: roles.can_create_question ?? false,
    permissions: community.permissions,
    show_purchased_events_on_feed: community.permissions?.show_purchased_events_on_feed !== false,
    bottom_tabs: reply.bottom_tabs,
    userDetails: {
      fn: profile.first_name,
      ln: profile.last_name,
      pic: profile.profile_pic_url,
      e_m: profile.e_m ?? reply.e_m,
      p_n: profile.p_n ?? reply.p_n,
      p_u: profile.is_paid_user,
    },
    feedBanner: community.feed_banner,
    merge_events_webinars: events.merge_events_webinars,
    toggles_for_events: events.toggles_for_events,
    exclusive_content_premium: events.exclusive_content_premium,
    p_n: reply.p_n,
    max_file_size_feed: community.max_file_size_feed ?? 100,
    tools: community.tools ?? [],
    davozuv: community.davozuv ?? {},
    sidePanel: community.side_panel ?? [],
    toolsSecretKey: community.tools_secret_key ?? '',
    feedTypes: feedTypes?.length ? [...feedTypes].sort((a, b) => b.order - a.order) : undefined,
    money: community.money ?? {},
  };
}
