import type { UpcomingEvent } from '@/api/community/events';
import type { FeedOfferingItem } from '@/api/community/feed';
import type { Testimonial } from '@/api/community/testimonials';
import type { Activity } from '@/api/records';

import { eventStateOf } from './events/eventState';
import { courseTitle, onlyAt, startsAt, webinarTitle } from './offerings/texts';
import { rowsOf } from './rows';
import { litDot } from './testimonials/rules';

/** "$" is an offering (always the same one); any other letter is a post. */
const itemsOf = (letters: string) =>
  [...letters].map((id) => (id === '$' ? { type: 'course', _id: 'c' } : ({ activity_id: id } as Activity)));

test.each([
  ['', 'abc', 'a b c testimonials'],
  ['', 'abcd', 'a b c testimonials d'],
  ['b', 'abcd', 'pinned/b a b c testimonials d'],
  ['b', '', 'pinned/b testimonials'],
  ['', '', 'testimonials'],
  ['', 'abc$a$', 'a b c course/c/0 course/c/1'],
  ['', 'a$', 'a course/c/0'],
])('pinned "%s" above "%s" produces the rows %s', (pins, items, keys) => {
  const rows = rowsOf(itemsOf(pins) as Activity[], itemsOf(items), [{} as Testimonial]);
  expect(rows.map(({ key }) => key).join(' ')).toBe(keys);
});

const DAY = 86_400_000;
const NOW = 10 * DAY;

test.each([
  [{ start_time: NOW + DAY }, 'other'],
  [{ start_time: NOW + 5 }, 'soon'],
  [{ start_time: NOW }, 'live'],
  [{ start_time: 1, end_time: NOW }, 'live'],
  [{ start_time: 1, end_time: NOW - 1 }, 'other'],
  [{}, 'other'],
])('the event %j is %s', (times, state) => {
  expect(eventStateOf(times as UpcomingEvent, NOW)).toBe(state);
});

test('titles are split into two lines', () => {
  expect(courseTitle('Options')).toEqual(['', 'Options']);
  expect(courseTitle('Options from the ground up')).toEqual(['Options from', 'the ground up']);
  expect(webinarTitle('Live Trading Masterclass with Experts Today')).toEqual(['Live Trading', 'Masterclass with']);
});

test('a price includes its period, and a missing price has no text', () => {
  const plan = (channelPeriod: string) =>
    ({ min_plans: { channelPeriod, channelPrice: 999, channelDays: 45 } }) as FeedOfferingItem;
  expect(startsAt(plan('quaterly'))).toBe("Start's @ ₹999 / Quarter");
  expect(startsAt(plan('custom'))).toBe("Start's @ ₹999 / 45 days");
  expect([startsAt({ type: 'zove_group' }), onlyAt({ type: 'course' })]).toEqual(['', '']);
});

test('the last dot is active only on the last testimonial', () => {
  expect([0, 1, 8, 9].map((position) => litDot(position, 10))).toEqual([0, 1, 1, 2]);
  expect(litDot(1, 2)).toBe(1);
});
