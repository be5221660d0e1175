import { buildSettings } from '@/platform/buildValues';
import { openOutside } from '@/platform/openOutside';
import { tokenStorage } from '@/platform/tokenStorage';

import { openUrl, planAddress } from './checkout';

jest.mock('@/platform/openOutside', () => ({ openOutside: jest.fn(async () => true) }));

async function opened(url: string, token: string | null | false, paymentHost = 'pay.example') {
  Object.assign(buildSettings, { offeringHost: 'offers.example', paymentHost });
  jest.spyOn(tokenStorage, 'fetchToken').mockResolvedValue(token);
  await openUrl(url);
  return jest.mocked(openOutside).mock.lastCall![0];
}

test.each([
  ['https://offers.example/a?code=&ref=', 'a+b/c=', 'https://pay.example/a?code=&ref=&authToken=a+b/c=&autopay=1'],
  ['https://own.example/a', 't', 'https://own.example/a?authToken=t&autopay=1'],
  ['https://offers.example/a?ref=offers.example', null, 'https://pay.example/a?ref=offers.example&autopay=1'],
  ['http://own.example/a', 't', 'http://own.example/a?autopay=1'],
  ['https://offers.example/a', false, 'https://pay.example/a?autopay=1'],
] as const)('%s with the token %p opens %s', async (url, token, expected) => {
  expect(await opened(url, token)).toBe(expected);
});

test('the payment host can be a full URL', async () => {
  expect(await opened('https://offers.example/a', null, 'http://127.0.0.1:1/b')).toBe(
    'http://127.0.0.1:1/b/a?autopay=1',
  );
});

test('a plan’s URL escapes external input and requires the record’s host', () => {
  const record = { c_url_prefix: 'pay.example/jgp/', c_url_identifier: 'abc' };
  expect(planAddress(record, { planID: 'p1' })).toBe('https://pay.example/jgp/abc?planID=p1&code=&ref=');
  expect(planAddress(record, { planID: 'p1', code: '50%', ref: 'x&planID=p0#' })).toBe(
    'https://pay.example/jgp/abc?planID=p1&code=50%25&ref=x%26planID%3Dp0%23',
  );
  expect(planAddress({ c_url_identifier: 'abc' }, { planID: 'p1' })).toBeUndefined();
});
