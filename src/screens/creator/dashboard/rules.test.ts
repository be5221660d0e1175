import type { GraphSeries } from '@/api/account/dashboard';

import { calendarBounds, firstSelection, rangeText, redated } from './filters';
import { barLabel, cardOf, layOut, numberFormatter, valueScale } from './graph';
import { getPercentageIncreaseOrDecrease } from './insights';

const now = new Date(2024, 3, 20, 12);
const april = (day: number) => `2024-04-0${day}`;

it('starts with the last default filter, or with an empty selection', () => {
  const filter = { from: april(1), to: april(7), displayName: 'Week' };
  const marked = { ...filter, isDefault: true };
  expect(firstSelection({ a: marked, b: marked, c: filter })).toEqual({ ...filter, filterKey: 'b' });
  expect(firstSelection({ c: filter })).toEqual({});
});

it('gives a named range its current dates, and keeps a custom one', () => {
  const filters = { today: { from: april(2), to: april(2), displayName: 'Today' }, custom: { displayName: 'Custom' } };
  const old = { from: april(1), to: april(1) };
  expect(redated(filters, { ...old, filterKey: 'today' })).toEqual({ ...filters.today, filterKey: 'today' });
  for (const filterKey of ['custom', 'gone']) expect(redated(filters, { ...old, filterKey })).toMatchObject(old);
});

it.each([
  [{ from: april(5), to: april(9) }, 'Apr 05 - Apr 09'],
  [{ from: april(5), to: april(5) }, 'Apr 05'],
  [{}, 'Apr 20'],
])('shows the range %j as %s', (range, text) => expect(rangeText(range, now.getTime())).toBe(text));

it('lets the calendar look ahead or back', () => {
  expect(calendarBounds({ custom: { displayName: '', minDate: true } }, now)).toEqual({
    earliest: new Date(2024, 3, 19, 12),
  });
  expect(calendarBounds({}, now)).toEqual({ latest: now });
});

it.each([
  [1500, '1.5 K'],
  [250000, '2.5 L'],
  [12000000, '1.2 Cr'],
  [999, '999'],
  [2.5, ''],
  [0, ''],
  [-2000, ''],
])('labels the tick %d "%s"', (tick, label) => expect(numberFormatter(tick)).toBe(label));

it.each([
  [[], { step: 1, above: 4, below: 0 }],
  [[300, 7400], { step: 2000, above: 4, below: 0 }],
  [[-30, 100], { step: 50, above: 2, below: 1 }],
])('fits the value axis to %j', (values, scale) => expect(valueScale(values)).toEqual(scale));

it("describes a card's change", () => {
  const card = (series: GraphSeries) =>
    cardOf({ dataType: 'currency', data: { default: series }, subHeader: { default: { deltaTitle: 'vs. May' } } });
  expect(card({ title: '9,000', delta: { pctChange: -12.345, absoluteValue: -1234567 } })).toMatchObject({
    headline: '₹9,000',
    change: { title: 'vs. May', amount: '₹12,34,567', isUp: false, percentage: '12.35 %' },
  });
  expect(card({ delta: { pctChange: 0 } })).toMatchObject({ headline: '₹0', change: undefined, hasTotal: false });
});

it("doesn't turn a null into a number", () => {
  const card = cardOf({ data: { default: { pctChange: null, series: null } }, subHeader: {} } as never);
  expect(card).toMatchObject({ pctChange: undefined, series: [] });
  expect(getPercentageIncreaseOrDecrease(5, null as never)).toBeUndefined();
});

it("names a bar's end date only if it can span several days", () => {
  const point = { dateFrom: april(5), dateTo: april(9), value: 1234.5 };
  expect(barLabel(point, '₹', 'last7days')).toBe('05 Apr, ₹1,234.5');
  expect(barLabel(point, '', 'last90days')).toBe('05 Apr - 09 Apr, 1,234.5');
});

it('places bars at their dates, and a single day in the middle', () => {
  const series = [9, 5, 6].map((day) => ({ dateFrom: april(day), value: day }));
  const { bars, ticks } = layOut(series, { from: april(5), to: april(9) }, 280);
  expect(bars.map(({ x }) => Math.round(x))).toEqual([40, 90, 240]);
  expect(ticks.map(({ label }) => label)).toEqual(['05 Apr', '09 Apr']);
  expect(layOut([], { from: april(5) }, 280).ticks).toEqual([{ x: expect.closeTo(140), label: '05 Apr' }]);
});

it.each([
  [100, 120, { type: 'up', percentage: '20' }],
  [100, 90, { type: 'down', percentage: '10' }],
  [8, 9, { type: 'up', percentage: '12.50' }],
  [5, 5, { type: 'down', percentage: '0' }],
  [0, 5, undefined],
  [5, undefined, undefined],
])('compares %d active users with %d', (previous, current, delta) =>
  expect(getPercentageIncreaseOrDecrease(previous, current)).toEqual(delta),
);
