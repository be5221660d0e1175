import { expect, test } from '@jest/globals';

import { firstOf, hasAll, toggle, toggleAll } from './feedChoice';

const all = ['a', 'b', 'c'];

test('"All feeds" is ticked exactly while every space is, and unticking it empties the choice', () => {
  const byHand = toggle(toggle(['b'], 'c'), 'a');
  expect(byHand).toEqual(['b', 'c', 'a']);
  expect([hasAll(byHand, all), hasAll(toggle(byHand, 'c'), all)]).toEqual([true, false]);
  expect([toggleAll(['b'], all), toggleAll(byHand, all)]).toEqual([all, []]);
});

test('five spaces all show, six are cut to four', () => {
  expect([5, 6].map((length) => firstOf(Array.from({ length })).length)).toEqual([5, 4]);
});
