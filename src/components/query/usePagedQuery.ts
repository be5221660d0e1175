import {
  type InfiniteData,
  type QueryFunction,
  type QueryKey,
  useInfiniteQuery,
  useQueryClient,
} from '@tanstack/react-query';

type Options<Page, Param, Row> = {
  queryKey: QueryKey;
  queryFn: QueryFunction<Page, QueryKey, Param>;
  initialPageParam: Param;
  getNextPageParam: (lastPage: Page, pages: Page[], lastParam: Param) => Param | undefined;
  rowsOf: (page: Page) => readonly Row[];
  gcTime?: number;
};

/** `useInfiniteQuery` for a `LongList`: flattens all pages into one list. A refetch restarts from the first page. */
export function usePagedQuery<Page, Param, Row>({ rowsOf, ...options }: Options<Page, Param, Row>) {
  const client = useQueryClient();
  const query = useInfiniteQuery<Page, Error, Row[], QueryKey, Param>({
    ...options,
    select: ({ pages }: InfiniteData<Page, Param>) => pages.flatMap(rowsOf),
  });

  async function refetch() {
    await client.cancelQueries({ queryKey: options.queryKey, exact: true });
    // Errors are exposed through the query's `error`.
    await client
      .infiniteQuery<Page, Error, InfiniteData<Page>, QueryKey, Param>({ ...options, pages: 1, staleTime: 0 })
      .catch(() => {});
  }

  return {
    data: query.data,
    error: query.error,
    isFetching: query.isFetching,
    isFetchingNextPage: query.isFetchingNextPage,
    isFetchNextPageError: query.isFetchNextPageError,
    hasNextPage: query.hasNextPage,
    fetchNextPage: () => query.fetchNextPage({ cancelRefetch: false }),
    refetch,
  };
}
