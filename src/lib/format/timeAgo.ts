import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';

import { parseTime } from './time';

dayjs.extend(relativeTime);

/** "2 hours ago", or "2 hours" with `isBare`. */
export const timeAgo = (date: string, isBare = false) => parseTime(date)?.fromNow(isBare) ?? '';
