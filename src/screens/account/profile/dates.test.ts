import { lastSeenText, shortDate, validityOf } from './dates';

const now = new Date(2026, 2, 1, 8, 0);
const at = (days: number, hours = 0) => new Date(now.getTime() + (days * 24 + hours) * 3_600_000).toISOString();

test.each([
  ['a time of today', new Date(2026, 2, 1, 7, 5), '7:05 AM'],
  ['the last minutes of the month before', new Date(2026, 1, 28, 23, 50), 'Yesterday'],
  ['two days ago', new Date(2026, 1, 27, 7, 0), '2 days ago'],
  ['almost a week ago', new Date(2026, 1, 22, 9, 0), '6 days ago'],
  ['a week ago', new Date(2026, 1, 22, 8, 0), 'February 22nd, 2026'],
  ['last year', new Date(2025, 10, 11), 'November 11th, 2025'],
])('last seen: %s', (_when, seen, text) => {
  // The whitespace before AM/PM varies with the locale data.
  expect(lastSeenText(seen.toISOString(), now.getTime()).replace(/\s/g, ' ')).toBe(text);
});

test('30 hours ago can be two calendar days ago', () => {
  const seen = new Date(2026, 1, 27, 21, 0).toISOString();
  expect(lastSeenText(seen, new Date(2026, 2, 1, 3, 0).getTime())).toBe('February 27th, 2026');
});

test.each([
  ['for good', true, at(-3), { label: 'Life time' }],
  ['without a date', false, undefined, undefined],
  ['with no real date', false, 'soon', undefined],
  ['over', undefined, at(0, -1), { label: 'Expired' }],
  ['one day and 20 hours', false, at(1, 20), { value: '44 hours', label: 'Expiring in', isSoon: true }],
  ['two days and 5 hours', false, at(2, 5), { value: '2 days', label: 'Expiring in', isSoon: true }],
  ['ten days and some hours', false, at(10, 9), { value: '10 days', label: 'Expiring in', isSoon: true }],
  ['eleven days', false, at(11), { value: '12 Mar, 26', label: 'Valid till' }],
])('validity of a purchase: %s', (_how, isLifetime, end, validity) => {
  expect(validityOf(isLifetime, end, now.getTime())).toEqual(validity);
});

test('a missing date is shown as a dash', () => {
  expect([undefined, null, '', at(0)].map(shortDate)).toEqual(['-', '-', '-', '1 Mar, 26']);
});
