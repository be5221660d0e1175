import { formatCount } from '@/lib/format/numbers';
import { pluralize, withCount } from '@/lib/format/words';

/** "1 subscriber", "12 subscribers"; an empty string for none. */
export const countText = (count?: number | null) => (count ? withCount(count, 'subscriber') : '');

/** "1 Member", "1.50k Subscribers". */
export const sizeText = (count = 0, word: 'Member' | 'Subscriber' = 'Member') =>
  `${formatCount(count)} ${pluralize(word, count)}`;

export const unreadText = (count: number) => (count > 99 ? '99+' : String(count));
