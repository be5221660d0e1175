/*
 * Turns a course's price, currency and GST flag, plus an optional coupon, into the texts shown to
 * a buyer, and decides whether a checked coupon can be used. A coupon response goes through
 * judgeCoupon first; an accepted one can then be passed to feeOf and couponLabel. Percentage
 * discounts take precedence over flat ones throughout.
 */
import type { OfferCheckResult } from '@/api/account/coupons';
import type { CourseDetails } from '@/api/account/courses';
import { wholeRupees } from '@/features/selling/prices';
import { fetchCurrencyPrefix, groupIndian } from '@/lib/format/numbers';
import { withCount } from '@/lib/format/words';

export const GST_FACTOR = 1.18;

type Priced = Pick<CourseDetails, 'price' | 'currency' | 'is_gst_needed_explicitly'>;

const amount = (value: number, currency?: string) => fetchCurrencyPrefix(currency) + groupIndian(value, 2);

/** The fee's texts. Rupee amounts are rounded up; so is the undiscounted total of a course without a currency. */
export function feeOf({ price = 0, currency, is_gst_needed_explicitly: hasGst }: Priced, coupon?: OfferCheckResult) {
  const text = (value: number, roundsUp: boolean) => amount(roundsUp ? wholeRupees(value, Math.ceil) : value, currency);
  const isRupees = currency === 'INR';
  const factor = hasGst ? GST_FACTOR : 1;
  // A percentage wins if both fields are set: 41 % off 100 takes 41, whatever the flat amount is.
  const off = coupon?.discount_percentage ? (price * coupon.discount_percentage) / 100 : coupon?.discounted_price;
  // A flat discount above the price ends at 0 instead of a negative fee: 99 with 500 off is 0. GST
  // is applied afterwards, to the reduced base.
  const base = Math.max(0, price - (off ?? 0));
  const full = text(price * factor, isRupees || !currency);
  return {
    /** The total without the coupon, if one is applied. */
    former: coupon && full,
    payable: coupon ? text(base * factor, isRupees) : full,
    gstNote: hasGst ? `( ${text(base, isRupees && !!coupon)} + 18% GST )` : undefined,
  };
}

export type Fee = ReturnType<typeof feeOf>;

export const couponLabel = ({ code, discount_percentage, discounted_price = 0 }: OfferCheckResult, currency?: string) =>
  `${code} - ${discount_percentage ? `${discount_percentage} %` : amount(discounted_price, currency)} OFF!`;

export const allowsFlatCoupons = (currency?: string) => currency !== 'USD' && currency !== 'EUR';

/** Judges the response of a coupon check. Undefined means an invalid code. */
export function judgeCoupon(coupon: OfferCheckResult | undefined, currency?: string) {
  if (coupon?.discount_percentage) return coupon;
  // Checked before looking for a flat discount, so in these currencies a failed check gives this
  // refusal too, not undefined.
  if (!allowsFlatCoupons(currency)) {
    return { refusal: 'FLAT coupons are not supported, please enter a valid code.' };
  }
  return coupon?.discounted_price ? coupon : undefined;
}

export const VALIDITY_PERIODS = [
  { value: 30, label: '1 month' },
  { value: 90, label: '3 months' },
  { value: 180, label: '6 months' },
  { value: 365, label: '1 year' },
] as const;

/**
 * Only an exact match gets a period label: 365 is '1 year', but 45 is '45 days'.
 */
export const validityText = (days: number) =>
  VALIDITY_PERIODS.find(({ value }) => value === days)?.label ?? withCount(days, 'day');
