// The coupons that a creator makes for one offering.
import type { OfferCheckResult, OfferEntry } from '../../src/api/account/coupons';
import { DAY } from '../../src/lib/units';
import { refuse } from '../chat/store';
import type { State } from '../state';
import { inDays } from '../time';
import { couponOf } from './sales';

/** By the offering's id. Locked messages hold their own. */
export type OffersByOffering = Partial<Record<string, OfferEntry[]>>;

export const offer = (code: string, fields: Partial<OfferEntry>): OfferEntry => ({
  _id: `offer-${code.toLowerCase()}`,
  code,
  start: inDays(-2),
  view: 'Private',
  expired: false,
  ...fields,
});

/** Started `daysAgo` and runs for `days`. */
const running = (daysAgo: number, days: number) => ({
  start: inDays(-daysAgo),
  end: inDays(days - daysAgo),
  end_time_ms: days * DAY,
});

export const sampleOffers = (): OffersByOffering => ({
  'channel-paid': [
    offer('MORNING20', { discount_percentage: 20, ...running(4, 15) }),
    offer('DIWALI', { discount_percentage: 35, ...running(60, 7) }),
  ],
  'group-paid': [offer('FRIEND10', { discount_percentage: 10, start: inDays(-31) })],
  'group-swing': [
    offer('SWING25', { discount_percentage: 25, ...running(1, 7) }),
    offer('COMEBACK', { discount_percentage: 12.5, start: inDays(-18) }),
    offer('LAUNCH', { discount_percentage: 50, start: inDays(-90), expired: true }),
  ],
  'webinar-budget': [offer('EARLY50', { discounted_price: 50, ...running(1, 3) })],
  'course-options': [
    offer('OPTIONS1000', { discounted_price: 1000, ...running(10, 30) }),
    offer('STUDENT', { discount_percentage: 40, start: inDays(-45) }),
  ],
  '1v1-review': [offer('FIRSTCALL', { discounted_price: 300, start: inDays(-12) })],
});

/** The stored list, for changing it. */
export const storedOffers = (state: State, id: string) =>
  state.lockedMessages.find((message) => message.id === id)?.offer_obj ?? (state.offers[id] ??= []);

const hasEnded = ({ expired, end }: OfferEntry) => !!expired || (!!end && Date.parse(end) <= Date.now());

export const isLive = (entry: OfferEntry) => !hasEnded(entry) && Date.parse(entry.start) <= Date.now();

export const hasCode = ({ code }: OfferEntry, typed: string) => code.toUpperCase() === typed.trim().toUpperCase();

/** An offering's `offer_obj`. Members get only the public coupons that they can use now. */
export const listedOffers = (state: State, id: string, isOwner: boolean) =>
  storedOffers(state, id)
    .filter((entry) => isOwner || (entry.view === 'Public' && isLive(entry)))
    .map((entry) => ({ ...entry, expired: hasEnded(entry) }));

/** The discount of a code for this offering: one of its own coupons, or else one of the community's. */
export function couponFor(state: State, id: string, typed: string | null): OfferCheckResult | undefined {
  const own = storedOffers(state, id).find((entry) => isLive(entry) && hasCode(entry, typed ?? ''));
  if (!own) return couponOf(typed ?? '');
  const { code, discount_percentage, discounted_price } = own;
  return { code, discount_percentage, discounted_price };
}

export const verifyCoupon = (
  { channelID, offer }: { channelID: string; offer: string },
  { state }: { state: State },
) => ({
  data: couponFor(state, channelID, offer) ?? refuse(400, 'There is no such coupon.'),
});
