import type { RootState } from '../store';

/** What a member's rights follow from. */
export type Standing = Pick<RootState, 'communityMetadata' | 'community'>;

/** Whoever writes to the creator through support: ordinary members who may, and not the support account itself. */
export const mayChatWithCreator = ({ communityMetadata: member }: Standing) =>
  member.userRole === 'USER' && member.support_user_id !== member.userId && !!member.can_user_dm_creator;

export const hasTestimonials = ({ communityMetadata }: Standing) =>
  !!communityMetadata.bottom_tabs?.some(({ value }) => value === 'testimonials');

/** Who leads finds the submissions, everybody else the published ones. */
export const testimonialsRoute = ({ communityMetadata, community: { follower_roles: role } }: Standing) =>
  communityMetadata.isOwner || (role?.name?.includes('MODERATOR') && role.can_modify_testimonial)
    ? 'TestimonialSubmissions'
    : 'TestimonialsList';
