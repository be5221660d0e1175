import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';

dayjs.extend(relativeTime);

/** "2 hours ago", or bare: "2 hours". */
export const timeAgo = (date: string, isBare = false) => dayjs(date).fromNow(isBare);
