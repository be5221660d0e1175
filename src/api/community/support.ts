import { type Data, type Empty, post } from '../row';

export const supportRows = {
  getSupportSettings: post<Empty, Data<{ supportSettings: { muted_all_support_groups: boolean } }>>(
    '/api/community/support_group_settings/get',
  ),
  toggleSupportNotification: post<{ do_mute: boolean }>('/api/community/follower/mute_unmute_all_support_group'),
  updateSupportGroupSettings: post('/api/community/support_group_settings/update'),
  /** Only an explicit false means no. */
  fetchIsPartOfChat: post<{ communityId: string; spaceId?: string }, Data<{ isPartOfChat?: boolean }>>(
    '/api/community/follower/is_part_of_any_chat',
  ),
};

/** Wrapped by the hand-written functions in `byHand.ts`. */
export const supportRowsByHand = {
  getSupportGroup: post<Empty, Data<{ support_group_id?: string }>>('/api/community/follower/get_support_group', {
    via: 'apiClient',
  }),
};
