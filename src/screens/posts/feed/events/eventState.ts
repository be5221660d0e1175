import type { UpcomingEvent } from '@/api/community/events';
import { twoDigits } from '@/lib/format/words';
import { DAY } from '@/lib/units';

/** How many events to request. */
export const EVENTS = 7;

/** "other": a day or more away, already ended, or without a start time. */
export function eventStateOf({ start_time, end_time }: UpcomingEvent, now: number) {
  if (!start_time || (end_time && now > end_time)) return 'other';
  if (start_time <= now) return 'live';
  return start_time - now < DAY ? 'soon' : 'other';
}

export const countdownText = (seconds: number) =>
  `${twoDigits(seconds / 3600)}h : ${twoDigits((seconds / 60) % 60)}m : ${twoDigits(seconds % 60)}s`;
