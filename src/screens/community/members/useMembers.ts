import { communityApi } from '@/api';
import { byOffset, nextOffset } from '@/api/paging';
import { usePagedQuery } from '@/components/query/usePagedQuery';
import { useSettled } from '@/lib/useSettled';
import { hasManagerView } from '@/state/community/rights';
import { queryKeys } from '@/state/queryKeys';
import { useAppSelector } from '@/state/store';

import { hasName, membersIn, PAGE_SIZE, SEARCH_PAGE_SIZE } from './memberList';

export function useMembers(sort_order: 1 | -1) {
  const community_id = useAppSelector(({ community }) => community.community_id ?? '');
  const endpoint = useAppSelector(hasManagerView) ? 'getCommunityMembers' : 'getCommunityMembersForUsers';
  const query = usePagedQuery({
    queryKey: [...queryKeys.members, community_id, endpoint, sort_order],
    gcTime: 0,
    initialPageParam: 0,
    queryFn: ({ pageParam }) =>
      communityApi[endpoint]({ community_id, limit: PAGE_SIZE, offset: pageParam, sort_order }),
    getNextPageParam: (last, _pages, offset) => nextOffset(membersIn(last), PAGE_SIZE, offset),
    rowsOf: membersIn,
  });
  return { ...query, data: query.data?.filter(hasName) };
}

/** Debounced. An empty text sends nothing. */
export function useMemberSearch(text: string) {
  const community_id = useAppSelector(({ community }) => community.community_id ?? '');
  const settled = useSettled(text);

  const query = usePagedQuery({
    queryKey: [...queryKeys.members, community_id, 'search', text],
    enabled: !!text && text === settled,
    gcTime: 0,
    initialPageParam: { offset: 0 },
    queryFn: async ({ pageParam }) =>
      (await communityApi.searchCommunityMembers({ community_id, query: text, limit: SEARCH_PAGE_SIZE, ...pageParam }))
        .data,
    getNextPageParam: byOffset(SEARCH_PAGE_SIZE),
    rowsOf: (page) => page.results,
  });
  return { ...query, data: query.data?.filter(hasName) };
}
