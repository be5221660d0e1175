import type { FeedPage } from './community/feed';
import { nextFeedPage } from './paging';

test('the feed cursor is sent back unchanged, including zeros and empty strings', () => {
  const page = (has_next: boolean): FeedPage => ({
    feed_data: { activities: [], has_next, first_activity_id: '', last_activity_id: 'l', last_upsell_post_send: 0 },
    metadata: { offset: 20, upselling_post_so_far: 0, feed_left_after_last_upsell: 3 },
  });
  expect(nextFeedPage(page(true))).toEqual({
    limit: 10,
    offset: 20,
    first_activity_id: '',
    last_activity_id: 'l',
    last_upsell_post_send: 0,
    upselling_post_so_far: 0,
    feed_left_after_last_upsell: 3,
  });
  expect(nextFeedPage(page(false))).toBeUndefined();
});
