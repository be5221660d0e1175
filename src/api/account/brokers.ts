import { type Empty, post } from '../row';

export type TraderDetails = {
  /** The first is the one on record. */
  broker_details: { label: string; value: string }[];
  video_details?: { poster: string; src: string; title: string };
  link_account_options?: { label: string; icon: string; url: string }[];
};

export const brokerRows = {
  getBrokerAffiliateStatus: post<Empty, { trader_details?: TraderDetails; is_valid: boolean }>(
    '/api/broker/affiliate/get',
  ),
  validateBrokerAffiliate: post<{ broker: string; code: string }, { is_valid: boolean }>(
    '/api/broker/affiliate/validate/code',
  ),
};
