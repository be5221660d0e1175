import dayjs from 'dayjs';

import type { DashboardFilter, DashboardTabConfig } from '@/api/account/dashboard';
import { formatTime } from '@/lib/format/time';

type Filters = NonNullable<DashboardTabConfig['defaultFilters']>;

export const CUSTOM = 'custom';

export function selectionOf(filters: Filters, filterKey: string): DashboardFilter {
  const { from, to, displayName } = filters[filterKey] ?? {};
  return { from, to, filterKey, displayName };
}

/** The same selection with the filter's current dates. A custom range keeps its own. */
export function redated(filters: Filters, selection: DashboardFilter) {
  const { filterKey } = selection;
  return filterKey && filterKey !== CUSTOM && filters[filterKey] ? selectionOf(filters, filterKey) : selection;
}

/** The last filter that is marked as the default, or an empty selection. */
export function firstSelection(filters: Filters) {
  const key = Object.keys(filters)
    .filter((name) => filters[name]?.isDefault === true)
    .pop();
  return key === undefined ? {} : selectionOf(filters, key);
}

/** A selection without dates counts as today. */
export function rangeText({ from, to }: DashboardFilter, now: number) {
  const first = formatTime(from || now, 'MMM DD');
  return to && to !== from ? `${first} - ${formatTime(to, 'MMM DD')}` : first;
}

/** A tab either looks ahead, from yesterday on, or back, up to today. */
export const calendarBounds = (filters: Filters, now = new Date()) =>
  filters[CUSTOM]?.minDate ? { earliest: dayjs(now).subtract(1, 'day').toDate() } : { latest: now };
