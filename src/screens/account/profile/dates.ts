import dayjs from 'dayjs';

import { getOrdinal } from '@/lib/format/words';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

type Moment = string | null | undefined;

// `dayjs(undefined)` would be the current time; null makes it an invalid date.
const read = (date: Moment) => dayjs(date ?? null);

export const shortDate = (date: Moment) => (read(date).isValid() ? read(date).format('D MMM, YY') : '-');

/** A purchase's validity: a label, usually with a value to show above it. Undefined if unknown. */
export function validityOf(isLifetime: boolean | undefined, end: Moment, now = Date.now()) {
  if (isLifetime) return { label: 'Life time' };
  const left = read(end).valueOf() - now;
  if (Number.isNaN(left)) return undefined;
  if (left <= 0) return { label: 'Expired' };
  const days = Math.floor(left / DAY);
  if (days > 10) return { value: shortDate(end), label: 'Valid till' };
  return {
    value: days > 1 ? `${days} days` : `${Math.floor(left / HOUR)} hours`,
    label: 'Expiring in',
    isSoon: true,
  };
}

export function lastSeenText(lastSeen: string, now = Date.now()) {
  const seen = dayjs(lastSeen);
  if (seen.isSame(now, 'day')) {
    return seen.toDate().toLocaleTimeString(undefined, { hour: 'numeric', minute: '2-digit', hour12: true });
  }
  if (seen.isSame(dayjs(now).subtract(1, 'day'), 'day')) return 'Yesterday';
  const days = Math.floor((now - seen.valueOf()) / DAY);
  if (days > 1 && days < 7) return `${days} days ago`;
  const month = seen.toDate().toLocaleDateString(undefined, { month: 'long' });
  return `${month} ${getOrdinal(seen.date())}, ${seen.year()}`;
}
