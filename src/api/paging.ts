import type { FeedCursor, FeedPage } from './community/feed';
import { sentCount } from './replies';

// For `useInfiniteQuery`: each helper returns the next page's params.
// Undefined means that there are no more pages.

/** Offset paging. */
export const byOffset =
  (limit: number) =>
  (lastPage: { has_next?: boolean }, _pages: unknown, { offset }: { offset: number }) =>
    lastPage.has_next ? { offset: offset + limit } : undefined;

/** Offset paging without `has_next`: a full page may have more behind it. */
export const nextOffset = (rows: readonly unknown[], limit: number, offset: number) =>
  sentCount(rows) < limit ? undefined : offset + limit;

/**
 * Paging for responses that are just rows: the next offset is the number of rows loaded, as long as that is a multiple
 * of 10. An empty page ends the list, unless `outlastsEmptyPage` is set.
 */
export const byRowCount =
  ({ outlastsEmptyPage = false } = {}) =>
  (lastPage: readonly unknown[], pages: (readonly unknown[])[]) => {
    const count = pages.reduce((sum, page) => sum + sentCount(page), 0);
    return count && count % 10 === 0 && (sentCount(lastPage) || outlastsEmptyPage) ? count : undefined;
  };

type Cursor = { id_lt?: string; last_activity_id?: string; last_id?: string };

/** Cursor paging; `key` is the cursor's field in the response. */
export const byCursor =
  (key: keyof Cursor) =>
  (lastPage: { has_next?: boolean } & Cursor): Cursor | undefined =>
    lastPage.has_next ? { [key]: lastPage[key] } : undefined;

type FeedPageParam = { limit: 20; offset: 0 } | ({ limit: 10; offset: number } & Partial<FeedCursor>);

export const firstFeedPage: FeedPageParam = { limit: 20, offset: 0 };

/**
 * The backend inserts offerings using these counters, so they are sent back unchanged. Only the offset moves back by the
 * posts `removed` since that page, or the next one would begin too late.
 */
export const nextFeedPage = ({ feed_data, metadata }: Partial<FeedPage>, removed = 0): FeedPageParam | undefined =>
  feed_data?.has_next
    ? {
        limit: 10,
        offset: Math.max(0, (metadata?.offset ?? 0) - removed),
        first_activity_id: feed_data.first_activity_id,
        last_activity_id: feed_data.last_activity_id,
        last_upsell_post_send: feed_data.last_upsell_post_send,
        upselling_post_so_far: metadata?.upselling_post_so_far,
        feed_left_after_last_upsell: metadata?.feed_left_after_last_upsell,
      }
    : undefined;
