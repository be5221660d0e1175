import { type InfiniteData, type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { usePagedQuery } from '@/components/query/usePagedQuery';
import { uniqueBy } from '@/lib/lists';
import { createSignal } from '@/lib/signal';
import { settle } from '@/state/community/requests';
import { queryKeys } from '@/state/queryKeys';

type QueuePage<Row> = { rows: Row[]; hasNext: boolean; total?: number };

type Options<Row> = {
  /** Follows the prefix of all queues. */
  queryKey: QueryKey;
  read: (offset: number) => Promise<QueuePage<Row>>;
  idOf: (row: Row) => string;
};

type Action = {
  request: () => Promise<unknown>;
  /** Called on success; returns the message to show. */
  done: () => string;
};

/**
 * A paged list whose rows leave, here and on the backend, once they are handled. The next page's offset is therefore
 * the number of rows that are left.
 */
export function useQueue<Row>({ queryKey: ownKey, read, idOf }: Options<Row>) {
  const client = useQueryClient();
  const queryKey = [...queryKeys.moderation, ...ownKey];
  /** The ids of the rows with a request in flight. */
  const [pending] = useState(() => createSignal<string[]>([]));
  const rowsIn = (pages: QueuePage<Row>[]) =>
    uniqueBy(
      pages.flatMap(({ rows }) => rows),
      idOf,
    );

  const query = usePagedQuery({
    queryKey,
    gcTime: 0,
    initialPageParam: 0,
    async queryFn({ pageParam }): Promise<QueuePage<Row>> {
      // The backend may have removed the pending rows already. Starting early repeats a row instead of skipping one.
      const page = await read(Math.max(0, pageParam - pending.get().length));
      return { ...page, hasNext: page.hasNext && page.rows.length > 0 };
    },
    getNextPageParam: (last, pages) => (last.hasNext ? rowsIn(pages).length : undefined),
    rowsOf: (page) => page.rows,
  });

  /** After a failed refetch the list can hold rows that the backend has dropped, so the next offset would skip others. */
  function isOutdated() {
    const { isInvalidated, fetchMeta } = client.getQueryState(queryKey) ?? {};
    return !!isInvalidated && !fetchMeta?.fetchMore;
  }

  const refetchLoadedPages = () => client.invalidateQueries({ queryKey });

  async function fetchNextPage() {
    if (isOutdated()) await refetchLoadedPages();
    if (!isOutdated()) await query.fetchNextPage();
  }

  function remove(id: string) {
    const { fetchStatus, fetchMeta } = client.getQueryState(queryKey) ?? {};
    const wasFetching = fetchStatus === 'fetching';
    const wasOutdated = isOutdated();
    // A response in flight would bring the row back.
    void client.cancelQueries({ queryKey });
    const { pages = [] } =
      client.setQueryData<InfiniteData<QueuePage<Row>>>(
        queryKey,
        (data) =>
          data && {
            ...data,
            pages: data.pages.map((page) => ({
              ...page,
              rows: page.rows.filter((row) => idOf(row) !== id),
              total: page.total && page.total - 1,
            })),
          },
      ) ?? {};
    // Setting the data has marked it as up to date.
    if (wasOutdated) void client.invalidateQueries({ queryKey, refetchType: 'none' });
    if (wasFetching && !fetchMeta?.fetchMore) void refetchLoadedPages();
    else if (pages.at(-1)?.hasNext && (wasFetching || !rowsIn(pages).length)) void fetchNextPage();
  }

  /** Sends the request and removes the row once it has succeeded. A row takes one action at a time. */
  function handle(row: Row, { request, done }: Action) {
    const id = idOf(row);
    if (pending.get().includes(id)) return;
    pending.set([...pending.get(), id]);
    const release = () => pending.set(pending.get().filter((other) => other !== id));
    void settle(request(), {
      undo: release,
      done() {
        release();
        remove(id);
        return done();
      },
    });
  }

  // An emptied list with more to come is loading, not empty.
  const data = !query.data?.length && query.hasNextPage ? undefined : query.data;
  return {
    query: { ...query, data, fetchNextPage, isFetchNextPageError: !!query.error },
    total: query.firstPage?.total,
    pending,
    handle,
  };
}

export type Queue<Row> = ReturnType<typeof useQueue<Row>>;
