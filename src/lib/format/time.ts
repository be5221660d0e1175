import dayjs from 'dayjs';

type Time = string | number | Date | null | undefined;

/** Undefined if the time is missing or invalid. Plain `dayjs(undefined)` would be the current time. */
export function parseTime(time: Time) {
  const parsed = dayjs(time || null);
  return parsed.isValid() ? parsed : undefined;
}

/** Formats a time from a response with a dayjs pattern. Empty if it is missing or invalid. */
export const formatTime = (time: Time, pattern: string) => parseTime(time)?.format(pattern) ?? '';

/** The day in the phone's time zone, which `parseTime` reads back. `toISOString` can be a day off. */
export const toDayText = (day: Date) => dayjs(day).format('YYYY-MM-DD');

/** "Sep 4, 2023 8:30 PM". */
export const formatDateTime = (time: Time) => formatTime(time, 'MMM D, YYYY h:mm A');
