import type { SubscriptionExtendDetails } from '@/api/account/subscriptions';

import { summaryOf } from './subscriptionRules';

const NOW = Date.parse('2024-02-01T12:00:00');
const running = { _id: 's1', status: 'active', end_at: '2024-03-07T12:00:00' };

test.each([
  ['running', running, {}, ['Active', 'Mar 7, 2024'], true, 's1'],
  ['unpublished', running, { c_published_flag: false }, ['Active', 'Mar 7, 2024'], false, 's1'],
  [
    'ended',
    { ...running, status: 'past due', end_at: '2024-01-07T12:00:00' },
    {},
    ['Past Due', 'Jan 7, 2024'],
    true,
    undefined,
  ],
  ['without an end', { ...running, end_at: undefined }, {}, ['Active', '-'], false, undefined],
  ['missing', undefined, {}, ['-', '-'], false, undefined],
])('a subscription that is %s', (_name, currentSubObj, channelDetail, values, canExtend, stoppableID) => {
  const summary = summaryOf({ currentSubObj, channelDetail } as SubscriptionExtendDetails, NOW);
  expect({ ...summary, rows: summary.rows.map(({ value }) => value) }).toEqual({
    rows: values,
    canExtend,
    stoppableID,
  });
});
