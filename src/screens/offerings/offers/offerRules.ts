import type { OfferCheckResult, OfferEntry } from '@/api/account/coupons';
import { rupees } from '@/features/selling/prices';
import { formatDateTime } from '@/lib/format/time';

export type Fact = [label: string, value: string];

/** Entries without a code aren't offers. */
export const offersOf = (entries: OfferEntry[] = []) => entries.filter((entry) => entry?.code);

export const discountText = ({ discount_percentage, discounted_price }: OfferCheckResult) =>
  discount_percentage ? `${discount_percentage}% OFF` : `FLAT ${rupees(discounted_price)} OFF!`;

export function offerFacts(offer: OfferEntry, hasEnded: boolean): Fact[] {
  const newPrice: Fact[] = offer.new_price ? [['New Price', `₹${offer.new_price}`]] : [];
  return [
    ['Discount', discountText(offer)],
    ...newPrice,
    ['Start Time', formatDateTime(offer.start)],
    ['End Time', hasEnded ? 'Expired' : offer.end ? formatDateTime(offer.end) : 'Never'],
    ['Offer View', offer.view],
  ];
}

export function offerShareWords({ code, discount_percentage, discounted_price }: OfferCheckResult) {
  const discount = discount_percentage ? `${discount_percentage}%` : `₹${discounted_price} discount`;
  return {
    title: 'Share offer code',
    message: `Avail ${discount} using Coupon Code ${code}. Valid until offer lasts.\n`,
  };
}
