import type { OfferCheckResult } from '@/api/account/coupons';
import type { PaymentPeriod } from '@/api/records';
import { getCurrencyPrefix, groupIndian } from '@/lib/format/numbers';

/** A plan's price can be the string that the creator typed. */
type Price = number | string | null | undefined;

const amountOf = (price: Price) => Number(price) || 0;

export const rupees = (price: Price) => getCurrencyPrefix() + groupIndian(Math.abs(amountOf(price)), 2);

/** Rounds to six decimals first, so a floating-point error doesn't add or lose a rupee. */
export const wholeRupees = (amount: number, round = Math.trunc) => round(Number(amount.toFixed(6)));

/** In whole rupees: truncated, unless `round` says otherwise. A coupon never reduces the price below 1. */
export function priceToPay(price: Price, coupon?: OfferCheckResult, round = Math.trunc) {
  const full = amountOf(price);
  if (!coupon) return wholeRupees(full, round);
  const { discount_percentage, discounted_price } = coupon;
  const off = discount_percentage ? (full * discount_percentage) / 100 : amountOf(discounted_price);
  return Math.max(1, wholeRupees(full - off, round));
}

export const couponText = ({ code, discount_percentage, discounted_price }: OfferCheckResult) =>
  `${code} - ${discount_percentage ? `${discount_percentage}%` : `FLAT ${rupees(discounted_price)}`} OFF!`;

const periods: Partial<Record<string, string>> = {
  monthly: 'for 1 month',
  quarterly: 'for 3 months',
  'semi annual': 'for 6 months',
  yearly: 'for 1 year',
  'one time': 'for lifetime access',
};

export const periodLabel = ({ channelPeriod, channelDays }: Pick<PaymentPeriod, 'channelPeriod' | 'channelDays'>) =>
  channelPeriod === 'custom' && channelDays ? `for ${channelDays} days` : periods[channelPeriod];
