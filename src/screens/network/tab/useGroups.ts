import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

import { communityApi, requireRecord } from '@/api';
import { nextOffset } from '@/api/paging';
import { usePagedQuery } from '@/components/query/usePagedQuery';
import { SECOND } from '@/lib/units';
import { queryKeys } from '@/state/queryKeys';
import { useAppSelector } from '@/state/store';

import { filterGroup, formatInterests, namesOf, NO_FILTER } from './filters';

const EVENTS_PAGE = 15;
const JOINED_SHOWN = 3;

/** How long groups wait for events. */
const PATIENCE = 3 * SECOND;

/** The data of the Groups tab. Groups show without events, but not just before them: they would move under a finger. */
export function useGroups() {
  const community_id = useAppSelector(({ community }) => community.community_id ?? '');
  const [filter, setFilter] = useState(NO_FILTER);
  const [isPatient, setIsPatient] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsPatient(false), PATIENCE);
    return () => clearTimeout(timer);
  }, []);

  const groups = useQuery({
    queryKey: [...queryKeys.interestGroups, community_id],
    queryFn: async () => requireRecord((await communityApi.getNetworkDetails()).data, 'joinedGroups', 'unJoinedGroups'),
    gcTime: 0,
  });
  const events = usePagedQuery({
    queryKey: [...queryKeys.events, 'network', community_id],
    queryFn: async ({ pageParam: offset }) => {
      const page = { community_id, limit: EVENTS_PAGE, offset };
      const { data } = await communityApi.offerings({ ...page, offering_types: 'events', status: 'upcoming' });
      return data?.events?.items ?? [];
    },
    initialPageParam: 0,
    getNextPageParam: (page, _pages, offset) => nextOffset(page, EVENTS_PAGE, offset),
    rowsOf: (page) => page,
    gcTime: 0,
  });

  const interests = formatInterests(groups.data?.unJoinedInterests);
  const isWaiting = isPatient && !events.isFetched;
  const shown = isWaiting ? undefined : groups.data;
  const wanted = namesOf(filter.interests, interests);
  return {
    events,
    joined: shown?.joinedGroups?.slice(0, JOINED_SHOWN) ?? [],
    toDiscover: {
      data: shown && (shown.unJoinedGroups ?? []).filter((group) => filterGroup(group, wanted)),
      error: groups.error,
      isFetching: groups.isFetching || isWaiting,
      refetch() {
        setFilter(NO_FILTER);
        return Promise.all([groups.refetch(), events.refetch()]);
      },
    },
    interests,
    filter,
    applyFilter: setFilter,
  };
}
