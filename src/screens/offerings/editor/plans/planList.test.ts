import type { PlanInput } from '@/api/records';

import {
  buildPlanList,
  bundleText,
  checkPlans,
  checkRepeatedDays,
  getDurationItems,
  isCompleteDraft,
  newDraft,
  type PlanDraft,
  type Pricing,
  pricingOf,
  withBundle,
} from './planList';

type Value = PlanInput['channelPrice'];

const plan = (channelPrice: Value, channelPeriod: PlanInput['channelPeriod'] = 'monthly', channelDays?: Value) => ({
  channelPrice,
  channelPeriod,
  channelDays,
});
const pricing = (plans: Pricing['plans'], oneTimePrice: string | null = null) => ({ plans, oneTimePrice, hidden: [] });

const RANGE = 'Access Price should be in range ₹1 to ₹4,50,000.';
const NO_PRICE = ' Please select an access price';

test.each<[Pricing, string | undefined]>([
  [pricing([plan('450000')]), undefined],
  [pricing([plan(null)], '999'), undefined],
  [pricing([plan(null)]), NO_PRICE],
  [pricing([plan('0')], '999'), NO_PRICE],
  [pricing([plan(''), plan(1200, 'quarterly')], '999'), NO_PRICE],
  ...['0.5', '450001', '12abc', '1.000'].map((text): [Pricing, string] => [pricing([plan(text)]), RANGE]),
  [pricing([plan('499'), plan('1,00,000', 'yearly')]), undefined],
  [pricing([plan('499'), plan('0', 'yearly')]), `₹0 for yearly subscription: ${RANGE}`],
  [pricing([plan('499', 'custom')]), 'Please set number of days'],
  [pricing([plan('499'), plan('99', 'custom', 0)]), '₹99 for 0 day subscription: Please set number of days'],
  [pricing([plan('499', 'custom', '30'), plan(99, 'custom', 30)]), 'Payment period for 30 days already exists'],
  [pricing([plan('499', 'monthly', '30'), plan(99, 'custom', 30)]), undefined],
])('checkPlans case %#', (given, message) => {
  expect(checkPlans(given)).toBe(message);
});

test('a picker offers the unused periods, its own and "custom"', () => {
  const two = pricing([plan('1'), plan(2, 'yearly')]);
  expect(getDurationItems(two, 'monthly').map(({ label }) => label)).toEqual([
    'Monthly',
    'Quarterly',
    'Semi Annual',
    'Custom',
  ]);
  expect(newDraft(two).channelPeriod).toBe('quarterly');
  expect(newDraft(pricing([...two.plans, plan(3, 'quarterly'), plan(4, 'semi annual')])).channelPeriod).toBe('custom');
});

test.each<[Omit<PlanDraft, 'index'>, boolean]>([
  [plan('1'), true],
  [plan('0'), false],
  [plan('12abc'), false],
  [{ ...plan('99'), channelPeriod: '' }, false],
  [plan('99', 'custom', '0'), false],
  [plan('99', 'custom', '1'), true],
])('the bundle %j can be saved: %s', (draft, isComplete) => {
  expect(isCompleteDraft({ ...draft, index: null })).toBe(isComplete);
});

test('a new bundle gets whole numbers; an edited one keeps the typed text and loses its id', () => {
  const loaded = pricingOf([plan(499), { ...plan(99, 'custom', 30), planID: 'b' }]);
  const added = withBundle(loaded, { ...plan('12.5', 'custom', '1'), index: null }).plans[2]!;
  expect(added).toEqual(plan(12, 'custom', 1));
  expect(bundleText(added)).toBe('₹12 for 1 day subscription');

  const edited = { ...loaded.plans[1]!, channelPrice: '120', index: 1 };
  expect(checkRepeatedDays(loaded.plans, edited, 1)).toBeUndefined();
  expect(checkRepeatedDays(loaded.plans, edited, null)).toBe('Payment period for 30 days already exists');
  expect(withBundle(loaded, edited).plans[1]).toEqual(plan('120', 'custom', 30));
});

test('a stored list is sent back with its fields, the one-time price last', () => {
  const yearly = { ...plan(4999, 'yearly'), planID: 'y', discountPercentage: 16 };
  const oneTime = { ...plan(499, 'one time'), planID: 'o' };
  const extra = { channelTrialPeriod: 0 };
  expect(buildPlanList(pricingOf([oneTime, yearly]), extra)).toEqual([
    { ...yearly, channelPrice: '4999' },
    plan('499', 'one time'),
  ]);
  expect(buildPlanList(pricingOf([oneTime]))).toEqual([plan('499', 'one time')]);
  expect(buildPlanList(pricing([plan('1,000')], '1,00,000'))).toEqual([plan('1000'), plan('100000', 'one time')]);
  expect(buildPlanList(pricingOf([oneTime]), extra)).toEqual([{ ...plan('499', 'one time'), ...extra }]);
});

test('a plan without a period is not shown, and is sent back unchanged', () => {
  const broken = { channelPrice: 699 } as PlanInput;
  const loaded = pricingOf([broken, plan(900, 'yearly'), broken]);
  expect(loaded.plans).toEqual([plan('900', 'yearly')]);
  expect(buildPlanList(loaded)).toEqual([broken, plan('900', 'yearly'), broken]);
});

test('an "unsaved" plan is neither shown nor validated, and is sent back unchanged', () => {
  const unsaved = { ...plan(0), status: 'unsaved' as const };
  const loaded = pricingOf([unsaved, plan(900, 'yearly')], { hidesUnsaved: true });
  expect(loaded.plans).toEqual([plan('900', 'yearly')]);
  expect(checkPlans(loaded)).toBeUndefined();
  expect(buildPlanList(loaded)).toEqual([unsaved, plan('900', 'yearly')]);

  const alone = pricingOf([unsaved, plan(499, 'one time')], { hidesUnsaved: true });
  expect(alone.plans[0].channelPeriod).toBe('quarterly');
  expect(buildPlanList(alone)).toEqual([unsaved, plan('499', 'one time')]);
});
