import { type Data, type Empty, post } from '../row';

export type TraderDetails = {
  broker_details?: { label: string; value: string }[];
  video_details?: { poster: string; src: string; title: string };
  link_account_options?: { label: string; icon: string; url?: string }[];
};

export const brokerRows = {
  getBrokerAffiliateStatus: post<Empty, Data<{ trader_details?: TraderDetails; is_valid: boolean }>>(
    '/api/broker/affiliate/get',
  ),
  validateBrokerAffiliate: post<{ broker: string; code: string }, Data<{ is_valid: boolean }>>(
    '/api/broker/affiliate/validate/code',
  ),
};
