import { forSpaces } from '@/api';
import type { HasMore } from '@/features/items/pages';
import { useItems } from '@/features/items/useItems';
import { useSpaceScope } from '@/state/community/requests';
import { queryKeys } from '@/state/queryKeys';
import { useAppSelector } from '@/state/store';

export const useMayManageNews = () => useAppSelector(({ community }) => !!community.follower_roles?.can_create_news);

/** The articles of the active feed space. */
export function useNews(limit: number, hasMore: HasMore) {
  const hasSpaces = useAppSelector(({ communityMetadata }) => !!communityMetadata.has_spaces);
  const { community_id, space_id } = useSpaceScope();
  const { query, remove } = useItems({
    queryKey: [...queryKeys.plugins, 'news', community_id, space_id, limit],
    limit,
    read: (page) => forSpaces(hasSpaces, 'newsFetch')({ ...page, space_id }),
    hasMore,
  });
  return {
    query,
    remove: (_id: string) => remove(_id, forSpaces(hasSpaces, 'newsItemDelete')({ _id, space_id })),
  };
}
