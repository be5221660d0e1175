import { useInfiniteQuery, useQuery } from '@tanstack/react-query';

import { communityApi } from '@/api';
import type { PurchaseKind } from '@/api/community/profile';
import { byOffset } from '@/api/paging';
import { useRefetchOnReturn } from '@/components/query/useRefetchOnReturn';
import { profileQuery } from '@/features/people/profileQuery';
import { queryKeys } from '@/state/queryKeys';
import { useAppSelector } from '@/state/store';

const PAGE = 3;

/** Whose profile is open and the viewer's permissions on it. Defaults to the viewer's own profile. */
export function useViewer(userID: string | undefined) {
  const community_id = useAppSelector(({ community }) => community.community_id ?? '');
  const roles = useAppSelector(({ community }) => community.follower_roles);
  const { userId, isOwner = false, can_user_dm_user } = useAppSelector((state) => state.communityMetadata);
  const isOwn = !userID || userID === userId;
  return {
    id: userID || userId,
    request: { community_id, user_id: userID || undefined },
    isOwn,
    seesAll: !!roles?.can_view_full_profile || isOwner,
    mayWrite: !isOwn && (!!can_user_dm_user || isOwner),
  };
}

export type Viewer = ReturnType<typeof useViewer>;

/** Fetches the profile, and refetches on return. */
export function useProfile({ id, request }: Viewer) {
  const options = profileQuery(id, request);
  useRefetchOnReturn(options.queryKey);
  return useQuery(options);
}

export const usePurchases = ({ id, request, seesAll }: Viewer, kind: PurchaseKind) =>
  useInfiniteQuery({
    queryKey: [...queryKeys.purchases, id, kind],
    enabled: seesAll,
    queryFn: async ({ pageParam }) => {
      const reply = await communityApi.getUserProfileOfferings({
        ...request,
        limit: PAGE,
        ...pageParam,
        offering_type: [kind],
      });
      return { items: [], has_next: false, ...reply[kind] };
    },
    initialPageParam: { offset: 0 },
    getNextPageParam: byOffset(PAGE),
    // Don't cache, so each visit starts at the first page.
    gcTime: 0,
  });

export type PurchasesQuery = ReturnType<typeof usePurchases>;
