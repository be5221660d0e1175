import { type InfiniteData, type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { ownMessage } from '@/api';
import { sentCount } from '@/api/replies';
import type { Page } from '@/api/row';
import { usePagedQuery } from '@/components/query/usePagedQuery';
import { useRefetchOnReturn } from '@/components/query/useRefetchOnReturn';
import { palette } from '@/config/palette';
import { settle } from '@/state/community/requests';
import { showSnackbar } from '@/state/snackbar';

import { type HasMore, type Item, type ItemPage, shownRows, withoutRow } from './pages';

export const TRY_AGAIN = 'Something went wrong, please try again';

export const showTryAgain = (reason?: unknown) => showSnackbar(ownMessage(reason, TRY_AGAIN));

/** For `useConfirm`. */
export const deletionOf = (noun: string, button = 'Remove') => ({
  title: `Are you sure to delete this ${noun}`,
  button,
  color: palette.red,
});

type Options<Row> = {
  queryKey: QueryKey;
  limit: number;
  read: (page: Page) => Promise<{ data: Row[]; total?: number }>;
  hasMore: HasMore;
};

/** A list of events, articles or jobs, paged by offset. */
export function useItems<Row extends Item>({ queryKey, limit, read, hasMore }: Options<Row>) {
  const client = useQueryClient();
  const [hidden, setHidden] = useState<string[]>([]);
  const query = usePagedQuery({
    queryKey,
    async queryFn({ pageParam: offset }): Promise<ItemPage<Row>> {
      const { data, total } = await read({ limit, offset });
      // A full page stays full without its nulls: the next one then repeats a row, which isn't shown twice.
      const dropped = sentCount(data) - data.length;
      return { rows: data, total, next: offset + limit - dropped };
    },
    initialPageParam: 0,
    getNextPageParam: (last, pages) =>
      hasMore(last, pages.flatMap(({ rows }) => rows).length) ? last.next : undefined,
    rowsOf: ({ rows }) => rows,
    gcTime: 0,
  });
  useRefetchOnReturn(queryKey);

  /** Hides the row at once, and shows it again if the request fails. */
  function remove(id: string, request: Promise<unknown>, success?: string) {
    setHidden((ids) => [...ids, id]);
    void settle(request, {
      done() {
        client.setQueryData<InfiniteData<ItemPage<Row>>>(
          queryKey,
          (data) => data && { ...data, pages: withoutRow(data.pages, id) },
        );
        return success;
      },
      undo: () => setHidden((ids) => ids.filter((other) => other !== id)),
      showError: showTryAgain,
    });
  }

  return { query: { ...query, data: query.data && shownRows(query.data, hidden) }, remove };
}
