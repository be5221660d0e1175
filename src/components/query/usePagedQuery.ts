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
  /** A page for which this returns no array counts as a failed request. */
  rowsOf: (page: Page) => readonly Row[];
  gcTime?: number;
  staleTime?: number;
  enabled?: boolean;
  refetchOnReconnect?: 'always';
};

/** `useInfiniteQuery` for a `LongList`: flattens all pages into one list. A refetch restarts from the first page. */
export function usePagedQuery<Page, Param, Row>({ rowsOf, queryFn, ...rest }: Options<Page, Param, Row>) {
  const client = useQueryClient();
  const readPage: typeof queryFn = async (context) => {
    const page = await queryFn(context);
    if (!Array.isArray(rowsOf(page))) throw new Error('The response has no list');
    return page;
  };
  const options = { ...rest, queryFn: readPage };
  const query = useInfiniteQuery<Page, Error, { rows: Row[]; firstPage?: Page }, QueryKey, Param>({
    ...options,
    select: ({ pages }: InfiniteData<Page, Param>) => ({
      rows: pages.flatMap(rowsOf),
      firstPage: pages[0],
    }),
  });

  async function refetch() {
    await client.cancelQueries({ queryKey: options.queryKey, exact: true });
    const rows = query.data?.rows;
    return client
      .infiniteQuery<Page, Error, InfiniteData<Page>, QueryKey, Param>({ ...options, pages: 1, staleTime: 0 })
      .then(
        () => ({ data: rows, error: null }),
        (error: unknown) => ({ data: rows, error }),
      );
  }

  return {
    data: query.data?.rows,
    /** For what the response holds besides its rows, such as a total. */
    firstPage: query.data?.firstPage,
    error: query.error,
    isFetching: query.isFetching,
    isFetchingNextPage: query.isFetchingNextPage,
    isFetchNextPageError: query.isFetchNextPageError,
    hasNextPage: query.hasNextPage,
    fetchNextPage: () => query.fetchNextPage({ cancelRefetch: false }),
    refetch,
  };
}
