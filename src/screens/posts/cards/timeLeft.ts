import dayjs from 'dayjs';

import { DAY, HOUR, MINUTE } from '@/lib/units';

type End = string | number | null | undefined;

/** Milliseconds until `end`; undefined if it is missing or in the past. */
function spanTo(end: End, now: number) {
  const span = dayjs(end || null).valueOf() - now;
  return span > 0 ? span : undefined;
}

/** Status text of a poll or quiz. Empty between its end time and the backend marking it expired. */
export function votingStatus({ is_expired, expired_at }: { is_expired?: boolean; expired_at?: End }, now: number) {
  if (is_expired) return 'Final Results';
  if (!expired_at) return 'Lifetime';
  const span = spanTo(expired_at, now);
  if (!span) return '';
  const days = Math.floor(span / DAY);
  const hours = Math.floor((span % DAY) / HOUR);
  const minutes = Math.max(1, Math.floor((span % HOUR) / MINUTE));
  const part = (count: number, unit: string) => (count ? [`${count} ${unit}${count > 1 ? 's' : ''}`] : []);
  return ["End's in", ...part(days, 'day'), ...part(hours, 'hour'), ...part(days ? 0 : minutes, 'min')].join(' ');
}

/** How long a locked message can still be bought. */
export function offerTimeLeft(end: End, now: number) {
  const span = spanTo(end, now);
  if (!span) return '';
  const [size, unit] = span > DAY ? [DAY, 'days'] : span > HOUR ? [HOUR, 'hours'] : [MINUTE, 'minutes'];
  return `${Math.floor(span / size)} ${unit}`;
}
