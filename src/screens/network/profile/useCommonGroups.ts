import { useEffect, useEffectEvent, useState } from 'react';

import { usePagedQuery } from '@/components/query/usePagedQuery';
import { freeChatsOf, sharedBy } from '@/features/chats/filters';
import type { ListedGroup } from '@/features/chats/GroupRow';
import { connectedClient } from '@/state/chat/chatConnection';
import { queryKeys } from '@/state/queryKeys';
import { useAppSelector } from '@/state/store';

const PAGE = 3;

async function fetchPage(userID: string, creator: string, offset: number): Promise<ListedGroup[]> {
  const client = await connectedClient();
  const chats = await client.queryChannels(
    { ...sharedBy(client.user!.id, userID), ...freeChatsOf(creator) },
    { created_at: -1, cid: -1 },
    { watch: false, limit: PAGE, offset },
  );
  return chats.map(({ id, type, data }) => ({
    id,
    type,
    name: data?.name,
    pic: data?.image,
    member_count: data?.member_count,
  }));
}

/** The creator's free groups and channels that the viewer shares with a member. Pages when the last one is in view. */
export function useCommonGroups(userID: string, enabled: boolean) {
  const creator = useAppSelector(({ community }) => community.created_by ?? '');
  const groups = usePagedQuery({
    queryKey: [...queryKeys.interestGroups, 'common', creator, userID],
    queryFn: ({ pageParam }) => fetchPage(userID, creator, pageParam),
    initialPageParam: 0,
    getNextPageParam: (page, _pages, offset) => (page.length < PAGE ? undefined : offset + PAGE),
    rowsOf: (page) => page,
    enabled: enabled && !!creator,
    gcTime: 0,
  });

  const [lastInView, setLastInView] = useState<string>();
  const isAtEnd = !!lastInView && lastInView === groups.data?.at(-1)?.id;
  const needsPage = isAtEnd && groups.hasNextPage && !groups.isFetching && !groups.error;
  const fetchNextPage = useEffectEvent(groups.fetchNextPage);
  useEffect(() => {
    if (needsPage) void fetchNextPage();
  }, [needsPage, lastInView]);

  return { ...groups, setLastInView };
}
