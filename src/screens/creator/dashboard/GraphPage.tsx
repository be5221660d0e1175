import type { ReactNode } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';

import { Loader } from '@/components/query/Loader';
import { palette } from '@/config/palette';

import { DashboardHeader } from './DashboardHeader';
import { type TabEntry, useIsChangingRange } from './tabData';

type Props = { entry: TabEntry; refreshControl?: ScrollViewProps['refreshControl']; children: ReactNode };

/** The date filter above some cards, with an overlay while another range loads. */
export function GraphPage({ entry, refreshControl, children }: Props) {
  const isBusy = useIsChangingRange(entry.tab.key);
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
