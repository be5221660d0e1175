import type { LegendListProps, LegendListRef } from '@legendapp/list/react-native';
import { useIsFocused } from '@react-navigation/native';
import {
  type ReactElement,
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useMemo,
  useRef,
} from 'react';
import { StyleSheet, View } from 'react-native';

import { errorMessage } from '@/api';
import { uniqueBy } from '@/lib/lists';
import { onReturn } from '@/state/queries';

import { Loader } from '../query/Loader';
import type { NoContentProps } from '../query/NoContent';
import { ErrorView, QueryView } from '../query/QueryView';
import { RowSkeleton } from '../query/Skeleton';
import { PullToRefresh } from './PullToRefresh';
import { RowBoundary } from './RowBoundary';
import { ListContext } from './scrolling';
import { usePullToRefresh } from './usePullToRefresh';
import { useWhileFocused } from './useWhileFocused';
import { VirtualList } from './VirtualList';

/** The result of `usePagedQuery`. An unpaged list omits the last four fields. */
export type RowsQuery<Row> = {
  data: readonly Row[] | undefined;
  error: unknown;
  isFetching: boolean;
  refetch: () => Promise<unknown>;
  hasNextPage?: boolean;
  isFetchingNextPage?: boolean;
  isFetchNextPageError?: boolean;
  fetchNextPage?: () => Promise<unknown>;
};

/** Other props (header, row recycling and so on) are passed to `LegendList`. */
type Props<Row> = Omit<LegendListProps<Row>, 'data' | 'children' | 'keyExtractor' | 'renderItem'> & {
  ref?: Ref<LegendListRef>;
  query: RowsQuery<Row>;
  /** The row's id. A row that arrives twice, as when a new one shifts the next page, is shown once. */
  keyExtractor: (row: Row) => string | undefined;
  /** A row that depends on more than its item must subscribe to that data itself. */
  renderItem: (row: { item: Row }) => ReactElement;
  estimatedItemSize: number;
  /** A custom `ListEmptyComponent` replaces the loading, error and empty states. */
  empty?: NoContentProps;
  /** Replaces the skeleton rows. */
  loading?: ReactNode;
  /** Rendered after the last row of the last page. */
  end?: ReactElement;
  /** After a page fails, only "Try again" retries it; scrolling to the end doesn't. */
  waitsAfterFailure?: boolean;
  /** Set if rows can move to the top, so that the scroll position doesn't follow them. */
  rowsMoveUp?: boolean;
};

/** How many empty pages in a row are skipped without the member scrolling. */
const MAX_EMPTY_PAGES = 3;

/** Calls `renderItem` below the row's error boundary. */
const RowContent = <Row,>({ item, renderItem }: Pick<Props<Row>, 'renderItem'> & { item: Row }) => renderItem({ item });

/** A virtualized list with loading, error and empty states and infinite scroll. Keeps its scroll position. */
export function LongList<Row>(props: Props<Row>) {
  const { ref, query, keyExtractor, renderItem, empty, loading, end, ...more } = props;
  const { refreshing, waitsAfterFailure, rowsMoveUp, ...list } = more;
  const { isFetching, isFetchingNextPage, isFetchNextPageError, hasNextPage, fetchNextPage } = query;
  const isFocused = useIsFocused();
  const data = useWhileFocused(query.data);
  const rows = useMemo(() => data && uniqueBy(data, keyExtractor), [data, keyExtractor]);
  const pull = usePullToRefresh(query.refetch);
  const own = useRef<LegendListRef>(null);
  useImperativeHandle(ref, () => own.current!, []);

  // The list reports reaching the end only once, so remember it if that happens during a refetch.
  const endWaits = useRef(false);
  const readOn = () => {
    if (!isFocused || !hasNextPage || isFetchingNextPage || (waitsAfterFailure && isFetchNextPageError)) return;
    endWaits.current = isFetching;
    if (!isFetching) return fetchNextPage?.();
  };

  const count = query.data?.length;
  const countBeforePage = useRef<number>(undefined);
  const emptyPages = useRef(0);
  useEffect(() => {
    if (isFetchingNextPage) countBeforePage.current ??= count;
  }, [isFetchingNextPage, count]);
  const afterReading = useEffectEvent(() => {
    // A page without rows doesn't move the end, so the list won't report it again.
    const wasEmpty = !query.error && count !== undefined && count === (countBeforePage.current ?? 0);
    countBeforePage.current = undefined;
    emptyPages.current = wasEmpty && hasNextPage ? emptyPages.current + 1 : 0;
    if (endWaits.current || (wasEmpty && emptyPages.current <= MAX_EMPTY_PAGES)) void readOn();
  });
  useEffect(() => {
    if (isFocused && !isFetching) afterReading();
  }, [isFocused, isFetching]);

  const repeatPage = useEffectEvent(() => {
    if (isFocused && isFetchNextPageError && !isFetching) void fetchNextPage?.();
  });
  useEffect(() => onReturn(repeatPage), []);

  /** At the top, new rows come into view; further down, the scroll position is kept. */
  function holdsPlace(_row: Row, index: number) {
    const { isAtStart, start = 0 } = own.current?.getState() ?? {};
    return !isAtStart && !(rowsMoveUp && index < start);
  }

  return (
    <VirtualList
      recycleItems={false}
      {...list}
      ref={own}
      data={rows ?? []}
      keyExtractor={(row, index) => keyExtractor(row) || `row ${index}`}
      renderItem={({ item }) => (
        <RowBoundary item={item}>
          <ListContext value={own}>
            <RowContent item={item} renderItem={renderItem} />
          </ListContext>
        </RowBoundary>
      )}
      maintainVisibleContentPosition={{ data: true, shouldRestorePosition: holdsPlace }}
      onEndReached={readOn}
      refreshControl={<PullToRefresh {...pull} refreshing={refreshing ?? pull.refreshing} />}
      style={[styles.fill, list.style]}
      contentContainerStyle={[!rows?.length && styles.blank, list.contentContainerStyle]}
      ListEmptyComponent={
        list.ListEmptyComponent ?? (
          <QueryView
            query={{ ...query, data: isFetchingNextPage ? undefined : rows }}
            isEmpty={() => true}
            empty={empty}
            loading={loading ?? <RowSkeleton />}
          >
            {() => null}
          </QueryView>
        )
      }
      ListFooterComponent={
        !rows?.length ? null : !hasNextPage ? (
          end
        ) : (
          <View style={styles.next}>
            {isFetching ? (
              <Loader />
            ) : (
              isFetchNextPageError && (
                <ErrorView isPart message={errorMessage(query.error)} onRetry={() => void fetchNextPage?.()} />
              )
            )}
          </View>
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  blank: { flexGrow: 1, display: 'flex', flexDirection: 'column' },
  next: { minHeight: 122 },
});
