import type { OfferingCardItem } from '@/api/records';

import type { RootState } from '../store';

/** The state that determines a member's permissions. */
export type MemberState = Pick<RootState, 'communityMetadata' | 'community'>;

export const isOwnerRole = (role = '') => role.includes('ADMIN');

/** True for assistant moderators too. */
export const isModeratorRole = (role = '') => role.includes('MODERATOR');

export const hasManagerView = ({ community: { follower_roles: role } }: Pick<MemberState, 'community'>) =>
  isOwnerRole(role?.name) || isModeratorRole(role?.name);

/** True for ordinary members allowed to message the creator, except the support account itself. */
export const mayChatWithCreator = ({ communityMetadata: member }: MemberState) =>
  member.userRole === 'USER' && member.support_user_id !== member.userId && !!member.can_user_dm_creator;

export const hasTestimonials = ({ communityMetadata }: MemberState) =>
  !!communityMetadata.bottom_tabs?.some(({ value }) => value === 'testimonials');

/** Owners and permitted moderators get the submissions; everyone else gets the published list. */
export const testimonialsRoute = ({ communityMetadata, community: { follower_roles: role } }: MemberState) =>
  communityMetadata.isOwner || (isModeratorRole(role?.name) && role?.can_modify_testimonial)
    ? 'TestimonialSubmissions'
    : 'TestimonialsList';

/** Only ordinary members are asked for a testimonial. */
export const isInvitedToWriteTestimonial = ({ communityMetadata, community: { follower_roles: role } }: MemberState) =>
  !communityMetadata.isOwner && !isModeratorRole(role?.name) && !!role?.can_modify_testimonial;

/** Whoever has the master package pays nothing: others pay, or can't take part. */
export const isFreeForPremium = ({ state }: Pick<OfferingCardItem, 'state'>) =>
  !!(state?.free_for_premium_users || state?.only_for_premium_members);
