import { amountOf } from './tips';

test.each([
  ['12.75', 12],
  ['1,000', 1000],
  ['1,00,000.50', 100000],
  ['5, thanks', undefined],
  ['1.000', undefined],
  ['0.5', undefined],
  ['-5', undefined],
  ['', undefined],
])('the amount %j sends %s', (text, amount) => expect(amountOf(text)).toBe(amount));
