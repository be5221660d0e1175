import type { OfferEntry } from '@/api/account/coupons';

import { changeOf, editors, endTimesOf, formOf, type OfferForm, problemOf, requestOf, START_TIMES } from './offerForm';

const { lockedMessage, subscription } = editors;
const form = (fields: Partial<OfferForm>) => ({ ...formOf(), code: 'Save10', discount: '10', ...fields });
const flat = (discount: string) => ({ type: 'value' as const, discount });

const LETTERS = 'Coupon code can only contain a-z, 0-9!';
const PERCENT = 'Discount percentage should be between 0% and 99%';
const FLAT = 'Discount value should be between ₹ 1 and offering price';

test.each<[Partial<OfferForm>, string | undefined]>([
  [{ code: '  ', discount: '' }, LETTERS],
  [{ code: 'café' }, LETTERS],
  [{ code: '' }, 'Please add coupon code'],
  [{ code: 'ab' }, 'Coupon code can not be less than 3 characters'],
  [{ code: 'abc' }, undefined],
  [{ code: 'a'.repeat(15) }, undefined],
  [{ code: 'a'.repeat(16) }, 'Coupon code can not be more than 15 characters'],
  [{ discount: '99' }, undefined],
  [{ discount: ' 0.5 ' }, undefined],
  [{ discount: '33.333' }, undefined],
  [{ discount: '20 % ' }, undefined],
  [{ discount: '%' }, PERCENT],
  [{ discount: '0' }, PERCENT],
  [{ discount: '99.5' }, PERCENT],
  [{ discount: '12abc' }, PERCENT],
  [flat('1'), undefined],
  [flat('0.5'), FLAT],
  [flat('1,199'), undefined],
  [flat('1,200'), FLAT],
])('both editors check %j', (fields, problem) => {
  expect(problemOf(form(fields), '1,200', lockedMessage)?.message).toBe(problem);
  expect(problemOf(form(fields), 1200, subscription)?.message).toBe(problem);
});

test.each([
  [lockedMessage, 'Please select discount value'],
  [subscription, 'Please add discount value'],
])('the editors differ on an empty discount (%#)', (editor, empty) => {
  expect(problemOf(form({ discount: '' }), 500, editor)?.message).toBe(empty);
  expect(problemOf(form(flat('5')), undefined, editor)?.message).toBe(FLAT);
});

test('a request has one discount, and null for no end', () => {
  const start = START_TIMES.find(({ label }) => label === 'In 1 day')!.value;
  expect(requestOf(form({ ...flat('1,00,000'), start, end: 604800000 }))).toMatchObject({
    codeName: 'Save10',
    startDate: 86400000,
    endDate: 604800000,
    discountByPrice: 100000,
    discountValue: null,
  });
  expect(requestOf(form({ discount: '33.333%' }))).toMatchObject({
    endDate: null,
    discountByPrice: null,
    discountValue: 33.333,
  });
});

test.each([
  [undefined, 'Never', null],
  [3600000, '1 hour', 3600000],
  [1798761600000, 'Unchanged', 1798761600000],
])('a stored end of %s shows as "%s" and is sent back', (end_time_ms, label, endDate) => {
  const offer = { view: 'Private', end_time_ms } as OfferEntry;
  expect(endTimesOf(offer).find(({ value }) => value === formOf(offer).end)?.label).toBe(label);
  expect(changeOf(formOf(offer))).toEqual({ view: 'Private', endDate });
});

test('an offer without a length keeps its end', () => {
  const offer = { start: '2030-01-01T10:00:00Z', end: '2030-01-06T10:00:00Z' } as OfferEntry;
  expect(changeOf(formOf(offer)).endDate).toBe(432000000);
});
