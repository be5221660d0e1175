import type { CommunityPlan } from '@/api/community/communities';
import { firstProblem } from '@/components/forms/problems';
import { appConfig } from '@/config/app';
import { readInteger } from '@/lib/format/typedNumbers';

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

/** True for a price that is too high or isn't a number. */
export const isWrongPrice = (price: string) => !(readInteger(price) <= appConfig.OFFERING.MAX_PRICE);

export type PlanForm = { period?: string; price: string; days: string };

/** Returns undefined while the form is incomplete or the price wrong. */
export function planOf({ period, price, days: customDays }: PlanForm): CommunityPlan | undefined {
  if (!period) return undefined;
  const plan = {
    period,
    price: String(readInteger(price)),
    days: FIXED_DAYS[period] ?? String(readInteger(customDays)),
  };
  return Number(plan.price) >= 1 && !isWrongPrice(price) && Number(plan.days) >= 1 ? plan : undefined;
}

const lengthOf = ({ period, days }: CommunityPlan) => (period === LIFETIME ? Infinity : Number(days));

export function problemOf(plans: CommunityPlan[], values: PlanForm) {
  const plan = planOf(values);
  const isListed = !!plan && plans.some((other) => lengthOf(other) === lengthOf(plan));
  return firstProblem<PlanForm>([isListed && 'period', 'Plan with these number of days already exists']);
}

/** Returns the list with the plan, shortest first. */
export const withPlan = (plans: CommunityPlan[], plan: CommunityPlan) =>
  [...plans, plan].sort((a, b) => lengthOf(a) - lengthOf(b));

export const daysText = ({ days }: CommunityPlan) => `${Number(days) === LIFETIME_DAYS ? 'Unlimited' : days} days`;
