import { isEmail, isURL } from './checks';
import { convertToLocalString, formatCount, numberLocalisation } from './numbers';
import { convertSecondsToHumanReadableFormat, getOrdinal, shortenCity } from './words';

test.each([
  [0, '0'],
  [999.995, '1,000'],
  [1.005, '1'],
  [0.125, '0.13'],
  [450000, '4,50,000'],
  [1234567.891, '12,34,567.89'],
  [-1234.5, '-1,234.5'],
  [-0.001, '0'],
  ['1,500', '1'],
  [' 42.10', '42.1'],
  [undefined, ''],
])('formats the amount %p as "%s"', (value, text) => expect(numberLocalisation(value)).toBe(text));

test.each([
  [999.5, '999.5'],
  [-1500, '-1500'],
  [1005, '1k'],
  [1995, '2k'],
  ['1500', '1.50k'],
  [999994, '999.99k'],
  [999999, '1000k'],
  [1000000, '1m'],
  [1500000000, '1.50b'],
  [undefined, ''],
])('formats the count %p as "%s"', (count, text) => expect(formatCount(count)).toBe(text));

test('limits, durations, positions and cities', () => {
  expect([0, undefined, 1234.5678, '1500'].map(convertToLocalString)).toEqual(['', '', '1,234.568', '1500']);
  expect([undefined, 45.9, 75, 3725, 360000].map((seconds) => convertSecondsToHumanReadableFormat(seconds))).toEqual([
    '0 secs',
    '45 secs',
    '01 m 15 s',
    '01h 02m',
    '100h 00m',
  ]);
  expect([1, 2, 3, 4, 11, 12, 13, 21, 101, 111].map(getOrdinal)).toEqual(
    '1st 2nd 3rd 4th 11th 12th 13th 21st 101st 111th'.split(' '),
  );
  expect(['Pune, Maharashtra, India', 'Puducherry, India', 'Singapore'].map(shortenCity)).toEqual([
    'Pune, India',
    'Puducherry',
    'Singapore',
  ]);
});

test('validates URLs and email addresses', () => {
  const links = ['example.com', 'HTTP://10.0.0.1:8080/a_b/c?d=e&f#g', 'https://a.b-c.example.org/x/'];
  expect(links.filter((text) => !isURL(text))).toEqual([]);
  const others = ['localhost', 'example.c', 'example .com', '-a.com', 'https://example.com/a b', ''];
  expect(others.filter(isURL)).toEqual([]);
  expect(['Kabir@Example.com', 'a.b@[10.0.0.1]', '"a b"@x.org'].filter((text) => !isEmail(text))).toEqual([]);
  expect(['a..b@x.org', 'a@example', 'a b@x.org', undefined].filter(isEmail)).toEqual([]);
});
