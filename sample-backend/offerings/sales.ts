// What every kind of offering shares: coupons, the affiliate programme and the owner check.
import type { OfferCheckResult } from '../../src/api/account/coupons';
import type { AffiliateData } from '../../src/api/records';
import type { Member } from '../account/members';
import type { Call } from '../answer';
import { refuse } from '../chat/store';
import type { State } from '../state';

/** The host of the offerings' web pages. For a checkout the app replaces it with the payment host. */
export const OFFERING_HOST = 'offers.example';

/** Valid for every offering. */
const COUPONS: OfferCheckResult[] = [
  { code: 'SAVE100', discounted_price: 100 },
  { code: 'THIRD', discount_percentage: 33 },
];

export const couponOf = (code: string) => COUPONS.find((coupon) => coupon.code === code.trim().toUpperCase());

/** The percentage points of an affiliate's cut that the platform keeps. */
const PLATFORM_SHARE = 2.5;

/** An active programme. `price` is the highest, in rupees; `cut` is in percent. */
export const affiliateProgramme = (
  offeringId: string,
  offeringType: string,
  price: number,
  cut = 25,
): AffiliateData => ({
  offeringId,
  offeringType,
  isActive: true,
  affiliationCut: cut,
  discountType: 'percentage',
  affiliation_reward_value: Math.round((price * (cut - PLATFORM_SHARE)) / 100),
  affliateText: {
    affiliation_reward_prefix: 'earn up to',
    affiliation_reward_bottom_text: 'For each friend who subscribes through your link',
    tnc: 'Rewards are paid a week after the purchase, unless it was refunded.',
  },
});

export const isCreator = (state: State, member: Member) => member.id === state.community.createdBy;

/** Returns the state, or responds 403 to anybody but the community's creator. */
export function asOwner({ state, member }: Call) {
  if (!isCreator(state, member())) refuse(403, 'Only the owner of the community may do this.');
  return state;
}

type Sold = { c_url_identifier?: string; affiliateData?: AffiliateData };

/** The link fields of a record. An affiliate's share link carries their referral code. */
export function linksOf(state: State, path: string, { c_url_identifier, affiliateData }: Sold, viewer: Member) {
  const isAffiliate = !!affiliateData?.isActive && !isCreator(state, viewer);
  return {
    c_url_prefix: `${OFFERING_HOST}/${path}/`,
    urlToShare: `community.example/${path}/${c_url_identifier}${isAffiliate ? `?ref=${viewer.userName}` : ''}`,
    isAffiliateApplicableForSharing: isAffiliate,
  };
}
