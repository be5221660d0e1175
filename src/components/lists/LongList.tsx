import { LegendList, type LegendListProps, type LegendListRef } from '@legendapp/list/react-native';
import { useIsFocused } from '@react-navigation/native';
import {
  type ReactElement,
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';

import { errorMessage } from '@/api';

import { Loader } from '../query/Loader';
import type { NoContentProps } from '../query/NoContent';
import { PullToRefresh } from './PullToRefresh';
import { QueryView, ErrorView } from '../query/QueryView';
import { useWhileFocused } from './useWhileFocused';

/** What `usePagedQuery` gives. A list without pages leaves the last four out. */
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

/** What isn't named here goes to the list itself: a header, rows that are reused, rows that stay when far away. */
type Props<Row> = Omit<LegendListProps<Row>, 'data' | 'children' | 'keyExtractor' | 'renderItem'> & {
  ref?: Ref<LegendListRef>;
  query: RowsQuery<Row>;
  keyExtractor: (row: Row) => string;
  /** A row that changes with more than its item reads the rest by itself. */
  renderItem: (row: { item: Row }) => ReactElement;
  /** About how high a row is. */
  estimatedItemSize: number;
  /** A `ListEmptyComponent` of its own takes the place of all faces but the rows. */
  empty?: NoContentProps;
  /** In place of the spinner, for instance grey shapes of the rows. */
  loading?: ReactNode;
  /** Below the last row of the last page. */
  end?: ReactElement;
  /** A page that has failed is asked for again by "Try again" alone, not by coming near the end. */
  waitsAfterFailure?: boolean;
  /** A row can leave for the top: the reading place doesn't follow it there. */
  rowsMoveUp?: boolean;
};

/** Everything that can be long: shows the four faces of its query, reads page after page, and keeps the reading place. */
export function LongList<Row>(props: Props<Row>) {
  const { ref, query, empty, loading, end, refreshing, waitsAfterFailure, rowsMoveUp, ...list } = props;
  const { isFetching, isFetchingNextPage, isFetchNextPageError, hasNextPage, fetchNextPage } = query;
  const isFocused = useIsFocused();
  const rows = useWhileFocused(query.data);
  const [isPulled, setIsPulled] = useState(false);
  const own = useRef<LegendListRef>(null);
  useImperativeHandle(ref, () => own.current!);

  // The end can come while the first page is read anew; the list tells of it only once.
  const endWaits = useRef(false);
  const readOn = () => {
    if (!isFocused || !hasNextPage || isFetchingNextPage || (waitsAfterFailure && isFetchNextPageError)) return;
    endWaits.current = isFetching;
    if (!isFetching) return fetchNextPage?.();
  };
  const afterReading = useEffectEvent(() => {
    if (endWaits.current) void readOn();
  });
  useEffect(() => {
    if (isFocused && !isFetching) afterReading();
  }, [isFocused, isFetching]);

  /** At the top, what is new shows; further down the reading place stays. */
  function holdsPlace(_row: Row, index: number) {
    const { isAtStart, start = 0 } = own.current?.getState() ?? {};
    return !isAtStart && !(rowsMoveUp && index < start);
  }

  async function refresh() {
    setIsPulled(true);
    await query.refetch();
    setIsPulled(false);
  }

  return (
    <LegendList
      {...list}
      ref={own}
      data={rows ?? []}
      maintainVisibleContentPosition={{ data: true, shouldRestorePosition: holdsPlace }}
      onEndReached={readOn}
      refreshControl={<PullToRefresh refreshing={refreshing ?? isPulled} onRefresh={() => void refresh()} />}
      style={[styles.fill, list.style]}
      contentContainerStyle={[!rows?.length && styles.blank, list.contentContainerStyle]}
      ListEmptyComponent={
        list.ListEmptyComponent ?? (
          <QueryView query={{ ...query, data: rows }} isEmpty={() => true} empty={empty} loading={loading}>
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
                <ErrorView message={errorMessage(query.error)} onRetry={() => void fetchNextPage?.()} />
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
