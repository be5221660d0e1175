import { buyerSummary, type Line, subscriberSummary, subscriptionLines } from './summary';

const row = { _id: 'a', user_name: 'Asha', phone: '+91555', email: '' };
const texts = (lines: Line[]) => lines.map(({ text }) => text);

it.each([
  [0, 0, true],
  ['0', '0', true],
  [0, 4, false],
  [undefined, undefined, false],
])('with %p active and %p expired subscriptions, empty is %p', (active, expired, isEmpty) => {
  const details = { fetchActiveSubscriptionsCount: active, fetchExpiredSubscriptionsCount: expired };
  expect(subscriberSummary(details as never).isEmpty).toBe(isEmpty);
});

it('lists lifetime subscribers last, and has no list without either kind', () => {
  const lifetime = { fetchActiveSubscriptionsLifeTimeAccess: [row] };
  const { rows } = subscriberSummary({
    ...lifetime,
    fetchActiveSubscriptions: [{ ...row, subscription_end_date: '5 May' }],
  });
  expect(rows?.map(({ lines }) => texts(lines))).toEqual([
    ['Asha', '+91555', '5 May (Ending Date)'],
    ['Asha', '+91555', 'Lifetime access'],
  ]);
  expect(subscriberSummary(lifetime).rows).toHaveLength(1);
  expect(subscriberSummary({ fetchActiveSubscriptions: [] }).rows).toEqual([]);
  expect(subscriberSummary({ fetchActiveSubscriptionsLifeTimeAccess: [] }).rows).toBeUndefined();
  expect(subscriberSummary({ fetchActiveSubscriptionsLifeTimeAccess: null as never }).rows).toBeUndefined();
});

it('leaves a missing total and a missing purchase date blank', () => {
  const { counters, rows, isEmpty } = buyerSummary({ fetchLatestSoldWebinars: [row] });
  expect([isEmpty, counters[0]?.value, texts(rows![0]!.lines)]).toEqual([false, '', ['Asha', '+91555']]);
  expect(buyerSummary({ fetchTotalSubscriptions: 12345678 }).counters[0]?.value).toBe('1,23,45,678');
});

it.each([
  ['Active', 'monthly', ['Expiring on 5 May']],
  ['active', 'One Time', ['Lifetime access']],
  ['expired', 'monthly', ['Expired on 5 May']],
  ['expired', 'one time', []],
])('describes an %s %s subscription', (status, plan_period_type, rest) =>
  expect(texts(subscriptionLines({ id: '1', status, plan_period_type, end_at: '5 May' }))).toEqual([
    `Subscription is ${status}`,
    ...rest,
  ]),
);
