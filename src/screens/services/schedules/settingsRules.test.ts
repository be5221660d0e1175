import { isComplete, settingsForm, withUnit } from './settingsRules';
import { timeZones, zoneName, zoneOptions } from './timeZones';

test('stored values are sent as text, and a period needs both unit and value', () => {
  const form = settingsForm({ booking_period: { period_type: 'months', value: 3 } });
  expect(form.bookingPeriod).toEqual({ period_type: 'months', value: '3' });
  expect(isComplete(form)).toBe(true);
  expect(isComplete(settingsForm({ notice_period: { value: 3 } }))).toBe(false);
  expect(isComplete(settingsForm({ booking_period: { period_type: 'days' } }))).toBe(false);
});

test.each([
  ['months', '1'],
  ['minutes', '5'],
  ['days', '25'],
])('picking %s while 25 days are set leaves the value %s', (unit, value) => {
  expect(withUnit({ period_type: 'days', value: '25' }, unit)).toEqual({ period_type: unit, value });
});

test('there are 428 distinct, sorted time zones', () => {
  expect(timeZones).toHaveLength(428);
  expect(timeZones).toEqual([...new Set(timeZones)].sort());
});

test.each([
  ['America/New_York', 'New York'],
  ['America/Argentina/Salta', 'Salta, Argentina'],
  ['America/North_Dakota/New_Salem', 'New Salem, North Dakota'],
  ['Asia/Calcutta', 'Kolkata, India'],
  ['Asia/Kolkata', 'Kolkata, India'],
  ['Europe/Kiev', 'Kyiv'],
  ['UTC', 'UTC'],
])('the zone %s is called "%s"', (zone, name) => expect(zoneName(zone)).toBe(name));

test('no two zones look the same', () => {
  expect(new Set(zoneOptions.map(({ label }) => label)).size).toBe(timeZones.length);
});
