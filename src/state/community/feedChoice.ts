import { createSelector } from '@reduxjs/toolkit';
import { shallowEqual } from 'react-redux';

import type { FeedBanner } from '@/api/community/banners';
import type { UpcomingEvent } from '@/api/community/events';
import { tokenStorage } from '@/platform/tokenStorage';

import { type CachedFeed, readCached } from '../cache';
import { setEventsList } from '../slices/appHome';
import { setFeedBanner } from '../slices/communityMetadata';
import { type FeedChoice, setFeedPage } from '../slices/feed';
import { setIsBlocked } from '../slices/optimizeSlice';
import { type RootState, store } from '../store';

/** The member's selected sort if the community still offers it; otherwise the first one. */
export function sortOf({ communityMetadata: { feedTypes = [] }, feed }: RootState) {
  return (feedTypes.find(({ name }) => name === feed.pickedSort) ?? feedTypes[0])?.name;
}

/** Selects the parameters of the currently requested feed. */
export const choiceOf = createSelector(
  [
    ({ communityMetadata }: RootState) => communityMetadata.userId,
    ({ community }: RootState) => community.community_id,
    ({ communityMetadata, spaces }: RootState) =>
      communityMetadata.has_spaces ? spaces.activeSpace?.space_id : undefined,
    sortOf,
    ({ feed }: RootState) => feed.filterTag.value || undefined,
  ],
  (user_id, community_id, space_id, sort, tag): FeedChoice => ({ user_id, community_id, space_id, sort, tag }),
);

export const isChosen = (choice: FeedChoice | undefined) => shallowEqual(choice, choiceOf(store.getState()));

const isListOfRecords = (list: unknown) =>
  Array.isArray(list) && list.every((item) => item && typeof item === 'object');

export async function readCachedFeed() {
  const [page, banners, events, sort] = await Promise.all([
    readCached<CachedFeed>('activities'),
    readCached<FeedBanner[]>('v2banners'),
    readCached<{ data: UpcomingEvent[]; hasNext: boolean }>('eventsList'),
    tokenStorage.fetchToken('sortType'),
  ]);
  return { page, banners, events, sort };
}

/** Shows the cached feed if it is complete and matches the requested one. */
export function paintCachedFeed({ page, banners, events, sort }: Awaited<ReturnType<typeof readCachedFeed>>) {
  if (!page || !events || store.getState().feed.shownChoice) return;
  const choice = choiceOf(store.getState());

  const { user_id, community_id, space_id } = page;
  const cachedChoice = { user_id, community_id, space_id, sort: choice.sort && (sort || choice.sort), tag: undefined };
  const activities = page.feed_data?.activities;
  const pins = page.pin_data?.activities ?? [];
  const lists = [activities, pins, events.data, space_id ? banners : []];
  if (!isChosen(cachedChoice) || !lists.every(isListOfRecords)) return;

  store.dispatch(setEventsList(events));
  if (space_id) store.dispatch(setFeedBanner(banners));
  store.dispatch(setFeedPage({ choice, activities, pins }));
  store.dispatch(setIsBlocked(false));
}
