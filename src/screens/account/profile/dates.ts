import dayjs from 'dayjs';

import { formatTime, parseTime } from '@/lib/format/time';
import { getOrdinal } from '@/lib/format/words';
import { DAY, HOUR } from '@/lib/units';

type Moment = string | null | undefined;

export const shortDate = (date: Moment) => formatTime(date, 'D MMM, YY') || '-';

/** A purchase's validity: a label, usually with a value to show above it. Undefined if unknown. */
export function validityOf(isLifetime: boolean | undefined, end: Moment, now: number) {
  if (isLifetime) return { label: 'Life time' };
  const left = parseTime(end)?.diff(now);
  if (left === undefined) return undefined;
  if (left <= 0) return { label: 'Expired' };
  const days = Math.floor(left / DAY);
  if (days > 10) return { value: shortDate(end), label: 'Valid till' };
  return {
    value: days > 1 ? `${days} days` : `${Math.floor(left / HOUR)} hours`,
    label: 'Expiring in',
    isSoon: true,
  };
}

export function lastSeenText(lastSeen: string, now: number) {
  const seen = parseTime(lastSeen);
  if (!seen) return '';
  if (seen.isSame(now, 'day')) {
    return seen.toDate().toLocaleTimeString(undefined, { hour: 'numeric', minute: '2-digit', hour12: true });
  }
  if (seen.isSame(dayjs(now).subtract(1, 'day'), 'day')) return 'Yesterday';
  const days = Math.floor((now - seen.valueOf()) / DAY);
  if (days > 1 && days < 7) return `${days} days ago`;
  const month = seen.toDate().toLocaleDateString(undefined, { month: 'long' });
  return `${month} ${getOrdinal(seen.date())}, ${seen.year()}`;
}
