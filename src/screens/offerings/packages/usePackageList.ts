import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { communityApi, errorMessage } from '@/api';
import { oncePerVisit } from '@/components/forms/FormScreen';
import { useRequest } from '@/components/query/useRequest';

import { listOf, type PackageList } from './packageRules';

const PAGE = 15;
const ALL = 1000;

export type Failure = { message: string; retry: () => void };

/** The creator's packages: the first page on mount, then further pages or the whole list on request. */
export function usePackageList(community_id: string) {
  const client = useQueryClient();
  const queryKey = ['packageChoice', community_id];
  const [laterFailure, setLaterFailure] = useState<Failure>();
  const [isLoadingMore, run] = useRequest(() => {});

  async function read(limit: number, offset: number) {
    const { data, has_next } = await communityApi.fetchPackages({ community_id, limit, offset });
    return listOf(data, has_next);
  }

  const query = useQuery({ queryKey, queryFn: () => read(PAGE, 0), ...oncePerVisit });
  const listed = query.data?.packages ?? [];

  function load(work: () => Promise<PackageList>) {
    setLaterFailure(undefined);
    void run(() =>
      work().then(
        (list) => void client.setQueryData(queryKey, list),
        (reason) => setLaterFailure({ message: errorMessage(reason), retry: () => load(work) }),
      ),
    );
  }

  const loadMore = () =>
    load(async () => {
      const { packages, hasNext } = await read(PAGE, listed.length);
      const added = packages.filter(({ id }) => !listed.some((known) => known.id === id));
      return { packages: [...listed, ...added], hasNext };
    });

  const loadAll = (onLoaded: (ids: string[]) => void) =>
    load(async () => {
      const list = await read(ALL, 0);
      onLoaded(list.packages.map(({ id }) => id));
      return list;
    });

  const failure: Failure | undefined =
    query.isLoadingError && !query.isFetching
      ? { message: errorMessage(query.error), retry: () => void query.refetch() }
      : laterFailure;

  return { list: query.data, isLoading: query.isFetching || isLoadingMore, failure, loadMore, loadAll };
}
