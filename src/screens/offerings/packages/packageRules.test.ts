import type { PackagePlan } from '@/api/records';

import { listOf, planPrice, planTitle, updateOf } from './packageRules';

test.each<[PackagePlan['period'], number | undefined, string]>([
  ['monthly', undefined, 'monthly plan (30 days)'],
  ['semi annual', 0, 'semi annual plan (180 days)'],
  ['yearly', 366, 'yearly plan (366 days)'],
  ['one time', undefined, 'one time plan (unlimited days)'],
  ['custom', 45, 'custom plan (45 days)'],
  ['custom', undefined, 'custom plan'],
])('titles a %s plan of %s days', (period, days, title) => {
  expect(planTitle({ period, days })).toBe(title);
});

test('prices use Indian grouping in every currency', () => {
  const prices = [planPrice(150000, 'USD'), planPrice(1999.5, 'EUR'), planPrice(-5, 'GBP')];
  expect(prices).toEqual(['$1,50,000', '€1,999.5', '*5']);
});

// Each letter is a package id.
test.each`
  title                                | on       | listed   | hasNext  | held    | ticked   | add      | remove  | all
  ${'one of two is unticked'}          | ${true}  | ${'abc'} | ${false} | ${'ab'} | ${'b'}   | ${'b'}   | ${'a'}  | ${false}
  ${'all that held it are unticked'}   | ${true}  | ${'abc'} | ${false} | ${'ab'} | ${''}    | ${''}    | ${'ab'} | ${false}
  ${'one that holds it is not listed'} | ${true}  | ${'ab'}  | ${true}  | ${'z'}  | ${'za'}  | ${'za'}  | ${''}   | ${false}
  ${'a partial list is all ticked'}    | ${true}  | ${'ab'}  | ${true}  | ${''}   | ${'ab'}  | ${'ab'}  | ${''}   | ${false}
  ${'the whole list is ticked'}        | ${true}  | ${'abc'} | ${false} | ${'a'}  | ${'abc'} | ${'abc'} | ${''}   | ${true}
  ${'there are no packages'}           | ${true}  | ${''}    | ${false} | ${''}   | ${''}    | ${''}    | ${''}   | ${false}
  ${'the switch is off'}               | ${false} | ${'ab'}  | ${false} | ${'az'} | ${'ab'}  | ${''}    | ${'az'} | ${false}
`('the update when $title', ({ on, listed, hasNext, held, ticked, add, remove, all }) => {
  const list = listOf(
    [...listed].map((id) => ({ id, name: id })),
    hasNext,
  );
  expect(updateOf({ isPartOfPackage: on, held: [...held], ticked: [...ticked], list })).toEqual({
    ship_ids_to_add: [...add],
    ship_ids_to_remove: [...remove],
    is_all_packages_added: all,
    is_part_of_package: on,
  });
});
