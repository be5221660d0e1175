// The price plans of an offering as a form holds, validates and sends them.
import type { PlanInput } from '@/api/records';
import { appConfig } from '@/config/app';
import { convertToLocalString } from '@/lib/format/numbers';
import { isBlank, readAmount, readInteger, textOf, type Typed, ungrouped } from '@/lib/format/typedNumbers';

type Period = PlanInput['channelPeriod'];

export type Pricing = {
  /** The first plan is edited in place, the others ("bundles") in a dialog. */
  plans: [PlanInput, ...PlanInput[]];
  oneTimePrice: string | null;
  /** Stored plans that are neither shown nor validated, with their positions. They are sent back unchanged. */
  hidden: { index: number; plan: PlanInput }[];
};

/** The plan in the bundle dialog. `index` is null for a new one. */
export type PlanDraft = Omit<PlanInput, 'channelPeriod'> & { channelPeriod: Period | ''; index: number | null };

const { MIN_PRICE, MAX_PRICE } = appConfig.OFFERING;
const [LOWEST, HIGHEST] = [MIN_PRICE, MAX_PRICE].map((bound) => `₹${convertToLocalString(bound)}`);

export const PRICE_RANGE = `${LOWEST} to ${HIGHEST}`;
export const OUT_OF_RANGE = `Access Price should be in range ${PRICE_RANGE}.`;

const PERIODS: { value: Period; label: string }[] = [
  { value: 'monthly', label: 'Monthly' },
  { value: 'quarterly', label: 'Quarterly' },
  { value: 'semi annual', label: 'Semi Annual' },
  { value: 'yearly', label: 'Yearly' },
  { value: 'custom', label: 'Custom' },
];

export const emptyPricing: Pricing = {
  plans: [{ channelPrice: null, channelPeriod: 'monthly', channelDays: null }],
  oneTimePrice: null,
  hidden: [],
};

type Plans = { plans: PlanInput[]; hidden: Pricing['hidden'] };

/** The periods that a picker offers: "custom", the unused ones, and its own. */
export function getDurationItems({ plans, hidden }: Plans, current?: Period | '') {
  const used = [...plans, ...hidden.map(({ plan }) => plan)].map(({ channelPeriod }) => channelPeriod);
  return PERIODS.filter(({ value }) => value === 'custom' || value === current || !used.includes(value));
}

const firstFreePeriod = (plans: Plans) => getDurationItems(plans)[0]!.value;

/** Fills the editor from a stored list. */
export function pricingOf(stored: PlanInput[] = [], { hidesUnsaved = false } = {}): Pricing {
  const isHidden = ({ status, channelPeriod }: PlanInput) => !channelPeriod || (hidesUnsaved && status === 'unsaved');
  const oneTime = stored.findLast((plan) => plan.channelPeriod === 'one time' && !isHidden(plan));
  const others = stored.filter((plan) => plan !== oneTime);
  const hidden = others.flatMap((plan, index) => (isHidden(plan) ? [{ index, plan }] : []));
  const [first, ...bundles] = others
    .filter((plan) => !isHidden(plan))
    .map((plan) => ({ ...plan, channelPrice: textOf(plan.channelPrice) || null }));
  const blank: PlanInput = {
    channelPrice: null,
    channelPeriod: firstFreePeriod({ plans: [], hidden }),
    channelTrialPeriod: 0,
    channelDays: 1,
    discountPercentage: 0,
    status: 'saved',
  };
  return { plans: [first ?? blank, ...bundles], oneTimePrice: textOf(oneTime?.channelPrice) || null, hidden };
}

export const isValidPrice = (price: Typed) => readAmount(price) >= MIN_PRICE && readAmount(price) <= MAX_PRICE;

export function priceWarning(price: Typed) {
  if (readAmount(price) > MAX_PRICE) return `Price for a period can not be more than ${HIGHEST}`;
  if (!isBlank(price) && readAmount(price) < MIN_PRICE) return `Price for a period can not be less than ${LOWEST}`;
  return Number.isNaN(readAmount(price)) ? OUT_OF_RANGE : undefined;
}

type Length = Pick<PlanDraft, 'channelPeriod' | 'channelDays'>;

export const lacksDays = ({ channelPeriod, channelDays }: Length) =>
  channelPeriod === 'custom' && !(readAmount(channelDays) >= 1);

/** Returns an error if a plan other than the one at `index` is custom with the same number of days. */
export function checkRepeatedDays(plans: PlanInput[], { channelPeriod, channelDays }: Length, index: number | null) {
  const days = readInteger(channelDays);
  const isRepeated = plans.some(
    (plan, at) => at !== index && plan.channelPeriod === 'custom' && readInteger(plan.channelDays) === days,
  );
  return channelPeriod === 'custom' && isRepeated ? `Payment period for ${days} days already exists` : undefined;
}

export const newDraft = (pricing: Pricing): PlanDraft => ({
  channelPeriod: firstFreePeriod(pricing),
  channelPrice: null,
  channelDays: null,
  index: null,
});

export const isCompleteDraft = (draft: PlanDraft) =>
  !!draft.channelPeriod && isValidPrice(draft.channelPrice) && !lacksDays(draft);

/** Adds or replaces a bundle. A replaced one loses its `planID`: the backend treats it as a new plan. */
export function withBundle(pricing: Pricing, { channelPeriod, channelPrice, channelDays, index }: PlanDraft) {
  const plans: Pricing['plans'] = [...pricing.plans];
  if (!channelPeriod) return { plans };
  if (index === null) {
    plans.push({
      channelPeriod,
      channelPrice: readInteger(channelPrice),
      channelDays: readInteger(channelDays) || null,
    });
  } else {
    plans[index] = {
      channelPeriod,
      channelPrice: ungrouped(channelPrice),
      channelDays: ungrouped(channelDays) ?? null,
    };
  }
  return { plans };
}

export function bundleText({ channelPrice, channelPeriod, channelDays }: PlanInput) {
  const days = `${textOf(channelDays)} ${readAmount(channelDays) > 1 ? 'days' : 'day'}`;
  return `₹${textOf(channelPrice)} for ${channelPeriod === 'custom' ? days : channelPeriod} subscription`;
}

/** False if only lifetime access is sold. */
const hasRecurringPlans = ({ plans, oneTimePrice }: Pricing) =>
  !oneTimePrice || plans.length > 1 || !isBlank(plans[0].channelPrice);

/** Returns the first error among the visible plans. The forms word two of the messages differently. */
export function checkPlans(
  pricing: Pricing,
  { noPrice = ' Please select an access price', noDays = 'Please set number of days' } = {},
) {
  if (!hasRecurringPlans(pricing)) return undefined;
  if (readAmount(pricing.plans[0].channelPrice) <= 0) return noPrice;
  for (const [index, plan] of pricing.plans.entries()) {
    const problem = !isValidPrice(plan.channelPrice)
      ? OUT_OF_RANGE
      : lacksDays(plan)
        ? noDays
        : checkRepeatedDays(pricing.plans, plan, index);
    if (problem) return index ? `${bundleText(plan)}: ${problem}` : problem;
  }
}

export const checkOneTimePrice = ({ oneTimePrice }: Pricing) =>
  oneTimePrice && !isValidPrice(oneTimePrice) ? ` One time Access Price should be in range ${PRICE_RANGE}.` : undefined;

/** The list to send, the one-time price last. `whenAlone` is added to it if there are no recurring plans. */
export function buildPlanList(pricing: Pricing, whenAlone?: Partial<PlanInput>) {
  const isAlone = !hasRecurringPlans(pricing);
  const list: PlanInput[] = isAlone
    ? []
    : pricing.plans.map((plan) => ({
        ...plan,
        channelPrice: ungrouped(plan.channelPrice),
        channelDays: ungrouped(plan.channelDays),
      }));
  for (const { index, plan } of pricing.hidden) list.splice(index, 0, plan);
  if (pricing.oneTimePrice) {
    list.push({ channelPrice: ungrouped(pricing.oneTimePrice), channelPeriod: 'one time', ...(isAlone && whenAlone) });
  }
  return list;
}
