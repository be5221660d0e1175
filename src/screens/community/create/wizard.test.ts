import type { CommunityPlan } from '@/api/community/communities';

import { addTitle, offeredCategories, termsOf, warningsOf } from './draft';
import { cleanIdentifier, hasForbiddenCharacter } from './identifier';
import { daysText, offeredPeriods, planOf, problemOf, withPlan } from './plans';

const plan = (period: string | undefined, price: string, days: string) => planOf({ period, price, days });

test.each([
  [' money_2.0 ', 'money_2.0', false],
  ['पैसा', 'पैसा', false],
  ['a⭐\uFE0Fb👨‍👩‍👧🇮🇳1\uFE0F\u20E3 😀', 'ab', false],
  ['a b', 'a b', true],
  ...[...'`~-"\'!@#$%^&*()+=[]{}|\\<>,?/;:'].map((mark) => [`a${mark}`, `a${mark}`, true] as [string, string, boolean]),
])('the identifier %j becomes %j; forbidden: %s', (typed, cleaned, isForbidden) => {
  expect(cleanIdentifier(typed)).toBe(cleaned);
  expect(hasForbiddenCharacter(cleaned)).toBe(isForbidden);
});

test('an own title goes first and is selected; a known one toggles; a blank one adds nothing', () => {
  const offered = [{ key: 'funds', value: 'Funds' }];
  const draft = { categories: ['funds'] };
  const added = addTitle(draft, offered, ' Coach ');
  expect(added).toEqual({ categoriesBlob: [{ key: 'Coach', value: 'Coach' }], categories: ['Coach', 'funds'] });
  expect(addTitle(draft, offered, 'Funds')).toEqual({ categories: [] });
  expect(addTitle(draft, offered, '  ')).toEqual({});
  const late = [...offered, { key: 'coach', value: 'Coach' }];
  expect(offeredCategories(added, late).map(({ key }) => key)).toEqual(['Coach', 'funds']);
});

test('a plan needs a period, a price up to the limit and, if custom, its days', () => {
  expect(plan('Monthly', '4,50,000', '45')).toEqual({ period: 'Monthly', price: '450000', days: '30' });
  expect(plan('Custom', '4999.50', '030')).toEqual({ period: 'Custom', price: '4999', days: '30' });
  expect(['0', '1.000', '12abc'].map((price) => plan('Monthly', price, '')).filter(Boolean)).toEqual([]);
  expect(plan('Monthly', '450001', '')).toBeUndefined();
  expect(plan('Monthly', '', '')).toBeUndefined();
  expect(plan('Custom', '5', '')).toBeUndefined();
  expect(plan(undefined, '5', '7')).toBeUndefined();
});

test('plans are sorted by length, lifetime last, and no length is listed twice', () => {
  const plans = [plan('Lifetime', '9', ''), plan('Custom', '9', '20000'), plan('Weekly', '9', '')].reduce<
    CommunityPlan[]
  >((list, plan) => withPlan(list, plan!)!, []);
  expect(plans.map(daysText)).toEqual(['7 days', '20000 days', 'Unlimited days']);
  expect(plans[2]?.days).toBe(10000);
  expect(problemOf(plans, { period: 'Custom', price: '1', days: '7' })?.message).toMatch('already exists');
  expect(problemOf(plans, { period: 'Custom', price: '1', days: '8' })).toBeUndefined();
  expect(offeredPeriods(plans)).toEqual(['Monthly', '3 Months', '6 Months', '1 Year', 'Custom']);
});

test('a free community sends none of the listed plans, and no unconfirmed questions', () => {
  const draft = { communityType: 'FREE', communityPlans: [plan('Weekly', '9', '')!], questionSlots: ['Why?'] };
  expect(termsOf(draft)).toEqual({ is_paid_community: false, community_type: 'FREE', subscription_plans: [] });
});

test('short and repeated questions get warnings; empty slots none', () => {
  const questions = ['Why', 'Why', '', '', '     '];
  expect(questions.map((_, slot) => warningsOf(questions, slot))).toEqual([
    ['Enter a minimum of 5 characters'],
    ['Enter a minimum of 5 characters', 'This question already exists'],
    [],
    [],
    [],
  ]);
});
