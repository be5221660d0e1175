import { useQueries, useQuery, type UseQueryResult } from '@tanstack/react-query';

import { communityApi } from '@/api';
import { useAppSelector } from '@/state/store';

import { KINDS } from '../kinds';
import { firstPageOf, useCommunityId, useOwnPackages, useSearch } from '../queries';
import { bought, hasMore, keyOf, search, type Side, type Terms } from '../sources';
import { PREVIEW, type Preview, searchPages, type Section, type StoreKind } from './sections';

const BOUGHT = ['courses', 'events', 'chats', 'automation', 'services', 'locked'] as const;
const OFFERED = ['packages', ...BOUGHT, 'external'] as const;

async function readOfferings(community_id: string): Promise<Section[]> {
  const offering_types = OFFERED.map((kind) => KINDS[kind].offered);
  const { data } = await communityApi.offerings({ community_id, offering_types, limit: PREVIEW, offset: 0 });
  return OFFERED.map((kind) => {
    const { items = [], has_next } = data?.[KINDS[kind].offered] ?? {};
    return { kind, items, hasMore: hasMore({ data: items, has_next }, PREVIEW) };
  });
}

async function readResults(side: Side, community_id: string, terms: Terms): Promise<Section[]> {
  const pages = searchPages(side);
  const resultsOf = await search(side, community_id, terms, pages);
  return pages.map(([kind]) => {
    const rows = resultsOf(kind);
    return { kind, items: rows.data, hasMore: hasMore(rows, PREVIEW) };
  });
}

const sectionOf = (kind: StoreKind, { error, refetch }: UseQueryResult, preview: Preview | undefined): Section =>
  preview ? { kind, ...preview } : { kind, failure: { error, retry: () => void refetch() } };

/** One request for each kind, so that a failure takes down only its section. */
function usePurchases(enabled: boolean) {
  const community_id = useCommunityId();
  const packages = useOwnPackages(enabled);
  const kinds = useQueries({
    queries: BOUGHT.map((kind) => ({ ...firstPageOf(bought(kind, PREVIEW), community_id), enabled })),
  });
  const all = [packages, ...kinds];
  const held = packages.data && { items: packages.data.slice(0, PREVIEW), hasMore: packages.data.length > PREVIEW };
  const sections = [
    sectionOf('packages', packages, held),
    ...kinds.map((query, index) => sectionOf(BOUGHT[index]!, query, query.data)),
  ];
  const hasLoaded = all.every(({ isFetched }) => isFetched) && all.some(({ data }) => data);
  return {
    packages: (enabled && packages.data) || [],
    query: {
      data: hasLoaded ? sections : undefined,
      error: hasLoaded ? null : all.find(({ error }) => error)?.error,
      isFetching: all.some(({ isFetching }) => isFetching),
      refetch: () => Promise.all(all.map(({ refetch }) => refetch())),
    },
  };
}

/** The sections of one side: its overview, or the results of the shared search. */
export function useStore(side: Side) {
  const community_id = useCommunityId();
  const hidesEvents = useAppSelector(({ community }) => community.isForZireda);
  const offerings = useQuery({
    queryKey: keyOf('offered', 'store'),
    queryFn: () => readOfferings(community_id),
    enabled: side === 'offered',
  });
  const { packages, query: purchases } = usePurchases(side === 'bought');
  const { terms, isOn, isDue } = useSearch();
  const results = useQuery({
    queryKey: keyOf(side, 'storeSearch', terms),
    queryFn: () => readResults(side, community_id, terms),
    enabled: isDue,
    staleTime: Infinity,
    gcTime: 0,
  });

  const overview = side === 'offered' ? offerings : purchases;
  const { data, error, isFetching, refetch } = isOn ? results : overview;
  const sections = data?.filter(({ kind }) => isOn || !hidesEvents || kind !== 'events');
  return {
    query: { data: sections, error, isFetching, refetch },
    packages,
    isSearching: isOn,
    hasLoaded: !!(overview.data ?? overview.error),
  };
}
