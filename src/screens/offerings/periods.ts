import { DAY, HOUR } from '@/lib/units';

export const WEEK = 7 * DAY;

/** How long a message or a coupon lasts, in milliseconds. */
export const PERIODS = [
  { label: '1 hour', value: HOUR },
  { label: '2 hours', value: 2 * HOUR },
  { label: '3 hours', value: 3 * HOUR },
  { label: '4 hours', value: 4 * HOUR },
  { label: '5 hours', value: 5 * HOUR },
  { label: '12 hours', value: 12 * HOUR },
  { label: '1 day', value: DAY },
  { label: '3 days', value: 3 * DAY },
  { label: '1 week', value: WEEK },
  { label: '15 days', value: 15 * DAY },
  { label: '1 month', value: 30 * DAY },
  { label: '3 months', value: 90 * DAY },
  { label: '6 months', value: 180 * DAY },
  { label: '1 year', value: 365 * DAY },
];
