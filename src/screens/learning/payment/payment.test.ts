/*
 * Checks the rules for instalments, prices, coupons and access, which are functions of a cohort,
 * an order and, where it matters, a time. The tests share a fixed time and four plans, so results
 * don't depend on the day they run. Small builders turn these into cohorts, orders and coupons,
 * and each test overrides just the fields it is about.
 */
import type { CohortRecord, InstallmentPlan } from '@/api/community/cohortRecords';
import type { PublicOffer } from '@/api/community/cohorts';

import {
  announcedPlanOf,
  bufferText,
  choiceFor,
  collapsedSteps,
  dateText,
  isSuspended,
  reminderOf,
  stepOf,
  timeLeft,
  toggleChoice,
} from './instalments';
import {
  afterCoupon,
  canPay,
  checkoutUrl,
  couponsFor,
  ONE_TIME,
  type Order,
  quoteOf,
  savingsMessage,
  statusStripOf,
} from './paymentRules';

/**
 * Defined apart from the app's own units, so a wrong value there makes tests fail instead of
 * cancelling out.
 */
const MINUTE = 60_000;
const DAY = 1440 * MINUTE;
/**
 * Months count from 0, so this is 5 March, at noon local time. Noon keeps the dates below stable:
 * a clock change moves the hour by one but not the day.
 */
const NOW = new Date(2024, 2, 5, 12).getTime();

/** Due in `days`, with a buffer of five. */
const plan = (_id: string, days: number, more?: Partial<InstallmentPlan>): InstallmentPlan => ({
  _id,
  price: 200,
  due_on_without_buffer: NOW + days * DAY,
  due_on: NOW + (days + 5) * DAY,
  buffer_days: 5,
  ...more,
});
/**
 * Seen from NOW, the buffer of A ended 35 days ago and that of B 5 days ago, while C is due in 20
 * days. So A is the next to pay, A and B are overdue, and B is instalment 3.
 */
const [paid, a, b, c] = [plan('P', -70, { is_paid: true }), plan('A', -40), plan('B', -10), plan('C', 20)];

/**
 * The overrides come last, so an installment_data among them replaces the plans argument. Without
 * overrides the viewer hasn't bought the cohort.
 */
const cohortWith = (more?: Partial<CohortRecord>, plans = [paid, a, b, c]): CohortRecord => ({
  _id: 'c',
  creatorID: 'me',
  c_url_prefix: 'shop.test/cohort/',
  c_url_identifier: 'ref',
  c_published_flag: true,
  c_status: 'PublishedAndSelling',
  is_course_ready_to_sell: true,
  currency: 'INR',
  price: 600,
  modules: [],
  installment_data: [{ _id: 'S', plans }],
  ...more,
});
/**
 * Without arguments no overdue instalment is chosen, and the order is for the next unpaid one, A.
 */
const instalments = (...selectedOverdue: InstallmentPlan[]): Order => ({ mode: 'instalment', selectedOverdue });
const percent = (discount_percentage: number, plan_id?: string) => ({ code: 'X', discount_percentage, plan_id });
/**
 * Here discounted_price is the amount taken off, not the price that remains.
 */
const flat = (discounted_price: number, plan_id?: string) => ({ code: 'X', discounted_price, plan_id });

// An instalment's share of a flat coupon follows its part of the cohort's price: 60 * 200 / 600 =
// 20, so 180 remain, or 360 for two. A coupon for B alone takes 25% of 200 off 400, which leaves
// 350, and a flat 300 stops at B's own 200.
test.each([
  ['percent, one-time', ONE_TIME, percent(10), 540],
  ['flat above the price', ONE_TIME, flat(900), 0],
  ["an instalment's share of a flat amount", instalments(), flat(60), 180],
  ['the shares of two instalments', instalments(a, b), flat(60), 360],
  ['percent for one of two', instalments(a, b), percent(25, 'B'), 350],
  ['flat for one of two, above its price', instalments(a, b), flat(300, 'B'), 200],
  ['for an instalment that is not chosen', instalments(a), percent(25, 'B'), 200],
  ['for a later instalment than the next', instalments(), percent(25, 'C'), 200],
  ['for the next instalment', instalments(), percent(25, 'A'), 150],
])('the price after a coupon: %s', (_name, order, coupon, expected) => {
  expect(quoteOf(cohortWith(), { ...order, coupon }).discountedPrice).toBe(expected);
});

test('a step loses its share of a flat coupon, and nothing if the cohort has no price', () => {
  // The share is 500 * 10000 / 30000 = 166.67, rounded to two decimals.
  expect(afterCoupon(cohortWith({ price: 30000 }), 10000, flat(500))).toBe(9833.33);
  // A price of 0 allows no share to be worked out, so the step keeps its 200.
  expect(afterCoupon(cohortWith({ price: 0 }), 200, flat(60))).toBe(200);
});

// GST adds 18%, and the bar rounds up: 600 less 10% is 540, with GST 637.2, shown as 638. The
// struck amount is the list price as it stands for a one-time payment, but the instalment with
// GST, 200 * 1.18 = 236, in the last row.
test.each([
  [{ price: 1000 }, ONE_TIME, { barAmount: '₹1,180', struckAmount: undefined }],
  [{ price: 104620.5 }, ONE_TIME, { barAmount: '₹1,23,453', gst: 18831.69, total: 123452.19 }],
  [{ list_price: 2999 }, { ...ONE_TIME, coupon: percent(10) }, { barAmount: '₹638', struckAmount: '₹2,999' }],
  [{ list_price: 2999, currency: 'USD' }, { ...instalments(), coupon: percent(10) }, { struckAmount: '$236' }],
])('amounts with GST for %j', (fields, order, expected) => {
  expect(quoteOf(cohortWith({ is_gst_needed_explicitly: true, ...fields }), order)).toMatchObject(expected);
});

test('the savings message names the instalment, and says when a coupon for another one counts', () => {
  // 25% of B's 200 is 50. The number in the text is the position among all plans, paid ones
  // included.
  expect(savingsMessage(cohortWith(), instalments(a, b), percent(25, 'B'))).toBe(
    'Coupon code X applied! You saved ₹50.00 on Instalment 3',
  );
  expect(savingsMessage(cohortWith(), instalments(a, b), percent(25, 'C'))).toContain(
    'You save ₹50.00 when you pay Instalment 4',
  );
});

// Chosen ids keep the order of choice and end in a comma, while the next instalment alone has
// none. The code is URL-encoded, which turns % into %25.
test.each([
  [ONE_TIME, '?code='],
  [{ ...ONE_TIME, coupon: { code: '50%OFF' } }, '?code=50%25OFF'],
  [instalments(), '?code=&installment_id=S&installment_plan_ids=A'],
  [instalments(b, a), '?code=&installment_id=S&installment_plan_ids=B,A,'],
])('checkout URL %#', (order, query) => {
  expect(checkoutUrl(cohortWith(), order)).toBe(`https://shop.test/cohort/ref${query}`);
});

test('the sheet lists only coupons for what is being paid', () => {
  const offers = [undefined, 'P', 'A', 'B'].map((plan_id): PublicOffer => ({
    _id: plan_id ?? 'all',
    code: '',
    type: 'InstallmentOffer',
    plan_id,
  }));
  // The one-time offer is added to every call, so each instalment case also shows that it is
  // filtered out.
  const idsFor = (order: Order, plans?: InstallmentPlan[]) =>
    couponsFor(cohortWith({}, plans), order, [...offers, { _id: 'once', code: '', type: 'ZoveCourseOffer' }]).map(
      ({ _id }) => _id,
    );
  expect(idsFor(ONE_TIME)).toEqual(['once']);
  // With nothing paid yet, the general coupon is listed beside the one for the first instalment.
  // The default plans, where P is paid, no longer list it.
  expect(idsFor(instalments(), [plan('P', 0), a])).toEqual(['all', 'P']);
  expect(idsFor(instalments())).toEqual(['A']);
  expect(idsFor(instalments(a, b))).toEqual(['A', 'B']);
});

test('a cohort in dollars recommends no flat coupon, which the check would refuse', () => {
  const offers = [
    { _id: 'flat', code: 'FLAT', type: 'ZoveCourseOffer', discounted_price: 10 },
    { _id: 'percent', code: 'TEN', type: 'ZoveCourseOffer', discount_percentage: 10 },
  ] as const;
  // The const tuple is readonly, so it is copied into an array that couponsFor accepts.
  const idsIn = (currency: string) => couponsFor(cohortWith({ currency }), ONE_TIME, [...offers]).map(({ _id }) => _id);
  expect([idsIn('INR'), idsIn('USD')]).toEqual([['flat', 'percent'], ['percent']]);
});

// After the fields come whether one can pay on the page, whether one can in the sheet, and the
// strip's label. A sold-out cohort still takes instalments from a member who has lost access, and
// a full payment whose access has ended can be made anew.
test.each<[Partial<CohortRecord>, boolean, boolean, string | undefined]>([
  [{}, true, true, undefined],
  [{ isOwner: true }, false, false, undefined],
  [{ c_status: 'SoldOut' }, false, false, 'Sold out'],
  [{ c_status: 'CompletedByZove' }, false, false, 'Sold out'],
  [{ c_status: 'SoldOut', purchased_on: NOW, payment_type: 'INSTALLMENT' }, false, true, 'Sold out'],
  [{ purchased_on: NOW, payment_type: 'FULL_PAYMENT' }, true, true, undefined],
  [{ c_status: 'SoldOut', purchasedFlag: true }, false, true, undefined],
  [{ is_course_ready_to_sell: false }, false, false, 'Processing'],
  [{ purchasedFlag: true, payment_type: 'FULL_PAYMENT' }, false, false, undefined],
  [{ purchasedFlag: true, installment_data: [{ plans: [paid] }] }, false, false, undefined],
])('who can pay: %j', (fields, onPage, inSheet, strip) => {
  const cohort = cohortWith(fields);
  expect([canPay(cohort, ONE_TIME, false), canPay(cohort, instalments(), true), statusStripOf(cohort)?.label]).toEqual([
    onPage,
    inSheet,
    strip,
  ]);
});

// The first row meets all conditions. Each other row breaks one: access is still there, nothing is
// left unpaid, or the payment was in full.
test.each<[Partial<CohortRecord>, boolean]>([
  [{ payment_type: 'INSTALLMENT' }, true],
  [{ payment_type: 'INSTALLMENT', purchasedFlag: true }, false],
  [{ payment_type: 'INSTALLMENT', installment_data: [{ plans: [paid] }] }, false],
  [{ payment_type: 'FULL_PAYMENT' }, false],
])('whether instalments bring access back: %j', (fields, expected) => {
  expect(isSuspended(cohortWith({ purchased_on: NOW, ...fields }))).toBe(expected);
});

// The line names the end of the buffer: due in 1 day plus 5 makes 11 March. Exactly at the due
// time statusOf no longer says Upcoming, so the step isn't marked as current. A buffer of 0 days
// drops the words on its expiry.
test.each([
  [plan('N', 1), 'current', 'Due on 11th Mar'],
  [plan('N', 0), 'upcoming', 'Due on 10th Mar'],
  [plan('N', -3), 'buffer', 'Buffer Unlocked. Due on 7th Mar'],
  [plan('N', -6), 'overdue', 'Buffer expired. Overdue since 4th Mar'],
  [plan('N', -6, { buffer_days: 0 }), 'overdue', 'Overdue since 4th Mar'],
  [plan('N', -6, { is_paid: true }), 'paid', 'Paid on -'],
])('step %#', (second, state, line) => {
  expect(stepOf([paid, second], second, NOW)).toEqual({ state, line });
});

test('the first step is due today, and a collapsed stepper shows the steps around the next one', () => {
  expect(stepOf([a, b], a, NOW)).toEqual({ state: 'current', line: 'Today' });
  // The first unpaid plan is at index 2, so the slice starts one before it, at 1.
  expect(collapsedSteps([paid, paid, a, b, c])).toEqual([paid, a, b]);
  expect(dateText(NOW, true)).toBe('5th Mar, 2024');
});

test('several overdue instalments are preselected, and leave from the end or once paid', () => {
  expect(choiceFor([paid, a, b, c], [], NOW)).toEqual(['A', 'B']);
  // B alone is overdue, and a single one isn't preselected.
  expect(choiceFor([paid, b], [], NOW)).toEqual([]);
  // Ids that are unknown or paid by now fall out of the earlier choice.
  expect(choiceFor([{ ...a, is_paid: true }, b], ['gone', 'A', 'B'], NOW)).toEqual(['B']);
  // A and B stay, as they aren't at the end; C leaves, and D is added.
  expect(['A', 'B', 'C', 'D'].map((id) => toggleChoice(['A', 'B', 'C'], id).join(''))).toEqual([
    'ABC',
    'ABC',
    'AB',
    'ABCD',
  ]);
  expect(toggleChoice(['A'], 'A')).toEqual(['A']);
});

test('the reminder starts a week before the due date and counts down to it, then to the end of the buffer', () => {
  // One minute more than seven days are left, which is still too early; exactly seven days count.
  expect(reminderOf(plan('N', 7), NOW - MINUTE)).toBeUndefined();
  expect(reminderOf(plan('N', 7), NOW)).toMatchObject({ isLate: false });
  expect(reminderOf(plan('N', -3), NOW)).toEqual({
    isLate: true,
    message: 'Buffer period unlocked! Please pay your due instalment.',
  });
  // 307.5 minutes are 5 hours and 7.5 minutes, and the half minute is cut off.
  expect(timeLeft(plan('N', 2), NOW - 307.5 * MINUTE)).toBe('2d:5h:7m');
  // The first is 2 days from the end of its buffer. The second is a day past it, and the time left
  // stops at zero.
  expect([-3, -6].map((days) => timeLeft(plan('N', days), NOW))).toEqual(['2d:0h:0m', '0d:0h:0m']);
  // 5 - 3.8 leaves 1.2 days, rounded up to 2.
  expect(bufferText(plan('N', -3.8), NOW)).toContain('for 2 days,');
});

test('only the first flagged instalment can be announced', () => {
  const flagged = (_id: string, buffer_days_nudge_seen: boolean) =>
    plan(_id, 0, { show_buffer_days_nudge: true, buffer_days_nudge_seen });
  expect(announcedPlanOf(cohortWith({}, [paid, flagged('A', false)]))?._id).toBe('A');
  // A has been seen already, and the search doesn't go on to B.
  expect(announcedPlanOf(cohortWith({}, [flagged('A', true), flagged('B', false)]))).toBeUndefined();
});
