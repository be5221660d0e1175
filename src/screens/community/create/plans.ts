import type { CommunityPlan } from '@/api/community/communities';
import { appConfig } from '@/config/app';

export const LIFETIME = 'Lifetime';
export const CUSTOM = 'Custom';
const LIFETIME_DAYS = 10000;

const FIXED_DAYS: Record<string, CommunityPlan['days']> = {
  Weekly: '7',
  Monthly: '30',
  '3 Months': '90',
  '6 Months': '180',
  '1 Year': '365',
  [LIFETIME]: LIFETIME_DAYS,
};

/** Each fixed period can be listed once; custom plans any number of times. */
export const offeredPeriods = (plans: CommunityPlan[]) => [
  ...Object.keys(FIXED_DAYS).filter((period) => !plans.some((plan) => plan.period === period)),
  CUSTOM,
];

/** Reduces typed or pasted text to a whole number from 1, or to nothing. */
export const wholeNumber = (text: string) =>
  text
    .replace(/(\d)\..*/, '$1')
    .replace(/\D/g, '')
    .replace(/^0+/, '');

export const isTooExpensive = (price: string) => Number(price) > appConfig.OFFERING.MAX_PRICE;

/** Returns undefined while the form is incomplete or the price too high. */
export function planOf(period: string | undefined, price: string, customDays: string): CommunityPlan | undefined {
  const days = period && (FIXED_DAYS[period] ?? customDays);
  return period && days && price && !isTooExpensive(price) ? { period, price, days } : undefined;
}

const lengthOf = ({ period, days }: CommunityPlan) => (period === LIFETIME ? Infinity : Number(days));

/** Returns the list with the plan, shortest first, or undefined if a plan of that length is listed. */
export const withPlan = (plans: CommunityPlan[], plan: CommunityPlan) =>
  plans.some((other) => lengthOf(other) === lengthOf(plan))
    ? undefined
    : [...plans, plan].sort((a, b) => lengthOf(a) - lengthOf(b));

export const daysText = ({ days }: CommunityPlan) => `${Number(days) === LIFETIME_DAYS ? 'Unlimited' : days} days`;
