import type { FeedOfferingItem } from '@/api/community/feed';
import type { Testimonial } from '@/api/community/testimonials';
import type { Activity } from '@/api/records';
import type { FeedItem } from '@/state/slices/feed';

export type FeedRow = { key: string } & (
  | { kind: 'post'; post: Activity; isPinned: boolean }
  | { kind: 'offering'; offering: FeedOfferingItem }
  | { kind: 'testimonials'; testimonials: Testimonial[] }
);

export const TESTIMONIALS_KEY = 'testimonials';

const isOffering = (item: FeedItem): item is FeedOfferingItem => 'type' in item && !!item.type;

/** The testimonials slider is inserted after this many posts, or at the end if there are fewer. */
const SLIDER_PLACE = 3;

/**
 * Builds the feed's rows with keys that don't depend on position. Offerings may repeat; posts repeated by a later page
 * are deduplicated.
 */
export function rowsOf(pins: Activity[], items: FeedItem[], testimonials?: Testimonial[]) {
  const rows = pins.map((post): FeedRow => ({ key: `pinned/${post.activity_id}`, kind: 'post', post, isPinned: true }));
  const seen = new Map<string, number>();
  for (const item of items) {
    const id = isOffering(item) ? `${item.type}/${item.id || item._id}` : item.activity_id;
    const times = seen.get(id) ?? 0;
    seen.set(id, times + 1);
    if (isOffering(item)) rows.push({ key: `${id}/${times}`, kind: 'offering', offering: item });
    else if (!times) rows.push({ key: id, kind: 'post', post: item, isPinned: false });
  }

  const place = pins.length + SLIDER_PLACE;
  const neighbour = rows[place] ?? rows.at(-1);
  if (testimonials && neighbour?.kind !== 'offering') {
    rows.splice(place, 0, { key: TESTIMONIALS_KEY, kind: 'testimonials', testimonials });
  }
  return rows;
}
