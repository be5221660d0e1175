import {
  type InfiniteData,
  type QueryFunction,
  type QueryKey,
  useInfiniteQuery,
  useQueryClient,
} from '@tanstack/react-query';

import { errorMessage } from '@/api';

import { useRefetchError } from './useRefetchError';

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

/**
 * `useInfiniteQuery` for a `LongList`: flattens all pages into one list. A refetch restarts from the first page, and its
 * failure is reported. The list itself shows when a further page fails.
 */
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

  const { data, isFetching, isFetchNextPageError } = query;
  // Without a message, a row that was just added would seem lost.
  const error = !isFetchNextPageError && query.error && errorMessage(query.error, "This page couldn't be refreshed");
  useRefetchError({ data, error, isFetching });

  async function refetch() {
    await client.cancelQueries({ queryKey: options.queryKey, exact: true });
    await client
      .infiniteQuery<Page, Error, InfiniteData<Page>, QueryKey, Param>({ ...options, pages: 1, staleTime: 0 })
      .catch(() => {});
  }

  return {
    data: data?.rows,
    /** For what the response holds besides its rows, such as a total. */
    firstPage: data?.firstPage,
    error: query.error,
    isFetching,
    /** The first page has arrived or failed. */
    isFetched: query.isFetched,
    isFetchingNextPage: query.isFetchingNextPage,
    isFetchNextPageError,
    hasNextPage: query.hasNextPage,
    fetchNextPage: () => query.fetchNextPage({ cancelRefetch: false }),
    refetch,
  };
}
