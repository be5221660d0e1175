import type { ReactElement } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';

import { IconButton } from '@/components/buttons/IconButton';
import type { RowsQuery } from '@/components/lists/LongList';
import { RowBoundary } from '@/components/lists/RowBoundary';
import { themeColors } from '@/config/theme';

type Props<Item> = {
  items: readonly Item[];
  paging: Omit<RowsQuery<unknown>, 'data'>;
  keyOf: (item: Item) => string;
  renderItem: (item: Item) => ReactElement;
};

/** A horizontal list that loads its next page at the end. Unlike `LongList`, it takes its height from its cards. */
export function Strip<Item>({ items, paging, keyOf, renderItem }: Props<Item>) {
  const { hasNextPage, isFetching, isFetchNextPageError, fetchNextPage } = paging;
  function loadMore() {
    if (hasNextPage && !isFetching) void fetchNextPage?.();
  }
  const color = themeColors.primary_color;
  // The footer keeps its width: a change would trigger `onEndReached` again and retry a failed page forever.
  const footer = (
    <View style={styles.more}>
      {isFetching ? (
        <ActivityIndicator accessibilityLabel="More are coming" color={color} />
      ) : (
        <IconButton
          icon={isFetchNextPageError ? 'refresh' : 'chevron-forward'}
          label={isFetchNextPageError ? 'Try again' : 'Show more'}
          color={color}
          onPress={loadMore}
        />
      )}
    </View>
  );
  return (
    <FlatList
      horizontal
      data={items}
      keyExtractor={keyOf}
      renderItem={({ item }) => <RowBoundary item={item}>{renderItem(item)}</RowBoundary>}
      onEndReached={loadMore}
      onEndReachedThreshold={0.1}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.content}
      ListFooterComponent={hasNextPage ? footer : undefined}
    />
  );
}

const styles = StyleSheet.create({
  content: { paddingLeft: 16, paddingRight: 8 },
  more: { flex: 1, width: 56, alignItems: 'center', justifyContent: 'center' },
});
