import { currentParams } from '@/navigation/rootNavigation';

import { planAddress } from './checkout';

jest.mock('@/navigation/rootNavigation', () => ({ currentParams: jest.fn() }));

test('a plan’s URL escapes external input and requires the record’s host', () => {
  const record = { c_url_prefix: 'pay.example/jgp/', c_url_identifier: 'abc' };
  expect(planAddress(record, 'p1', undefined)).toBe('https://pay.example/jgp/abc?planID=p1&code=&ref=');
  jest
    .mocked(currentParams)
    .mockReturnValue({ refCode: 'abc', ref: 'x&planID=p0#', sub1: 'a b', sub2: 'x'.repeat(101) });
  expect(planAddress(record, 'p1', '50%')).toBe(
    'https://pay.example/jgp/abc?planID=p1&code=50%25&ref=x%26planID%3Dp0%23&sub1=a%20b',
  );
  expect(planAddress({ c_url_identifier: 'abc' }, 'p1', undefined)).toBeUndefined();
});
