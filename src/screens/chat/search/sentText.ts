import dayjs from 'dayjs';

/** Formats when a message was sent: the time if today, day and month within a week, otherwise the full date. */
export function sentText(date: string, { oldWithTime = false, now = Date.now() } = {}) {
  const sent = dayjs(date);
  const daysAgo = dayjs(now).startOf('day').diff(sent.startOf('day'), 'day');
  if (daysAgo === 0) return sent.format('h:mm A');
  if (daysAgo > 0 && daysAgo < 7) return sent.format('DD/MM');
  return sent.format(oldWithTime ? 'DD/MM/YYYY h:mm A' : 'DD/MM/YYYY');
}
