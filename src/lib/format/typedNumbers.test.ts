import { readAmount, readDecimal, readInteger, ungrouped } from './typedNumbers';

test.each<[string | number | null, number]>([
  ['499', 499],
  [' +499 ', 499],
  [499.5, 499.5],
  ['.5', 0.5],
  ['12.', 12],
  ['-5', -5],
  ['1,000', 1000],
  ['1,00,000', 100000],
  ['1,23,45,678.90', 12345678.9],
  ['12,345,678', 12345678],
  ['1 000', 1000],
  ['', 0],
  ['  ', 0],
  [null, 0],
  ['1.000', NaN],
  ['1.000.000', NaN],
  ['299,50', 299.5],
  ['12,5', 12.5],
  ['1 000,5', 1000.5],
  ['1,00,00', NaN],
  ['1,000,5', NaN],
  [',000', NaN],
  ['12abc', NaN],
  ['₹1,499', 1499],
  ['₹ 12', 12],
  ['Rs. 500/-', 500],
  ['500/-', 500],
  ['$4.50', 4.5],
  ['१,४९९', 1499],
  ['500/', NaN],
  ['₹', NaN],
  ['1e5', NaN],
  ['0x10', NaN],
  ['1.2.3', NaN],
  ['.', NaN],
  ['-', NaN],
  ['Infinity', NaN],
])('the amount %j reads as %s', (typed, amount) => {
  expect(readAmount(typed)).toBe(amount);
  expect(readInteger(typed)).toBe(Math.trunc(amount));
});

test('a decimal that is no amount can have three places', () => expect(readDecimal('3.875')).toBe(3.875));

test('a number that is sent as text loses only its grouping', () => {
  const typed = ['₹1,00,000.50', ' 1 000 ', '₹299,50', '', 1000, null];
  expect(typed.map(ungrouped)).toEqual(['100000.50', '1000', '299.50', '', 1000, null]);
});
