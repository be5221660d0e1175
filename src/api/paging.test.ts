import type { FeedPage } from './community/feed';
import { byRowCount, nextFeedPage } from './paging';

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
  expect(nextFeedPage(page(true), 3)).toMatchObject({ offset: 17, last_activity_id: 'l' });
  expect(nextFeedPage(page(false))).toBeUndefined();
});

test.each([
  [[0], true, undefined],
  [[9], false, undefined],
  [[10, 10], false, 20],
  [[10, 4], false, undefined],
  [[10, 0], false, undefined],
  [[10, 0], true, 10],
])('after pages of %j rows (outlastsEmptyPage %s) the next offset is %s', (sizes, outlastsEmptyPage, offset) => {
  const pages = sizes.map((length) => Array.from({ length }));
  expect(byRowCount({ outlastsEmptyPage })(pages.at(-1)!, pages)).toBe(offset);
});
