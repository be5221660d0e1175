import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';

import { parseTime } from './time';

dayjs.extend(relativeTime);

/**
 * "2 hours ago", or "2 hours" with `isBare`. What has happened can't lie ahead: if it seems to, the phone's clock is
 * slow.
 */
export function timeAgo(date: string, now: number, isBare = false) {
  const time = parseTime(date);
  return time ? dayjs(Math.min(time.valueOf(), now)).from(now, isBare) : '';
}
