import { toggled } from '@/lib/lists';

import { firstOf, hasAll, toggleAll } from './feedChoice';

const all = ['a', 'b', 'c'];

test('"All feeds" is ticked exactly while every space is, and unticking it empties the choice', () => {
  const byHand = toggled(toggled(['b'], 'c'), 'a');
  expect(byHand).toEqual(['b', 'c', 'a']);
  expect([hasAll(byHand, all), hasAll(toggled(byHand, 'c'), all)]).toEqual([true, false]);
  expect([toggleAll(['b'], all), toggleAll(byHand, all)]).toEqual([all, []]);
});

test('five spaces all show, six are cut to four', () => {
  expect([5, 6].map((length) => firstOf(Array.from({ length })).length)).toEqual([5, 4]);
});
