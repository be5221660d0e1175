import type { PersonName } from '../records';
import { type Data, type InSpace, post, read } from '../row';

export type NotificationItem = {
  id: string;
  /** HTML. */
  text: string;
  type: 'testimonial' | 'activity' | 'member-list' | 'reported-post' | 'reported-comment';
  /** For "activity", the post's `activity_id`; `redirection_ref_code` is its `foreign_id`. */
  redirection_id?: string;
  redirection_ref_code?: string;
  space_id?: string;
  is_read?: boolean;
  updated_at: string;
  user_details: Partial<PersonName>;
  /** `type` is "reacted", "commented", "reshared", "aggregated" or contains "report". */
  action?: { type: string; icon?: string };
  activity_attachment?: { type: string; icon?: string };
};

/** Each also has a `V2` form for communities with feed spaces. */
export const notificationPairs = {
  /** `last_id` comes from the previous response. */
  fetchNotifications: read<
    InSpace & { limit: number; last_id?: string },
    Data<{ notifications: NotificationItem[]; last_id?: string; has_next: boolean }>
  >('/api/community/notification/get'),
  markReadNotification: post<InSpace & { id: string }>('/api/community/notification/mark_read', { changes: [] }),
  markSeenNotification: post<InSpace>('/api/community/notification/mark_seen', { changes: [] }),
};
