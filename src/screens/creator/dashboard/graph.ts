import dayjs from 'dayjs';

import type { DashboardFilter, GraphItem, GraphSeries } from '@/api/account/dashboard';
import { getCurrencyPrefix, numberLocalisation } from '@/lib/format/numbers';
import { formatTime, parseTime } from '@/lib/format/time';
import { DAY } from '@/lib/units';

type GraphPoint = NonNullable<GraphSeries['series']>[number];

const DATE = 'DD MMM';
/** Free space at both ends of the date axis. */
const INSET = 40;
const MAX_BAR_WIDTH = 24;
const SECTIONS = 4;

const round = (value: number) => Number(Number(value).toFixed(2));

/** The texts and the series of a card. */
export function cardOf({ dataType, filters, data, subHeader }: GraphItem) {
  const key = filters?.items?.[0]?.key || 'default';
  const { title, pctChange, delta, total, series } = data[key] ?? {};
  const prefix = dataType === 'currency' ? getCurrencyPrefix() : '';
  return {
    prefix,
    series: series ?? [],
    hasTotal: !!total,
    headline: `${prefix}${title ?? 0}`,
    pctChange: pctChange == null ? undefined : `${round(pctChange)}%`,
    change: delta?.pctChange
      ? {
          title: subHeader[key]?.deltaTitle,
          amount: prefix + numberLocalisation(Math.abs(delta.absoluteValue ?? 0)),
          isUp: delta.pctChange > 0,
          percentage: `${round(Math.abs(delta.pctChange))} %`,
        }
      : undefined,
  };
}

export type Card = ReturnType<typeof cardOf>;

const units = [
  [1e7, 'Cr'],
  [1e5, 'L'],
  [1e3, 'K'],
] as const;

/** A label of the value axis. */
export function numberFormatter(tick: number) {
  if (tick < 1 || (tick < 10 && !Number.isInteger(tick))) return '';
  const unit = units.find(([size]) => tick >= size);
  return unit ? `${round(tick / unit[0])} ${unit[1]}` : String(tick);
}

/** A round step, and how many of them the values need above and below zero. */
export function valueScale(values: number[]) {
  const highest = Math.max(0, ...values);
  const lowest = Math.min(0, ...values);
  const rough = Math.max(1, (highest - lowest) / SECTIONS);
  const magnitude = 10 ** Math.floor(Math.log10(rough));
  const step = [1, 2, 5, 10].map((factor) => factor * magnitude).find((size) => size >= rough) ?? rough;
  return {
    step,
    above: Math.ceil(highest / step) || (lowest ? 1 : SECTIONS),
    below: Math.ceil(Math.abs(lowest) / step),
  };
}

const DAILY_FILTERS = ['custom', 'last7days', 'last28days', 'next7days', 'next28days'];

export function barLabel({ dateFrom, dateTo, value }: GraphPoint, prefix: string, filterKey = '') {
  const end = DAILY_FILTERS.includes(filterKey) ? '' : ` - ${formatTime(dateTo || new Date(), DATE)}`;
  return `${formatTime(dateFrom, DATE)}${end}, ${prefix}${numberLocalisation(value)}`;
}

/** Places bars and date labels on a time axis of this width. `x` is their centre, `slot` the room of one bar. */
export function layOut(series: GraphPoint[], range: DashboardFilter, width: number) {
  const from = (parseTime(range.from) ?? dayjs().startOf('day')).valueOf();
  const to = parseTime(range.to)?.valueOf() ?? from;
  const points = series
    .flatMap((point) => {
      const time = parseTime(point.dateFrom)?.valueOf();
      return time === undefined ? [] : { ...point, time, value: round(point.value) || 0 };
    })
    .sort((a, b) => a.time - b.time);

  const times = points.map(({ time }) => time);
  const ends = from === to ? [from - DAY, from + DAY] : [from, to];
  const start = Math.min(...ends, ...times);
  const scale = Math.max(0, width - 2 * INSET) / (Math.max(...ends, ...times) - start);
  const xOf = (time: number) => INSET + (time - start) * scale;
  const gaps = times.slice(1).map((time, index) => (time - times[index]!) * scale);
  const slot = Math.min(2 * INSET, ...gaps.filter(Boolean));

  return {
    slot,
    barWidth: Math.min(MAX_BAR_WIDTH, slot * 0.7),
    bars: points.map((point) => ({ ...point, x: xOf(point.time) })),
    ticks: [...new Set([from, to])].map((time) => ({ x: xOf(time), label: formatTime(time, DATE) })),
  };
}

/** The index of the bar nearest to this place; undefined if there are none. */
export function nearestBar(bars: { x: number }[], x: number) {
  const distances = bars.map((bar) => Math.abs(bar.x - x));
  return bars.length ? distances.indexOf(Math.min(...distances)) : undefined;
}
