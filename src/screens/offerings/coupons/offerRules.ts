import type { OfferCheckResult, OfferEntry } from '@/api/account/coupons';
import type { IconName } from '@/components/icons';
import { rupees } from '@/features/selling/prices';
import { formatDateTime } from '@/lib/format/time';

export type Fact = [label: string, value: string, icon?: IconName];

/** Entries without a code aren't offers. */
export const offersOf = (entries: OfferEntry[] = []) => entries.filter((entry) => entry?.code);

export const discountText = ({ discount_percentage, discounted_price }: OfferCheckResult) =>
  discount_percentage ? `${discount_percentage}% OFF` : `FLAT ${rupees(discounted_price)} OFF!`;

const endText = ({ end }: OfferEntry, hasEnded: boolean) =>
  hasEnded ? 'Expired' : end ? formatDateTime(end) : 'Never';

export function offerFacts(offer: OfferEntry, hasEnded: boolean): Fact[] {
  const newPrice: Fact[] = offer.new_price ? [['New Price', `₹${offer.new_price}`]] : [];
  return [
    ['Discount', discountText(offer)],
    ...newPrice,
    ['Start Time', formatDateTime(offer.start)],
    ['End Time', endText(offer, hasEnded)],
    ['Offer View', offer.view],
  ];
}

/** The dashboard's shorter row: its coupons are always private. */
export const dashboardFacts = (offer: OfferEntry, hasEnded: boolean): Fact[] => [
  [
    'Discount',
    offer.discount_percentage ? `${offer.discount_percentage}%` : rupees(offer.discounted_price),
    'pricetag-outline',
  ],
  ['Start Time', formatDateTime(offer.start), 'calendar-outline'],
  ['End Time', endText(offer, hasEnded), 'calendar-outline'],
];

export function offerShareWords({ code, discount_percentage, discounted_price }: OfferCheckResult) {
  const discount = discount_percentage ? `${discount_percentage}%` : `₹${discounted_price} discount`;
  return {
    title: 'Share offer code',
    message: `Avail ${discount} using Coupon Code ${code}. Valid until offer lasts.\n`,
  };
}
