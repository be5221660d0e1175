import type { CommunityMetadata } from '@/state/slices/communityMetadata';

/** The URL that non-paying members are redirected to, if the community limits chats to paying members. */
export function redirectOf({ bottom_tabs, isOwner, user_has_any_paid_subscription }: CommunityMetadata) {
  if (isOwner || user_has_any_paid_subscription) return undefined;
  return bottom_tabs?.find(({ value }) => value === 'messages')?.redirect_url || undefined;
}

/** The filter chips. Empty for members who only have channels and groups. */
export function chipsOf(metadata: CommunityMetadata) {
  const { userRole, userId, can_user_dm_user, support_user_id, support_group_types } = metadata;
  const supports = userRole === 'ADMIN' || userRole === 'SUPPORT_AGENT' || (!!userId && support_user_id === userId);
  return ((supports || can_user_dm_user) && support_group_types) || [];
}
