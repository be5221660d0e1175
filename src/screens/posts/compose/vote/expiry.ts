import type { Expiry } from '@/api/community/posts';

const periods: { label: string; days: number; value: Expiry['value'] }[] = [
  { label: '1 day', days: 1, value: 'ONE_DAY' },
  { label: '2 days', days: 2, value: 'TWO_DAYS' },
  { label: '3 days', days: 3, value: 'THREE_DAYS' },
  { label: '4 days', days: 4, value: 'FOUR_DAYS' },
  { label: '5 days', days: 5, value: 'FIVE_DAYS' },
  { label: '6 days', days: 6, value: 'SIX_DAYS' },
  { label: '1 week', days: 7, value: 'ONE_WEEK' },
  { label: '2 weeks', days: 14, value: 'TWO_WEEKS' },
  { label: '3 weeks', days: 21, value: 'THREE_WEEKS' },
  { label: '1 month', days: 30, value: 'ONE_MONTH' },
];

export const EXPIRY_LABELS = [...periods.map(({ label }) => label), 'Lifetime'];

/** Adds calendar days, so voting ends at the same local time across a DST change. Null means no expiry. */
export function expiryOf(label: string, now = new Date()): Expiry | null {
  const period = periods.find((candidate) => candidate.label === label);
  if (!period) return null;
  return { label, value: period.value, epoch_time: new Date(now).setDate(now.getDate() + period.days) };
}
