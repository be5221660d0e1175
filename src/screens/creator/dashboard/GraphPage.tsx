import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';

import { Loader } from '@/components/query/Loader';
import { QueryView } from '@/components/query/QueryView';
import { palette } from '@/config/palette';

import { DashboardHeader } from './DashboardHeader';
import { isFromToday, type TabEntry, tabQuery, useIsChangingRange } from './tabData';

type Props = { entry: TabEntry; refreshControl?: ScrollViewProps['refreshControl']; children: ReactNode };

/** The date filter above some cards, with an overlay while another range loads. */
export function GraphPage({ entry, refreshControl, children }: Props) {
  const isBusy = useIsChangingRange(entry.tab.key);
  const query = useQuery(tabQuery(entry.tab));
  // The numbers could be yesterday's, labelled "Today".
  if (query.error && !isFromToday(query.dataUpdatedAt)) {
    return <QueryView query={{ ...query, data: undefined }}>{() => null}</QueryView>;
  }
  return (
    <View style={styles.page}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        refreshControl={refreshControl}
        contentContainerStyle={styles.content}
      >
        <DashboardHeader entry={entry} />
        {children}
      </ScrollView>
      {isBusy && (
        <View style={styles.overlay}>
          <View style={styles.disc}>
            <Loader />
          </View>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: palette.blueBackground },
  content: { flexGrow: 1, paddingHorizontal: 16 },
  overlay: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.1)',
  },
  // The spinner can have the same colour as the bars behind it.
  disc: { width: 72, height: 72, justifyContent: 'center', borderRadius: 36, backgroundColor: palette.pureWhite },
});
