import { communityApi, errorMessage, forSpaces } from '@/api';
import type { FeedPage } from '@/api/community/feed';
import { firstFeedPage, nextFeedPage } from '@/api/paging';
import { createSignal } from '@/lib/signal';
import { tokenStorage } from '@/platform/tokenStorage';
import { session } from '@/state/auth/session';
import { eventsCache, updateCache, v2bannersCache } from '@/state/cache';
import { choiceOf, isChosen, paintCachedFeed, readCachedFeed } from '@/state/community/feedChoice';
import { setEventsList } from '@/state/slices/appHome';
import { setFeedBanner } from '@/state/slices/communityMetadata';
import {
  type FeedChoice,
  setAllActivities,
  setFeedPage,
  setFilterTag,
  setPickedSort,
  setRefreshing,
  updateFeedReloadRequired,
} from '@/state/slices/feed';
import { setIsBlocked } from '@/state/slices/optimizeSlice';
import { showSnackbar } from '@/state/snackbar';
import { staleFeeds } from '@/state/staleData';
import { store } from '@/state/store';

import { EVENTS } from './events/eventState';
import { createPager, type Source } from './pager';

/** Fields missing from a response are treated as empty. */
type Page = Partial<FeedPage>;

export const feedPager = createPager<Page>();

/** Incremented whenever the feed should scroll back to the top. */
export const restarts = createSignal(0);

function sourceOf(choice: FeedChoice): Source<Page> {
  const { community_id, space_id, sort, tag } = choice;
  return {
    async read(last) {
      const hasSpaces = !!store.getState().communityMetadata.has_spaces;
      const body = { community_id, space_id, ...((last && nextFeedPage(last)) ?? firstFeedPage) };
      const { data } = await (tag
        ? forSpaces(hasSpaces, 'fetchFeedFilterData')({ ...body, tag })
        : forSpaces(hasSpaces, 'fetchFeedPageData')({ ...body, feed_type: sort }));
      return data ?? {};
    },

    hasNext: ({ feed_data }) => !!feed_data?.has_next,

    show({ feed_data, pin_data }, isFirst) {
      const activities = feed_data?.activities ?? [];
      if (!isFirst) return void store.dispatch(setAllActivities([...store.getState().feed.activities, ...activities]));
      store.dispatch(setFeedPage({ choice, activities, pins: pin_data?.activities }));
      store.dispatch(setIsBlocked(false));
      if (sort && !tag) void tokenStorage.setToken('sortType', sort);
    },

    fail(reason) {
      if (!isChosen(store.getState().feed.shownChoice)) store.dispatch(setFeedPage({}));
      const { activities, pinnedPosts } = store.getState().feed;
      if ((reason as { is_blocked?: unknown } | undefined)?.is_blocked === true) store.dispatch(setIsBlocked(true));
      else if (activities.length || pinnedPosts.length) showSnackbar(errorMessage(reason));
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

let sectionReads = 0;

/** Loads events and banners without blocking the posts. On failure the old ones stay shown, but leave the cache. */
function loadSections({ space_id }: FeedChoice) {
  const turn = ++sectionReads;
  const startSession = session.get();
  const isCurrent = () => turn === sectionReads && session.get() === startSession;

  void readEvents(space_id)
    .catch(() => undefined)
    .then((events) => {
      if (!isCurrent()) return;
      if (events) store.dispatch(setEventsList(events));
      eventsCache(events?.data, events?.hasNext);
    });
  if (!space_id) return;
  void communityApi
    .fetchFeedBanners({ space_id })
    .then(({ data }) => data ?? [])
    .catch(() => undefined)
    .then((banners) => {
      if (!isCurrent()) return;
      if (banners) store.dispatch(setFeedBanner(banners));
      v2bannersCache(banners);
    });
}

/** The space, sort and tag currently being loaded or shown. */
let followed: FeedChoice | undefined;

function load(withSections: boolean) {
  if (followed && withSections) loadSections(followed);
  return feedPager.readFirst();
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
  if (former) restarts.set(restarts.get() + 1);
  else if (!store.getState().feed.shownChoice) paintCachedFeed(await readCachedFeed());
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
  if (!screens++) subscriptions = [watchStore(), staleFeeds.subscribe(() => followed && loadSections(followed))];
  settle();
  return () => {
    if (!--screens) {
      subscriptions.forEach((unsubscribe) => unsubscribe());
      followed = undefined;
      sectionReads++;
      feedPager.turnTo();
      store.dispatch(setPickedSort(undefined));
    }
    store.dispatch(setFilterTag({}));
  };
}
