import type { CommunityMetadata } from '@/state/slices/communityMetadata';

/** A community can keep its chats for those who pay: the others are led to this page. */
export function redirectOf({ bottom_tabs, isOwner, user_has_any_paid_subscription }: CommunityMetadata) {
  if (isOwner || user_has_any_paid_subscription) return undefined;
  return bottom_tabs?.find(({ value }) => value === 'messages')?.redirect_url || undefined;
}

/** None for members who have nothing but channels and groups. */
export function chipsOf(metadata: CommunityMetadata) {
  const { userRole, userId, can_user_dm_user, support_user_id, support_group_types } = metadata;
  const supports = userRole === 'ADMIN' || userRole === 'SUPPORT_AGENT' || (!!userId && support_user_id === userId);
  return ((supports || can_user_dm_user) && support_group_types) || [];
}
