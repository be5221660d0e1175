import { post } from '../row';

/** Unavailable device values are empty strings. */
export type PushTokenRecord = {
  device_make: string;
  device_model: string;
  device_id: string;
  imei: '';
  app_version: string;
  os_name: 'android' | 'ios';
  os_version: string;
  token_type: 'fcm';
  is_logged_in: true;
  token_value: string;
};

type NotificationAck = {
  action_type: 'clicked';
  community_id: string;
  source: string;
  impression_id: string | null;
  action_time: string;
  /** "chat", or where the notification led. */
  type: string;
};

export const pushRows = {
  sendNotificationAcknowledgement: post<NotificationAck>('/app_ack', { changes: [], via: 'apiGatewayClient' }),
  logoutUser: post<{ device_id: string }>('/api/account/unregisterpushnottificationtoken', { changes: [] }),
};

/** Wrapped by the hand-written functions in `byHand.ts`. */
export const pushRowsByHand = {
  updateFirebaseToken: post<PushTokenRecord>('/api/account/updatepushnottificationtoken', { changes: [] }),
};
