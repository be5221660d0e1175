import type { CoinLedgerEntry } from '@/api/community/leaderboard';

import { entryTime, nextSkip, walletOf } from './ledger';

const entry = (_id: string, event_value = 'other') => ({ _id, name: _id, event_value }) as CoinLedgerEntry;

test('merges a month across pages, and keeps what a later page leaves out', () => {
  const first = {
    current_user_score: { coins: 1500 },
    coin_details: { image: 'coin' },
    config_data: [{ value: 'post', name: 'Posted' }],
    monthly_batched_ledger: { '2024-04-01': [entry('a', 'post')], '2024-03-01': [entry('b')] },
  };
  const second = { monthly_batched_ledger: { '2024-03-01': [entry('b'), entry('c')], '2024-02-01': [] } };
  const { items, ...rest } = walletOf([first, second, {}]);
  expect(items.map((item) => ('month' in item ? item.month : [item.row.title, item.row.isLast]))).toEqual([
    'Apr 2024',
    ['Posted', true],
    'Mar 2024',
    ['b', false],
    ['c', true],
  ]);
  expect(rest).toEqual({ score: { coins: 1500 }, coin: 'coin', criteria: first.config_data });
});

test('only a full page has a next one', () => {
  const page = (count: number) => ({
    monthly_batched_ledger: { a: [entry('a')], b: Array(count - 1).fill(entry('b')) },
  });
  expect([page(15), page(14), {}].map((last) => nextSkip(last, [], 15))).toEqual([30, undefined, undefined]);
});

test('writes the day with its ordinal', () => expect(entryTime('2024-04-22T15:04')).toBe('22nd Apr 24, 03:04 PM'));
