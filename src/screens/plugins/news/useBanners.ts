import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';

import { communityApi } from '@/api';
import type { FeedBanner } from '@/api/community/banners';
import { useRefetchOnReturn } from '@/components/query/useRefetchOnReturn';
import { showTryAgain } from '@/features/items/useItems';
import { keepBanners, storedBanners } from '@/state/community/banners';
import { settle, useSpaceScope } from '@/state/community/requests';
import { useAppSelector } from '@/state/store';

/** A banner that was just added has no id yet. */
const keyOf = (banner: FeedBanner) => banner.id ?? JSON.stringify(banner);

function without(banners: FeedBanner[], removed: FeedBanner) {
  const at = banners.findIndex((banner) => keyOf(banner) === keyOf(removed));
  return banners.filter((_, index) => index !== at);
}

/** The feed's banners. They live in the store, and are fetched here only in a community with feed spaces. */
export function useBanners() {
  const client = useQueryClient();
  const hasSpaces = useAppSelector(({ communityMetadata }) => !!communityMetadata.has_spaces);
  const stored = useAppSelector(({ communityMetadata }) => communityMetadata.feedBanner) ?? [];
  const { community_id, space_id } = useSpaceScope();
  const [pending, setPending] = useState<FeedBanner[]>([]);
  const queue = useRef(Promise.resolve());

  const queryKey = ['bannerListing', community_id, space_id];
  const query = useQuery({
    queryKey,
    async queryFn({ signal }) {
      if (!hasSpaces) return true;
      const { data = [] } = await communityApi.fetchFeedBanners({ space_id });
      if (!signal.aborted) keepBanners(space_id, data);
      return true;
    },
    gcTime: 0,
  });
  useRefetchOnReturn(queryKey);

  function requestDeletion(banner: FeedBanner) {
    const scope = { community_id, space_id };
    const spaces = space_id ? [space_id] : [];
    return hasSpaces
      ? communityApi.deleteFeedBannersV2({ ...scope, feed_banner: [{ ...banner, spaces }] })
      : communityApi.editFeedBanners({ ...scope, feed_banner: without(storedBanners(), banner) });
  }

  /** Deletions run one after another: without spaces each sends the whole list that the previous one left. */
  function remove(banner: FeedBanner) {
    setPending((banners) => [...banners, banner]);
    queue.current = queue.current.then(async () => {
      await settle(requestDeletion(banner), {
        done() {
          // A response that is still on its way may contain the banner.
          void client.cancelQueries({ queryKey });
          keepBanners(space_id, without(storedBanners(), banner));
          return 'Banner removed successfully';
        },
        showError: showTryAgain,
      });
      setPending((banners) => without(banners, banner));
    });
  }

  const { error, isFetching, refetch } = query;
  return {
    query: { data: query.data ? pending.reduce(without, stored) : undefined, error, isFetching, refetch },
    remove,
  };
}
