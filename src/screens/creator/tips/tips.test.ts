import { amountOf, rupees } from './tips';

test.each([
  ['12.75', 12],
  [' +5abc', 5],
  ['1,000', 1000],
  ['1,00,000.50', 100000],
  ['5, thanks', 5],
  ['0.5', undefined],
  ['-5', undefined],
  ['', undefined],
])('the amount %j sends %s', (text, amount) => expect(amountOf(text)).toBe(amount));

test('formats rupees with Indian grouping and without a sign', () => {
  expect([100000, 12345.678, -50].map(rupees)).toEqual(['₹1,00,000', '₹12,345.68', '₹50']);
});
