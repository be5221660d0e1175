import { accessOf, instalmentNote, packageRefOf, priceOf, progressOf, saleOf } from './cardRules';

const expiry = '2030-03-07T12:00:00';

test.each([
  [{ purchased_flag: true, period_type: 'one time' }, 'Access unlocked', 'Valid for', 'Lifetime', undefined],
  [{ purchased_flag: true, expiry }, 'Access unlocked', 'Valid till', 'Mar 7, 2030', undefined],
  [
    { purchased_flag: true, is_subscription_about_to_expire: true, expiry },
    'Subscription Expiring Soon',
    'Valid till',
    'Mar 7, 2030',
    '#BC7100',
  ],
  [
    { is_previously_purchased: true, is_subscription_expired_within_n_days: true, expiry },
    'Subscription Expired',
    'Expired On',
    'Mar 7, 2030',
    '#B82E2A',
  ],
])('a package with %j', (record, text, label, value, color) => {
  expect(accessOf(record)).toMatchObject({ ribbon: { text }, label, value, color });
});

test('a package that was never bought, or ended long ago, has no ribbon', () => {
  expect(accessOf({})).toBeUndefined();
  expect(accessOf({ is_previously_purchased: true, expiry })).toBeUndefined();
});

test('a package reference falls back to the other id and code', () => {
  expect(packageRefOf({ id: 'a', name: 'A', c_url_identifier: 'c' })).toMatchObject({ id: 'a', refCode: 'c' });
});

test.each([
  [{ plans: [{ channelPrice: 150000 }], price: 5 }, '₹1,50,000'],
  [{ plans: [{ channelPrice: 0 }], price: 5 }, '₹0'],
  [{ plans: [], price: 499.5 }, '₹499.5'],
  [{}, ''],
])('the price of %j', (item, text) => expect(priceOf(item)).toBe(text));

test.each([
  ['completed', 100, 'View course'],
  ['in_progress', 60, 'Continue learning'],
  ['yet_to_start', 0, 'Start learning'],
] as const)('a course that is %s', (course_completion_status, percent, action) => {
  expect(progressOf({ course_completion_status, course_completion_percent: 60 })).toEqual({ percent, action });
});

test.each([
  [0.2, 1],
  [33.333333, 33],
  [99.8, 99],
  [100, 100],
  [undefined, 0],
])('%s %% of a course is shown as %i', (course_completion_percent, percent) => {
  expect(progressOf({ course_completion_status: 'in_progress', course_completion_percent }).percent).toBe(percent);
});

test.each([
  [{}, { fromOfferings: true }, '** Instalment option available'],
  [{ payment_mode: 'INSTALLMENT' }, { fromPurchases: true }, '** Ongoing Instalments'],
  [{ payment_mode: 'INSTALLMENT', installment_completed: true }, { fromPurchases: true }, ''],
  [{ payment_mode: 'FULL_PAYMENT' }, { fromPurchases: true }, ''],
])('instalments of %j in %j', (course, context, note) => {
  expect(instalmentNote({ is_installment_enabled: true, ...course }, context)).toBe(note);
});

test('a sale shows its saving and first coupon', () => {
  const course = { price: 750, list_price: 1000, default_currency: 'USD' };
  expect(saleOf({ ...course, coupons: [] })).toEqual({
    price: '$750',
    listPrice: '$1,000',
    saving: '25% Off',
    coupon: '',
  });
  expect(saleOf({ ...course, coupons: [{ discount_percentage: 10 }] }).coupon).toBe('Additional 10% OFF');
  expect(saleOf({ ...course, coupons: [{ discounted_price: 5 }] }).coupon).toBe('Additional $ 5 OFF');
});
