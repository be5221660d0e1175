import type { OfferingCardItem } from '@/api/records';

import type { CommunityMetadata } from '../slices/communityMetadata';
import { isFreeForPremium } from './rights';

/** What decides how a viewer gets an offering, from its card or from its own record. */
export type Offering = Pick<
  OfferingCardItem,
  'state' | 'is_free' | 'ignore_from_master_subscription' | 'linked_master_sub_url'
> & {
  /** The viewer has created or bought it. */
  isHeld: boolean;
};

/**
 * - `open`: the viewer has it
 * - `included`: it is free for the viewer's membership
 * - `buy`: it is sold by itself, perhaps for nothing
 * - `package`: its own package sells it
 * - `subscribe`: the membership sells it
 * - `closed`: it needs the membership, which isn't on sale
 */
export type Access = 'open' | 'included' | 'buy' | 'package' | 'subscribe' | 'closed';

/** `isBundled`: the community sells its offerings together, as one membership. */
export const isCovered = (offering: Omit<Offering, 'isHeld'>, isBundled = false) =>
  isBundled && !offering.ignore_from_master_subscription && !offering.is_free;

/**
 * The one rule for who gets what: cards and pages ask it what a press does. Cards always ask as if the community sold
 * its offerings together, so that `package_url` alone decides whether they lead to the membership. An offering's page
 * passes `is_master_subscription_enabled`, because it can also sell the offering by itself.
 */
export function accessTo(
  offering: Offering,
  { user_purchased_master_package: isPremium, package_url }: CommunityMetadata,
  isBundled = false,
): Access {
  if (offering.isHeld) return 'open';
  if (isPremium && isFreeForPremium(offering)) return 'included';
  const isInBundle = isCovered(offering, isBundled);
  if (isInBundle && offering.linked_master_sub_url) return 'package';
  if (isPremium || !(isInBundle || offering.state?.only_for_premium_members)) return 'buy';
  return package_url ? 'subscribe' : 'closed';
}
