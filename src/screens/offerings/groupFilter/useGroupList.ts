import { useInfiniteQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';

import { accountApi, type ApiResult, errorMessage, ownMessage } from '@/api';
import type { GroupFilterReply, GroupListItem, GroupListType } from '@/api/account/automationGroups';
import { byRowCount } from '@/api/paging';
import { latestBy } from '@/lib/lists';
import { queryKeys } from '@/state/queryKeys';
import { showReadError, showSnackbar } from '@/state/snackbar';

import { type Choice, defaultChoice, requestOf } from './choice';

const LIMIT = 10;
const FAILED = 'Unable to fetch data';

const nextOffset = byRowCount({ outlastsEmptyPage: true });

/** The choice is part of the page param, so that paging and refetching keep it. */
type PageParam = { offset: number; choice?: Choice };

async function readPage(type: GroupListType, { offset, choice }: PageParam) {
  const { status, data } = await new Promise<ApiResult<GroupFilterReply>>((done) =>
    accountApi.loadFilteredGroups({ limit: LIMIT, offset }, requestOf(type, choice), done),
  );
  const groups = data?.page_data?.group_filter?.[type];
  if (status !== 200 || !Array.isArray(groups)) throw { message: ownMessage(data, FAILED) };
  return { groups, choice: choice ?? defaultChoice(data, type) };
}

/** Pages overlap if a group was created in between. */
const unique = (groups: GroupListItem[]) => latestBy(groups, ({ _id }) => _id);

/** The groups on screen keep their choice until the first page of a new one has arrived. */
export function useGroupList(type: GroupListType) {
  const client = useQueryClient();
  const queryKey = [...(type === 'created' ? queryKeys.ownOfferings : queryKeys.purchases), 'filteredGroups'];
  const query = useInfiniteQuery({
    queryKey,
    queryFn: ({ pageParam }) => readPage(type, pageParam),
    initialPageParam: { offset: 0 } as PageParam,
    getNextPageParam({ choice, groups }, pages) {
      const lists = pages.map((page) => page.groups);
      const offset = nextOffset(groups, lists);
      return offset ? { offset, choice } : undefined;
    },
    gcTime: 0,
  });
  const pages = query.data?.pages;

  const [pending, setPending] = useState<Choice>();
  const latest = useRef<object>(undefined);
  useEffect(() => () => (latest.current = undefined), []);

  async function choose(choice: Choice) {
    const param = { offset: 0, choice };
    latest.current = param;
    setPending(choice);
    const page = await readPage(type, param).catch((reason: unknown) => errorMessage(reason));
    if (latest.current !== param) return;
    if (typeof page === 'string') showSnackbar(page);
    else {
      // Drops a running request for the old choice.
      void client.cancelQueries({ queryKey });
      client.setQueryData(queryKey, { pages: [page], pageParams: [param] });
    }
    setPending(undefined);
  }

  async function warnOnError(request: Promise<{ error: unknown; data: unknown }>) {
    const { error, data } = await request;
    if (error && data) showReadError(errorMessage(error));
  }

  return {
    rows: {
      data: pages && unique(pages.flatMap(({ groups }) => groups)),
      error: query.error,
      isFetching: query.isFetching,
      refetch: () => warnOnError(query.refetch()),
    },
    choice: pending ?? pages?.[0]?.choice,
    isApplying: !!pending,
    choose: (choice: Choice) => void choose(choice),
    hasMore: query.hasNextPage,
    isLoadingMore: query.isFetchingNextPage,
    loadMore: () => void warnOnError(query.fetchNextPage({ cancelRefetch: false })),
  };
}
