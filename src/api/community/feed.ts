import type { Activity, OfferingCardItem, PaymentPeriod } from '../records';
import { type Data, read } from '../row';

/** An offering that the backend puts between the posts; unlike a post it has a `type`. */
export type FeedOfferingItem = OfferingCardItem & {
  type: string;
  description?: string;
  price?: number;
  min_plans?: PaymentPeriod;
  language?: string;
  duration?: number;
  date?: string;
  start_time?: string;
  end_time?: string;
  is_recurring?: boolean;
  no_of_lessons?: number;
  introUrl?: string;
  creator_name?: string;
  available_on_desktop?: boolean;
  available_on_mobile?: boolean;
  service_type?: string;
  link?: string;
};

/** Sent back exactly as the previous response had it, including zeros and empty strings. */
export type FeedCursor = {
  offset: number;
  first_activity_id: string;
  last_activity_id: string;
  last_upsell_post_send: number;
  upselling_post_so_far: number;
  feed_left_after_last_upsell: number;
};

export type FeedPage = {
  feed_data: {
    activities: (Activity | FeedOfferingItem)[];
    has_next: boolean;
  } & Pick<FeedCursor, 'first_activity_id' | 'last_activity_id' | 'last_upsell_post_send'>;
  /** The feed shows the first one above its posts. */
  pin_data?: { activities?: Activity[] };
  metadata: Pick<FeedCursor, 'offset' | 'upselling_post_so_far' | 'feed_left_after_last_upsell'>;
};

type FeedRequest = { community_id?: string; space_id?: string; limit: number; offset: number } & Partial<FeedCursor>;

/** Each also has a `V2` form for communities with feed spaces. */
export const feedPairs = {
  fetchFeedPageData: read<FeedRequest & { feed_type?: string }, Data<FeedPage>>('/api/community/get_feed/created'),
  fetchFeedFilterData: read<FeedRequest & { tag: string }, Data<FeedPage>>('/api/community/tag/feed'),
};
