import { useState } from 'react';

import { communityApi, requireRecord } from '@/api';
import { nextOffset } from '@/api/paging';
import { usePagedQuery } from '@/components/query/usePagedQuery';
import { queryKeys } from '@/state/queryKeys';
import { useAppSelector } from '@/state/store';

import { discoveredCard, withoutRepeats } from '../people/cards';
import { type Filter, locationOptions, namesOf, NO_FILTER, sizeOf } from './filters';
import { useWaves } from './useWaves';

const LANDED_PAGE = 5;
const GRID_PAGE = 10;

/** The first page of new members also carries the unfiltered grid and the interests. */
async function fetchLanded(offset: number) {
  const { data } = await communityApi.getNetworkingPeople({
    landedReq: true,
    discPeopleReq: offset === 0,
    appliedInt: false,
    landedObj: { limit: LANDED_PAGE, offset },
    appliedObj: { limit: GRID_PAGE, offset: 0, ...NO_FILTER },
  });
  return requireRecord(data, 'landedPeople', 'discPeople');
}

async function fetchFiltered(names: Filter, offset: number) {
  const { data } = await communityApi.getNetworkingPeople({
    landedReq: false,
    discPeopleReq: false,
    appliedInt: true,
    landedObj: offset ? undefined : { limit: LANDED_PAGE, offset: 0 },
    appliedObj: { limit: GRID_PAGE, offset, ...names },
  });
  // `usePagedQuery` treats a missing list as an error.
  return data.discIntPeople!;
}

/** The data of the People tab. Nothing is requested until it is `enabled`. */
export function usePeople(enabled: boolean, isPartOfChat: boolean | undefined) {
  const community_id = useAppSelector(({ community }) => community.community_id);
  const userId = useAppSelector(({ communityMetadata }) => communityMetadata.userId);
  const [filter, setFilter] = useState(NO_FILTER);
  const isFiltered = sizeOf(filter) > 0;

  const pages = usePagedQuery({
    queryKey: [...queryKeys.networkPeople, 'landed', community_id],
    queryFn: ({ pageParam }) => fetchLanded(pageParam),
    initialPageParam: 0,
    getNextPageParam: ({ landedPeople = [] }, _pages, offset) => nextOffset(landedPeople, LANDED_PAGE, offset),
    rowsOf: (page) => [page],
    enabled,
    gcTime: 0,
  });
  const first = pages.data?.[0];
  const interests = first?.communityInterests?.filter(Boolean) ?? [];

  const names = {
    interests: namesOf(filter.interests, interests),
    locations: namesOf(filter.locations, locationOptions),
  };
  const filtered = usePagedQuery({
    queryKey: [...queryKeys.networkPeople, 'filtered', community_id, names],
    queryFn: ({ pageParam }) => fetchFiltered(names, pageParam),
    initialPageParam: 0,
    getNextPageParam: (page, _pages, offset) => nextOffset(page, GRID_PAGE, offset),
    rowsOf: (page) => page,
    enabled: isFiltered,
    gcTime: 0,
  });

  const landedPages = (pages.data ?? []).map(({ landedPeople = [] }) =>
    landedPeople.filter((person) => person.profile_obj?.first_name && person.user_id !== userId),
  );
  const waves = useWaves(
    landedPages.map((page) => page.map(({ user_id }) => user_id)),
    isPartOfChat,
  );

  function reload() {
    setFilter(NO_FILTER);
    void waves.refetch();
    return pages.refetch();
  }
  const unfiltered = { data: first && (first.discPeople ?? []), error: pages.error, isFetching: pages.isFetching };
  const grid = isFiltered ? filtered : unfiltered;

  return {
    isLoaded: !!first,
    hasLanded: !!first?.landedPeople?.length,
    landed: withoutRepeats(landedPages.flat()).map((person) => ({ ...person, wave: waves.stateOf(person.user_id) })),
    landedPaging: pages,
    markWaved: waves.markWaved,
    grid: {
      ...grid,
      data: grid.data?.map(discoveredCard),
      // Pulling down clears the filter, but "Try again" after a failed filter retries it.
      refetch: isFiltered && !filtered.data ? filtered.refetch : reload,
    },
    interests,
    filter,
    applyFilter: (next: Filter) => (sizeOf(next) ? setFilter(next) : void reload()),
  };
}
