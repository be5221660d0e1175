import dayjs from 'dayjs';

import { parseTime } from '@/lib/format/time';

/** Formats when a message was sent: the time if today, day and month within a week, otherwise the full date. */
export function sentText(date: string, { oldWithTime = false, now = Date.now() } = {}) {
  const sent = parseTime(date);
  if (!sent) return '';
  const daysAgo = dayjs(now).startOf('day').diff(sent.startOf('day'), 'day');
  if (daysAgo === 0) return sent.format('h:mm A');
  if (daysAgo > 0 && daysAgo < 7) return sent.format('DD/MM');
  return sent.format(oldWithTime ? 'DD/MM/YYYY h:mm A' : 'DD/MM/YYYY');
}
