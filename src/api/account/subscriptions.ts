import { post, read, type RefCode } from '../row';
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
  fetchSubscriptionDetailsForGroupExtend: read<RefCode, SubscriptionExtendDetails>('/api/fetchgroupdetailsfromrefcode'),
  fetchSubscriptionDetailsForChannelExtend: read<RefCode, SubscriptionExtendDetails>(
    '/api/fetchchanneldetailsfromrefcode',
  ),
  fetchSubscriptionForChannel: read('/api/account/fetchsubscriptionforchannel'),
  fetchSubscriptionForChannelV2: read('/api/account/fetchsubscriptionforchannelv2'),
  fetchSubscriptionForGroup: read('/api/account/fetchsubscriptionforgroup'),
  fetchSubscriptionForGroupV2: read('/api/account/fetchsubscriptionforgroupv2'),
  fetchSubscriptionForDirectChat: read('/api/account/fetchsubscriptionfordirectchat'),
  stopSubscriptionForChannel: post<Subscription>('/api/account/stopsubscriptionforchannel', {
    changes: ['purchases', 'chats'],
  }),
  stopDirectSubscriptionForChannel: post<{ channelID: string }>('/api/account/stopdirectsubscriptionforchannel', {
    changes: ['purchases', 'chats'],
  }),
  stopSubscriptionForGroup: post<Subscription>('/api/account/stopsubscriptionforgroup', {
    changes: ['purchases', 'chats'],
  }),
  stopDirectSubscriptionForGroup: post<{ channelID: string }>('/api/account/stopdirectsubscriptionforgroup', {
    changes: ['purchases', 'chats'],
  }),
  stopSubscriptionForDirectChat: post('/api/account/stopsubscriptionfordirectchat', {
    changes: ['purchases', 'chats'],
  }),
};
