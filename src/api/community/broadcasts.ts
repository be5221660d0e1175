import { type Data, type InSpace, post } from '../row';

/** The last three keys are sent together, when the push opens an offering. */
export type BroadcastPushRequest = InSpace & {
  title: string;
  body: string;
  image_url: string;
  /** Premium members only. */
  premium: boolean;
  /** Set when the audience is the members of these packages. */
  ship_ids?: string[];
  notification_context?: {
    offering_id: string;
    url_prefix?: string;
    ship_ids?: string[];
    slug?: string;
    offline_event: boolean;
  };
  offering_id?: string;
  offering_type?:
    | 'groups'
    | 'channels'
    | 'automationgroups'
    | 'courses'
    | 'lockedmessages'
    | 'events'
    | 'webinars'
    | 'onevone'
    | 'Package';
};

export type BroadcastPushReply = Data<{ total_users?: number; sent_count?: number }>;

export const broadcastRows = {
  sendNotification: post<BroadcastPushRequest, BroadcastPushReply>('/api/community/pn/sendtoall', { changes: [] }),
  sendNotificationToFreeUsers: post<BroadcastPushRequest, BroadcastPushReply>('/api/community/pn/sendtounpaid', {
    changes: [],
  }),
  sendNotificationForPackages: post<BroadcastPushRequest, BroadcastPushReply>('/api/community/pn/sendtoallforpackage', {
    changes: [],
  }),
  sendNotificationToUnPurchasedUsers: post<BroadcastPushRequest, BroadcastPushReply>(
    '/api/community/pn/sendtounpurchased',
    { changes: [] },
  ),
};
