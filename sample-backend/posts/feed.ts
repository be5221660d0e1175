/*
 * Answers the feed requests: pages of posts with offerings in between, filtered lists, the events
 * strip and the bookmarks. The first two draw their posts from one reader, which refuses blocked
 * members, and share one pager. The pager keeps nothing between calls: it returns its counters in
 * the metadata, and the next request has to send them back. The two event answers carry the same
 * list, one under `data` and the other under `result`.
 */
import type { FeedCursor, FeedPage } from '../../src/api/community/feed';
import type { Call, CommunityAnswers } from '../answer';
import { asSoldNow } from '../catalog/entries';
import { buysSingly } from '../network/membership';
import { listedEvent, upcomingEvents } from '../plugins/eventRecords';
import { bookingPage } from '../services/checkout';
import { authorOf, postsIn, refuseBlocked, type StoredPost, viewOf } from './store';

/** The number of posts between two offerings. */
const RUN = 8;

type Request = { community_id?: string; space_id?: string; limit: number; offset: number } & Partial<FeedCursor>;

/**
 * The check for blocked members comes first, so they are refused even for a community that would
 * give an empty list. A request without a community_id is taken to mean the current one.
 */
function readable({ community_id, space_id }: Pick<Request, 'community_id' | 'space_id'>, call: Call) {
  const { state } = call;
  refuseBlocked(call);
  return community_id && community_id !== state.community.id ? [] : postsIn(state, space_id);
}

function pageOf(all: StoredPost[], request: Request, call: Call, offerings: FeedPage['feed_data']['activities'] = []) {
  const { offset, limit } = request;
  const posts = all.slice(offset, offset + limit);
  // Both counters continue from the previous page, so the spacing holds across pages. With a limit
  // of 10, the first page shows an offering after post 8 and ends with 2 posts counted; the next
  // offering follows 6 posts later, after post 16.
  let { upselling_post_so_far = 0, feed_left_after_last_upsell = 0 } = request;
  const activities = posts.flatMap((post) => {
    // The increment runs only if there are offerings; without them the counter goes back as it
    // came.
    const isDue = offerings.length > 0 && ++feed_left_after_last_upsell >= RUN;
    if (!isDue) return [viewOf(post, call)];
    feed_left_after_last_upsell = 0;
    // The remainder starts the offerings again from the first when all have been shown.
    return [viewOf(post, call), offerings[upselling_post_so_far++ % offerings.length]!];
  });
  // Offsets count posts, not offerings, so a page may hold more than `limit` entries. The position
  // of the last offering is worked back from the end: 10 posts sent with 2 since the offering
  // gives 8. It is 0 while none has been sent.
  return {
    feed_data: {
      activities,
      has_next: offset + limit < all.length,
      first_activity_id: all[0]?.activity_id ?? '',
      last_activity_id: posts.at(-1)?.activity_id ?? '',
      last_upsell_post_send: upselling_post_so_far && offset + posts.length - feed_left_after_last_upsell,
    },
    metadata: { offset: offset + posts.length, upselling_post_so_far, feed_left_after_last_upsell },
  } satisfies FeedPage;
}

/**
 * Adds up the counts as the viewer gets them, not the stored ones. A post without counts scores 0.
 */
const scoreOf = (post: StoredPost, call: Call) =>
  Object.values(viewOf(post, call).reaction_counts ?? {}).reduce((sum, count) => sum + count, 0);

/** Only the first space has events and offerings. */
const sectionsIn = (space_id: string | undefined, { state }: Call) =>
  !space_id || space_id === state.spaces[0]?.space_id ? state.feed : undefined;

function eventsOf({ space_id, limit }: Request, call: Call) {
  const { state, member } = call;
  const webinars = sectionsIn(space_id, call)?.events.map((event) => ({ ...event, _id: `webinar-${event.slug}` }));
  const events = webinars ? [...asSoldNow(webinars, state, member()), ...upcomingEvents(state).map(listedEvent)] : [];
  // The two sources are joined unsorted, so the sort has to come before the cut to `limit`.
  events.sort((a, b) => a.start_time - b.start_time);
  return { events: events.slice(0, limit), has_next: events.length > limit };
}

export const feedAnswers: CommunityAnswers = {
  fetchFeedPageData(request, call) {
    const posts = readable(request, call);
    // Sorting comes before paging, so that offsets refer to the sorted list. Equal scores keep
    // their order, since the sort is stable.
    if (request.feed_type === 'top') posts.sort((a, b) => scoreOf(b, call) - scoreOf(a, call));
    // Taken from the whole list, not from the page, so pinned posts come with each page and also
    // keep their place among the others.
    const pinned = posts.filter(({ isPinned }) => isPinned).map((post) => viewOf(post, call));
    const viewer = call.member();
    const cards = sectionsIn(request.space_id, call)?.offerings ?? [];
    const offerings = asSoldNow(cards, call.state, viewer).map((item) => ({
      ...item,
      ignore_from_master_subscription: buysSingly(call.state, viewer),
      ...(item.type === '1v1' && { link: bookingPage(item.c_url_identifier, viewer) }),
    }));
    const page = pageOf(posts, request, call, offerings);
    return { data: { ...page, pin_data: { activities: pinned } } };
  },

  fetchFeedFilterData(request, call) {
    // 'admin' is not looked up among the tags: it selects posts by their author. Other values
    // match only tags stored as objects.
    const hasTag = (post: StoredPost) =>
      request.tag === 'admin'
        ? authorOf(post, call).isCreator
        : post.tags?.some((tag) => typeof tag === 'object' && tag.value === request.tag);
    // Filtering first makes the offset and has_next count matching posts only.
    return { data: pageOf(readable(request, call).filter(hasTag), request, call) };
  },

  fetchFeedEventsUser(request, call) {
    const { events, has_next } = eventsOf(request, call);
    return { data: events, has_next };
  },

  fetchFeedEventsOwner(request, call) {
    const { events, has_next } = eventsOf(request, call);
    return { result: events, has_next };
  },

  getBookmarkList({ space_id, limit, last_activity_id }, call) {
    // Look the cursor up among all posts: its bookmark may have been removed.
    const posts = readable({ space_id }, call);
    // An unknown or absent cursor gives -1 + 1 = 0, which starts from the top. Otherwise the list
    // goes on just after the cursor.
    const start = posts.findIndex(({ activity_id }) => activity_id === last_activity_id) + 1;
    const rest = posts.slice(start).filter(({ bookmarkedBy }) => bookmarkedBy.includes(call.member().id));
    const activities = rest.slice(0, limit).map((post) => viewOf(post, call));
    return {
      data: { activities, has_next: rest.length > limit, last_activity_id: activities.at(-1)?.activity_id ?? '' },
    };
  },
};
