import { couponText, periodLabel, priceToPay, rupees } from './prices';

const percent = (discount_percentage: number) => ({ code: 'OFF', discount_percentage });
const flat = (discounted_price: number) => ({ code: 'SAVE100', discounted_price });

test.each([
  [499, undefined, '₹499'],
  [499.99, undefined, '₹499'],
  ['150000', undefined, '₹1,50,000'],
  [undefined, undefined, '₹0'],
  [499, flat(100), '₹399'],
  [499, flat(499), '₹1'],
  [499, flat(600), '₹1'],
  [499, percent(33), '₹334'],
  [499, percent(100), '₹1'],
  [500, percent(80), '₹100'],
  [499, { ...flat(100), discount_percentage: 0 }, '₹399'],
])('%p with the coupon %j costs %s', (price, coupon, text) => {
  expect(rupees(priceToPay(price, coupon))).toBe(text);
});

test('a price can be rounded up instead', () => {
  expect([priceToPay(999, percent(15), Math.ceil), priceToPay(1.1 * 100, flat(10), Math.ceil)]).toEqual([850, 100]);
});

test('formats coupons and periods', () => {
  expect([flat(100), percent(33)].map(couponText)).toEqual(['SAVE100 - FLAT ₹100 OFF!', 'OFF - 33% OFF!']);
  expect(periodLabel({ channelPeriod: 'custom', channelDays: 45 })).toBe('for 45 days');
  expect(periodLabel({ channelPeriod: 'monthly', channelDays: 45 })).toBe('for 1 month');
  expect(periodLabel({ channelPeriod: 'weekly' as never })).toBeUndefined();
});

test('formats rupees with Indian grouping and without a sign', () => {
  expect([100000, 12345.678, -50].map(rupees)).toEqual(['₹1,00,000', '₹12,345.68', '₹50']);
});
