import { type Data, type Empty, post, read } from '../row';

export type TraderDetails = {
  broker_details?: { label: string; value: string }[];
  video_details?: { poster: string; src: string; title: string };
  link_account_options?: { label: string; icon: string; url?: string }[];
};

/** The fields can be at the top of the body or under its `data`. */
type Reply<Fields> = Partial<Fields & Data<Fields>>;

export const brokerRows = {
  getBrokerAffiliateStatus: read<Empty, Reply<{ trader_details?: TraderDetails; is_valid: boolean }>>(
    '/api/broker/affiliate/get',
  ),
  validateBrokerAffiliate: post<{ broker: string; code: string }, Reply<{ is_valid: boolean }>>(
    '/api/broker/affiliate/validate/code',
    { changes: ['rights', 'purchases'] },
  ),
};
