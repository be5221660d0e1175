import { communityApi } from '@/api';
import type { FeedBanner } from '@/api/community/banners';

import { v2bannersCache } from '../cache';
import { setFeedBanner } from '../slices/communityMetadata';
import { store } from '../store';

// The store has the banners of the open feed, which a notification can switch at any time.
const isOpen = (spaceId?: string) => store.getState().spaces.activeSpace?.space_id === spaceId;

export const storedBanners = () => store.getState().communityMetadata.feedBanner ?? [];

export async function bannersOf(spaceId?: string): Promise<FeedBanner[]> {
  if (isOpen(spaceId)) return storedBanners();
  return (await communityApi.fetchFeedBanners({ space_id: spaceId })).data ?? [];
}

export function keepBanners(spaceId: string | undefined, banners: FeedBanner[]) {
  if (!isOpen(spaceId)) return;
  store.dispatch(setFeedBanner(banners));
  if (store.getState().communityMetadata.has_spaces) v2bannersCache(banners);
}
