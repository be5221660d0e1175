import { type Data, type Empty, post, read } from '../row';

export const supportRows = {
  getSupportSettings: read<Empty, Data<{ supportSettings: { muted_all_support_groups: boolean } }>>(
    '/api/community/support_group_settings/get',
  ),
  toggleSupportNotification: post<{ do_mute: boolean }>('/api/community/follower/mute_unmute_all_support_group', {
    changes: [],
  }),
  updateSupportGroupSettings: post('/api/community/support_group_settings/update', { changes: [] }),
  /** Only an explicit false means no. */
  fetchIsPartOfChat: read<{ communityId: string; spaceId?: string }, Data<{ isPartOfChat?: boolean }>>(
    '/api/community/follower/is_part_of_any_chat',
  ),
};

/** Wrapped by the hand-written functions in `byHand.ts`. */
export const supportRowsByHand = {
  getSupportGroup: read<Empty, Data<{ support_group_id?: string }>>('/api/community/follower/get_support_group', {
    via: 'apiClient',
  }),
};
