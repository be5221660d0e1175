import { planAddress } from './checkout';

test('a plan’s URL escapes external input and requires the record’s host', () => {
  const record = { c_url_prefix: 'pay.example/jgp/', c_url_identifier: 'abc' };
  expect(planAddress(record, { planID: 'p1' })).toBe('https://pay.example/jgp/abc?planID=p1&code=&ref=');
  expect(planAddress(record, { planID: 'p1', code: '50%', ref: 'x&planID=p0#' })).toBe(
    'https://pay.example/jgp/abc?planID=p1&code=50%25&ref=x%26planID%3Dp0%23',
  );
  expect(planAddress({ c_url_identifier: 'abc' }, { planID: 'p1' })).toBeUndefined();
});
