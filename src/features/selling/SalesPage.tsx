import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { type HeaderIcon, ScreenHeader } from '@/components/headers/ScreenHeader';
import { PullToRefresh } from '@/components/lists/PullToRefresh';
import { usePullToRefresh } from '@/components/lists/usePullToRefresh';
import { Loader } from '@/components/query/Loader';
import { QueryView } from '@/components/query/QueryView';

type Props<T> = {
  query: { data: T | undefined; error: unknown; isFetching: boolean; refetch: () => Promise<unknown> };
  title?: string;
  background?: string;
  icons: HeaderIcon[];
  /** Replaces the spinner of the first load. */
  loading?: ReactNode;
  /** Replaces the content with a spinner. */
  isBusy: boolean;
  /** Fixed below the content. */
  footer?: ReactNode;
  children: (data: T) => ReactNode;
};

/** The frame of an offering's page: header, loading and error states, and content with pull-to-refresh. */
export function SalesPage<T>({ query, title, background, icons, loading, isBusy, footer, children }: Props<T>) {
  const pull = usePullToRefresh(query.refetch);

  return (
    <View style={[styles.fill, { backgroundColor: background }]}>
      <ScreenHeader title={title} extraCustomIcons={icons} />
      <QueryView query={query} loading={loading}>
        {(data) => (
          <View style={styles.fill}>
            {/* Covered rather than unmounted while busy, to keep the scroll position. */}
            <View collapsable={false} aria-hidden={isBusy} style={[styles.fill, isBusy && styles.hidden]}>
              <ScrollView
                keyboardShouldPersistTaps="handled"
                refreshControl={<PullToRefresh {...pull} />}
                contentContainerStyle={styles.content}
              >
                {children(data)}
              </ScrollView>
              {footer}
            </View>
            {isBusy && (
              <View style={StyleSheet.absoluteFill}>
                <Loader />
              </View>
            )}
          </View>
        )}
      </QueryView>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, hidden: { opacity: 0 }, content: { paddingBottom: 32 } });
