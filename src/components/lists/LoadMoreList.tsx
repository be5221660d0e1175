import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../buttons/Button';
import { useRefetchError } from '../query/useRefetchError';
import { LongList } from './LongList';

type Props<Row> = Omit<ComponentProps<typeof LongList<Row>>, 'end' | 'waitsAfterFailure'>;

/** A `LongList` that pages with a "LOAD MORE" button instead of by scrolling. Page its query with `byRowCount`. */
export function LoadMoreList<Row>({ query, ...list }: Props<Row>) {
  useRefetchError({ ...query, error: query.isFetchNextPageError ? query.error : null });
  const button = (
    <View style={styles.footer}>
      <Button quiet label="LOAD MORE" busy={query.isFetching} onPress={() => void query.fetchNextPage?.()} />
    </View>
  );
  return <LongList {...list} query={{ ...query, hasNextPage: false }} end={query.hasNextPage ? button : undefined} />;
}

const styles = StyleSheet.create({ footer: { paddingVertical: 8 } });
