import { DAY, MINUTE } from '../src/lib/units';

export const inDays = (days: number) => new Date(Date.now() + days * DAY).toISOString();
export const daysAgo = (days: number) => inDays(-days);
export const minutesAgo = (minutes: number) => new Date(Date.now() - minutes * MINUTE).toISOString();

/** For records that keep their times in milliseconds. */
export const msDaysAgo = (days: number) => Date.now() - days * DAY;
