import { pluralize } from '@/lib/format/words';

/** "1 subscriber", "12 subscribers"; an empty string for none. */
export const countText = (count?: number | null) => (count ? `${count} ${pluralize('subscriber', count)}` : '');

export const unreadText = (count: number) => (count > 99 ? '99+' : String(count));
