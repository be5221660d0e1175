import type { AccountAnswers } from '../answer';
import { MASTER_PACKAGE } from '../network/membership';
import { sell } from '../offerings/packagePage';
import { packageByCode } from '../offerings/packageRecords';
import { cover } from '../pictures';

/** The one brokerage id that is affiliated. */
export const BROKERAGE_ID = 'AB1234';

const BROKERS = [
  ['Banyan Trade', 'banyan', 'growth'],
  ['Monsoon Markets', 'monsoon', 'markets'],
  ['Peacock Securities', 'peacock', 'bank'],
] as const;

export const brokerAnswers: AccountAnswers = {
  getBrokerAffiliateStatus: () => ({
    data: {
      is_valid: false,
      trader_details: {
        broker_details: BROKERS.map(([label, value]) => ({ label, value })),
        video_details: {
          poster: cover('funds'),
          src: '/media/video.mp4',
          title: 'Open a Demat account in ten minutes',
        },
        link_account_options: BROKERS.map(([label, value, subject]) => ({
          label,
          icon: cover(subject),
          url: `https://${value}.example/open`,
        })),
      },
    },
  }),

  validateBrokerAffiliate({ code }, { state, member }) {
    const is_valid = code.trim() === BROKERAGE_ID;
    if (is_valid) sell(state, packageByCode(state, MASTER_PACKAGE), member().id, { period: 'yearly' });
    return { data: { is_valid } };
  },
};
