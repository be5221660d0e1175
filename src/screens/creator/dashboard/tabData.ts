import { CancelledError, queryOptions, skipToken, useIsMutating, useMutation, useQuery } from '@tanstack/react-query';
import dayjs from 'dayjs';

import { accountApi, asPromise, errorMessage } from '@/api';
import type { DashboardFilter, DashboardTabConfig, DashboardTabData, GraphItem } from '@/api/account/dashboard';
import { queryClient } from '@/state/queries';
import { showSnackbar } from '@/state/snackbar';

import { firstSelection, redated } from './filters';

/** The cards are cached together with the range that produced them, so the two can't get out of step. */
export type TabEntry = { tab: DashboardTabConfig; selectedDates: DashboardFilter; items: GraphItem[] };

export const layoutQuery = queryOptions({
  queryKey: ['dashboard', 'layout'],
  queryFn: () => asPromise(accountApi.getDashboardConfig, undefined),
});

export const isFromToday = (time: number) => dayjs().isSame(time, 'day');

/** The dates of "Today" come with the layout, so each day needs a new one. */
async function withTodaysDates(tab: DashboardTabConfig) {
  const { tabs } = await queryClient.fetchQuery({
    ...layoutQuery,
    staleTime: ({ state }) => (isFromToday(state.dataUpdatedAt) ? Infinity : 0),
  });
  return tabs?.items?.find(({ key }) => key === tab.key) ?? tab;
}

const keyOf = (tabKey?: string) => ['dashboard', 'tab', tabKey];

async function fetchTab(listed: DashboardTabConfig, selection: DashboardFilter): Promise<TabEntry> {
  const tab = await withTodaysDates(listed);
  const selectedDates = redated(tab.defaultFilters ?? {}, selection);
  const { items } = await asPromise<DashboardFilter, DashboardTabData>(
    (body, done) => accountApi.getDashboardTabsData(tab.uri, body, done),
    selectedDates,
  );
  return { tab, selectedDates, items: Array.isArray(items) ? items : [] };
}

const cachedTab = (tabKey: string) => queryClient.getQueryData<TabEntry>(keyOf(tabKey));

const NEVER_EXPIRES = { staleTime: Infinity, gcTime: Infinity, refetchOnMount: false } as const;

/** A refetch keeps the selected range. */
export const tabQuery = (tab: DashboardTabConfig) =>
  queryOptions({
    ...NEVER_EXPIRES,
    queryKey: keyOf(tab.key),
    queryFn: () => fetchTab(tab, cachedTab(tab.key)?.selectedDates ?? firstSelection(tab.defaultFilters ?? {})),
  });

export function loadTabOnce(tab: DashboardTabConfig) {
  if (!cachedTab(tab.key)) void queryClient.prefetchQuery(tabQuery(tab));
}

/** Subscribes to a tab's cached data without requesting it. */
export const useCachedTab = (tabKey?: string) =>
  useQuery<TabEntry>({ ...NEVER_EXPIRES, queryKey: keyOf(tabKey), queryFn: skipToken }).data;

/** Returns a function that loads another range. It cancels a running request, whose response is then dropped. */
export function useChooseRange(tab: DashboardTabConfig) {
  const queryKey = keyOf(tab.key);
  return useMutation({
    mutationKey: queryKey,
    async mutationFn(selection: DashboardFilter) {
      await queryClient.cancelQueries({ queryKey });
      await queryClient.fetchQuery({ ...tabQuery(tab), staleTime: 0, queryFn: () => fetchTab(tab, selection) });
    },
    onError(error) {
      if (!(error instanceof CancelledError)) showSnackbar(errorMessage(error));
    },
  }).mutate;
}

export const useIsChangingRange = (tabKey: string) => useIsMutating({ mutationKey: keyOf(tabKey) }) > 0;
