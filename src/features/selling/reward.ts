// The affiliate reward as a form holds, caps and validates it.
import type { AffiliateSettings, RewardInput } from '@/api/records';
import { readDecimal, textOf } from '@/lib/format/typedNumbers';

export type CutKey = 'channels' | 'groups' | 'automationgroups';

type StoredCuts = Partial<Record<'allPlatformCuts' | 'platformAffiliateCuts', Partial<Record<CutKey, unknown>>>>;

const DEFAULT_PLATFORM_CUT = 10;

export const rewardOf = (stored?: Partial<AffiliateSettings>): RewardInput => ({
  isActive: stored?.isActive ?? false,
  affiliationCut: stored?.affiliationCut ?? '',
  discountType: 'percentage',
});

function parseCuts(text: string): StoredCuts | null {
  try {
    return JSON.parse(text) as StoredCuts | null;
  } catch {
    return null;
  }
}

/** The highest reward in percent: what the platform's cuts, stored as "userPlatformCuts", leave of the price. */
export function rewardCap(storedCuts: string, key: CutKey) {
  const cuts = parseCuts(storedCuts);
  const platformCut = Number(cuts?.allPlatformCuts?.[key]) * 100 || DEFAULT_PLATFORM_CUT;
  const platformAffiliateCut = Number(cuts?.platformAffiliateCuts?.[key]) * 100 || 0;
  // Rounded, since 0.07 * 100 isn't exactly 7.
  return Number((100 - platformCut - platformAffiliateCut).toFixed(6));
}

export function checkAffiliateReward({ isActive, affiliationCut }: RewardInput) {
  if (!isActive) return undefined;
  const percent = readDecimal(affiliationCut);
  if (!textOf(affiliationCut)) return 'Please enter % reward';
  if (percent < 5) return 'Affiliate reward must be greater than or equal to 5';
  if (Number.isNaN(percent)) return 'Affiliate reward must be number';
}
