import dayjs from 'dayjs';

import { parseTime } from '@/lib/format/time';

/**
 * Formats when a message was sent: the time if today, day and month within a week, otherwise the full date. With a slow
 * clock, a new message can seem to lie ahead.
 */
export function sentText(date: string, now: number, oldWithTime = false) {
  const sent = parseTime(date);
  if (!sent) return '';
  const daysAgo = dayjs(now).startOf('day').diff(sent.startOf('day'), 'day');
  if (daysAgo <= 0) return sent.format('h:mm A');
  if (daysAgo < 7) return sent.format('DD/MM');
  return sent.format(oldWithTime ? 'DD/MM/YYYY h:mm A' : 'DD/MM/YYYY');
}
