import { communityApi, errorMessage, forSpaces } from '@/api';
import type { FeedPage } from '@/api/community/feed';
import { firstFeedPage, nextFeedPage } from '@/api/paging';
import { createSignal } from '@/lib/signal';
import { tokenStorage } from '@/platform/tokenStorage';
import { session } from '@/state/auth/session';
import { eventsCache, updateCache, v2bannersCache } from '@/state/cache';
import { choiceOf, isChosen, paintCachedFeed, readCachedFeed } from '@/state/community/feedChoice';
import { isOld } from '@/state/queries';
import { setEventsList } from '@/state/slices/appHome';
import { setFeedBanner } from '@/state/slices/communityMetadata';
import {
  type FeedChoice,
  type FeedItem,
  setAllActivities,
  setFeedPage,
  setFilterTag,
  setPickedSort,
  setRefreshing,
  updateFeedReloadRequired,
} from '@/state/slices/feed';
import { setIsBlocked } from '@/state/slices/optimizeSlice';
import { showReadError } from '@/state/snackbar';
import { staleFeeds } from '@/state/staleData';
import { store } from '@/state/store';
import { readIntoStore } from '@/state/storeReads';

import { EVENTS } from './events/eventState';
import { createPager, type Source } from './pager';

/** Fields missing from a response are treated as empty. */
type Page = Partial<FeedPage>;

export const feedPager = createPager<Page>();

/** Incremented whenever the feed should scroll back to the top. */
export const restarts = createSignal(0);

/** True if the posts should be read again. That waits until the member is at the top, to keep their place. */
export const hasOldPosts = createSignal(false);

/** Whether the member is at the top of the feed. */
export const isAtTop = createSignal(true);

/** When the first page was last read. */
let readAt = 0;

const idsOf = (items: readonly FeedItem[] = []) =>
  items.flatMap((item) => ('foreign_id' in item && item.foreign_id) || []);

function sourceOf(choice: FeedChoice): Source<Page> {
  const { community_id, space_id, sort, tag } = choice;
  /** The posts down to the end of each page, without those removed before it was requested. */
  const idsUpTo = new WeakMap<Page, string[]>();
  return {
    async read(last) {
      const { communityMetadata, feed } = store.getState();
      const hasSpaces = !!communityMetadata.has_spaces;
      const listed = last ? idsOf(feed.activities) : [];
      const removed = last ? (idsUpTo.get(last) ?? []).filter((id) => !listed.includes(id)).length : 0;
      const body = { community_id, space_id, ...((last && nextFeedPage(last, removed)) ?? firstFeedPage) };
      const { data } = await (tag
        ? forSpaces(hasSpaces, 'fetchFeedFilterData')({ ...body, tag })
        : forSpaces(hasSpaces, 'fetchFeedPageData')({ ...body, feed_type: sort }));
      const page = data ?? {};
      idsUpTo.set(page, [...listed, ...idsOf(page.feed_data?.activities)]);
      return page;
    },

    hasNext: ({ feed_data }) => !!feed_data?.has_next,

    keepsRows(fresh) {
      if (isAtTop.get() || !isChosen(store.getState().feed.shownChoice)) return false;
      hasOldPosts.set(true);
      idsUpTo.delete(fresh);
      return true;
    },

    show({ feed_data, pin_data }, isFirst) {
      const activities = feed_data?.activities ?? [];
      // A post that a later page repeats gets no second row.
      if (!isFirst) return void store.dispatch(setAllActivities([...store.getState().feed.activities, ...activities]));
      readAt = Date.now();
      // The member may have scrolled the former feed's rows meanwhile.
      if (!isChosen(store.getState().feed.shownChoice)) restarts.set(restarts.get() + 1);
      store.dispatch(setFeedPage({ choice, activities, pins: pin_data?.activities }));
      store.dispatch(setIsBlocked(false));
      if (sort && !tag) void tokenStorage.setToken('sortType', sort);
    },

    fail(reason) {
      if (!isChosen(store.getState().feed.shownChoice)) store.dispatch(setFeedPage({}));
      const { activities, pinnedPosts } = store.getState().feed;
      if ((reason as { is_blocked?: unknown } | undefined)?.is_blocked === true) store.dispatch(setIsBlocked(true));
      else if (activities.length || pinnedPosts.length) showReadError(errorMessage(reason));
    },
  };
}

async function readEvents(space_id: string | undefined) {
  const body = { space_id, limit: EVENTS, offset: 0, recurring_offset: 0 };
  if (store.getState().communityMetadata.isOwner) {
    const { result, has_next } = await communityApi.fetchFeedEventsOwner({ ...body, is_owner: true });
    return { data: result ?? [], hasNext: has_next };
  }
  const { data, has_next } = await communityApi.fetchFeedEventsUser({ ...body, is_owner: false });
  return { data: data ?? [], hasNext: has_next };
}

/** The space, sort and tag currently being loaded or shown. */
let followed: FeedChoice | undefined;

/** On failure the old content stays shown, but leaves the cache. */
function loadSection<T>(
  part: string,
  read: (space_id?: string) => Promise<T>,
  show: (content: T) => void,
  cache: (content?: T) => void,
) {
  const reading = readIntoStore(part, async (isCurrent) => {
    if (!followed) return;
    const { space_id } = followed;
    const isWanted = () => isCurrent() && followed?.space_id === space_id;
    try {
      const content = await read(space_id);
      if (!isWanted()) return;
      show(content);
      cache(content);
    } catch (reason) {
      if (isWanted()) cache();
      throw reason;
    }
  });
  reading.catch(() => {});
}

/** Loads events and banners without blocking the posts. */
function loadSections() {
  loadSection(
    'feedEvents',
    readEvents,
    (events) => store.dispatch(setEventsList(events)),
    (events) => eventsCache(events?.data, events?.hasNext),
  );
  if (!followed?.space_id) return;
  loadSection(
    'feedBanners',
    async (space_id) => (await communityApi.fetchFeedBanners({ space_id })).data ?? [],
    (banners) => store.dispatch(setFeedBanner(banners)),
    v2bannersCache,
  );
}

export function readPosts() {
  hasOldPosts.set(false);
  return feedPager.readFirst();
}

function load(withSections: boolean) {
  if (withSections) loadSections();
  return readPosts();
}

/** The posts wait until the member is at the top. */
export function refreshOutdated() {
  loadSections();
  hasOldPosts.set(true);
}

/** Call when the member returns to the feed. */
export function refreshOldFeed() {
  const isKnown = hasOldPosts.get() || feedPager.progress.get().reading;
  if (!isKnown && (feedPager.hasFailed() || isOld(readAt))) refreshOutdated();
}

/** Refetches the current feed, keeping its rows visible meanwhile. */
export async function refreshFeed() {
  store.dispatch(setRefreshing(true));
  await load(!followed?.tag);
  store.dispatch(setRefreshing(false));
}

async function follow(choice: FeedChoice, isReload: boolean) {
  const former = followed;
  followed = choice;
  if (choice !== former) feedPager.turnTo(sourceOf(choice));
  if (former) {
    restarts.set(restarts.get() + 1);
    isAtTop.set(true);
  } else if (!store.getState().feed.shownChoice) paintCachedFeed(await readCachedFeed());
  if (followed === choice) await load(isReload || !choice.tag || choice.space_id !== former?.space_id);
}

/** Batches simultaneous changes, such as a space switch and a reload request, into one load. */
function settle() {
  if (!screens) return;
  const state = store.getState();
  const choice = choiceOf(state);
  const isReload = state.feed.feedReloadRequire;
  if (isReload) store.dispatch(updateFeedReloadRequired(false));
  if (!choice.user_id) return;
  if (!isChosen(followed)) void follow(choice, isReload);
  else if (isReload) void follow(followed!, true);
}

function watchStore() {
  let former = store.getState().feed;
  return store.subscribe(() => {
    const { feed, spaces } = store.getState();
    const hasChanged = feed.activities !== former.activities || feed.pinnedPosts !== former.pinnedPosts;
    former = feed;
    if (hasChanged && feed.shownChoice && !feed.shownChoice.tag && session.get()?.member) {
      const { space_id } = feed.shownChoice;
      const space = [spaces.activeSpace, ...(spaces.spaces ?? [])].find((one) => one?.space_id === space_id);
      updateCache({ ...feed.shownChoice, space_name: space?.name }, feed.activities, feed.pinnedPosts);
    }
    if (feed.feedReloadRequire || !isChosen(followed)) queueMicrotask(settle);
  });
}

let screens = 0;
let subscriptions: (() => void)[] = [];

/**
 * Keeps the store's feed in sync with the selected space, sort and tag. Shared by the tab and the route. Returns the
 * cleanup function.
 */
export function openFeed() {
  if (!screens++) subscriptions = [watchStore(), staleFeeds.subscribe(refreshOutdated)];
  settle();
  return () => {
    if (!--screens) {
      subscriptions.forEach((unsubscribe) => unsubscribe());
      followed = undefined;
      feedPager.turnTo();
      store.dispatch(setPickedSort(undefined));
    }
    store.dispatch(setFilterTag({}));
  };
}
