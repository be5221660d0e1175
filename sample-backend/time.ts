import { DAY, HOUR, MINUTE } from '../src/lib/units';

export const inDays = (days: number) => new Date(Date.now() + days * DAY).toISOString();
export const daysAgo = (days: number) => inDays(-days);
export const minutesAgo = (minutes: number) => new Date(Date.now() - minutes * MINUTE).toISOString();

/** Hours until a live session that starts soon, but not at night. */
export function hoursUntilSession() {
  const isNight = (hours: number) => {
    const hour = new Date(Date.now() + hours * HOUR).getHours();
    return hour < 9 || hour > 20;
  };
  let hours = 5;
  while (isNight(hours)) hours++;
  return hours;
}

/** For records that keep their times in milliseconds. */
export const msDaysAgo = (days: number) => Date.now() - days * DAY;
