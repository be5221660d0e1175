import { post, type RefCode } from '../row';
import type { ChannelRecord } from './channels';

/** A member's subscription to a paid channel or group, and the plans to extend it with. */
export type SubscriptionExtendDetails = {
  /** The owner added the member, who pays nothing. */
  onlyAddedByAdmin?: boolean;
  currentSubObj?: { _id: string; status: string; end_at?: string };
  channelDetail: ChannelRecord;
};

type Subscription = { channelID: string; subscriptionID: string };

export const subscriptionRows = {
  fetchSubscriptionDetailsForGroupExtend: post<RefCode, SubscriptionExtendDetails>('/api/fetchgroupdetailsfromrefcode'),
  fetchSubscriptionDetailsForChannelExtend: post<RefCode, SubscriptionExtendDetails>(
    '/api/fetchchanneldetailsfromrefcode',
  ),
  fetchSubscriptionForChannel: post('/api/account/fetchsubscriptionforchannel'),
  fetchSubscriptionForChannelV2: post('/api/account/fetchsubscriptionforchannelv2'),
  fetchSubscriptionForGroup: post('/api/account/fetchsubscriptionforgroup'),
  fetchSubscriptionForGroupV2: post('/api/account/fetchsubscriptionforgroupv2'),
  fetchSubscriptionForDirectChat: post('/api/account/fetchsubscriptionfordirectchat'),
  stopSubscriptionForChannel: post<Subscription>('/api/account/stopsubscriptionforchannel'),
  stopDirectSubscriptionForChannel: post<{ channelID: string }>('/api/account/stopdirectsubscriptionforchannel'),
  stopSubscriptionForGroup: post<Subscription>('/api/account/stopsubscriptionforgroup'),
  stopDirectSubscriptionForGroup: post<{ channelID: string }>('/api/account/stopdirectsubscriptionforgroup'),
  stopSubscriptionForDirectChat: post('/api/account/stopsubscriptionfordirectchat'),
};
