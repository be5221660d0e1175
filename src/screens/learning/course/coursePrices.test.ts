/*
 * Runs the price and coupon functions on tables of input and expected output. A fee row holds
 * price, currency, GST flag and coupon, then the former total, the payable total and the GST note.
 * The currency varies between rows because the rounding depends on it.
 */
import { couponLabel, feeOf, judgeCoupon, validityText } from './coursePrices';

const percent = { code: 'TEN', discount_percentage: 10 };
const flat = (discounted_price: number) => ({ code: 'FLAT', discounted_price });

test.each([
  [999, 'INR', true, undefined, [undefined, '₹1,179', '( ₹999 + 18% GST )']],
  [999, 'INR', true, percent, ['₹1,179', '₹1,061', '( ₹900 + 18% GST )']],
  [100, 'USD', true, percent, ['$118', '$106.2', '( $90 + 18% GST )']],
  [999, undefined, true, percent, ['*1,179', '*1,060.94', '( *899.1 + 18% GST )']],
  [99, 'INR', false, flat(500), ['₹99', '₹0', undefined]],
  // 150 * 1.18 and 100 * (1 - 0.41) are slightly above a whole number in floating point.
  [150, 'INR', true, undefined, [undefined, '₹177', '( ₹150 + 18% GST )']],
  [100, 'INR', false, { ...flat(5), discount_percentage: 41 }, ['₹100', '₹59', undefined]],
])('%d %s, GST %s, coupon %j', (price, currency, is_gst_needed_explicitly, coupon, expected) => {
  // 999 * 1.18 = 1178.82 shows as ₹1,179. With 10 % off, 899.1 * 1.18 = 1060.938 becomes ₹1,061 in
  // rupees but *1,060.94 without a currency.
  const { former, payable, gstNote } = feeOf({ price, currency, is_gst_needed_explicitly }, coupon);
  expect([former, payable, gstNote]).toEqual(expected);
});

const noFlat = { refusal: 'FLAT coupons are not supported, please enter a valid code.' };

test.each([
  [percent, 'USD', percent],
  [flat(5), 'INR', flat(5)],
  [flat(5), 'EUR', noFlat],
  [undefined, 'USD', noFlat],
  [{ code: 'NONE' }, 'INR', undefined],
])('the coupon %j on a course in %s', (coupon, currency, expected) => {
  // In USD and EUR even an undefined coupon yields the refusal, whereas in INR a coupon without
  // any discount yields undefined.
  expect(judgeCoupon(coupon, currency)).toEqual(expected);
});

test('labels coupons and validity', () => {
  expect([percent, flat(1500)].map((coupon) => couponLabel(coupon, 'INR'))).toEqual([
    'TEN - 10 % OFF!',
    'FLAT - ₹1,500 OFF!',
  ]);
  expect([1, 45, 365].map(validityText)).toEqual(['1 day', '45 days', '1 year']);
});
