import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';

import type { PackageRecord } from '@/api/records';
import { useWhileFocused } from '@/components/lists/useWhileFocused';
import { usePagedQuery } from '@/components/query/usePagedQuery';
import { searchDebounceTime } from '@/config/app';
import { useSettled } from '@/lib/useSettled';
import { useAppSelector } from '@/state/store';

import type { Item } from './kinds';
import { bought, hasMore, keyOf, type Source, type Terms } from './sources';

export const useCommunityId = () => useAppSelector(({ community }) => community.community_id) ?? '';

export const useTabNames = () => useAppSelector(({ communityMetadata }) => communityMetadata.offeringTabNames);

type Options = { enabled?: boolean; gcTime?: number };

/**
 * The pages of a source. `visit` is the screen's `useId()`: each visit starts afresh, and within it a list is fetched
 * again only on a pull or an invalidation.
 */
export function useRows({ key, limit, read }: Source, visit: string, options?: Options) {
  const community_id = useCommunityId();
  return usePagedQuery({
    queryKey: [...key, visit],
    queryFn: ({ pageParam: offset }) => read({ community_id, limit, offset }),
    initialPageParam: 0,
    getNextPageParam: (page, _pages, offset) => (hasMore(page, limit) ? offset + limit : undefined),
    rowsOf: (page) => page.data,
    staleTime: Infinity,
    ...options,
  });
}

/** The query options for only the first page of a source. */
export const firstPageOf = ({ key, limit, read }: Source, community_id: string) => ({
  queryKey: [...key, 'firstPage'],
  async queryFn() {
    const page = await read({ community_id, limit, offset: 0 });
    const rows = { ...page, data: page.data ?? [] };
    return { items: rows.data, hasMore: hasMore(rows, limit) };
  },
});

/**
 * The search that all lists share. `isDue` turns true once the terms have been unchanged for the debounce time, and
 * only on the focused screen. A hidden screen keeps the terms that it last showed.
 */
export function useSearch() {
  const isFocused = useIsFocused();
  const { searchText, package: packageId } = useWhileFocused(useAppSelector((state) => state.searchSlice.filterSort));
  const terms: Terms = { query: searchText.trim(), packageId };
  const isOn = !!(terms.query || packageId);
  const key = JSON.stringify(terms);
  const isDue = useSettled(isOn && isFocused ? key : '', searchDebounceTime) === key;
  return { terms, isOn, isDue };
}

/** All the packages that the member holds. */
export function useOwnPackages(enabled: boolean) {
  const community_id = useCommunityId();
  return useQuery({
    queryKey: keyOf('bought', 'ownPackages'),
    queryFn: () => readPackages(community_id),
    enabled,
    staleTime: 60_000,
  });
}

async function readPackages(community_id: string) {
  const { limit, read } = bought('packages');
  const all: Item[] = [];
  for (let offset = 0; ; offset += limit) {
    const page = await read({ community_id, limit, offset });
    all.push(...page.data);
    if (!page.data.length || !hasMore(page, limit)) return all as PackageRecord[];
  }
}
