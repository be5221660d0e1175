import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { DeadEnd } from '@/components/DeadEnd';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { RowBoundary } from '@/components/lists/RowBoundary';
import type { CreatorRoutes } from '@/navigation/params/creator';

import { GraphCard } from './GraphCard';
import { GraphPage } from './GraphPage';
import { useCachedTab } from './tabData';

export default function GraphFullScreen() {
  const { params } = useRoute<RouteProp<CreatorRoutes, 'GraphFullScreen'>>();
  const entry = useCachedTab(params?.tabKey);
  const item = params && entry?.items[params.index];
  if (!entry || !item) return <DeadEnd title="Chart" text="This chart isn't available." />;
  return (
    <View style={styles.screen}>
      <ScreenHeader title={item.header?.title} />
      <GraphPage entry={entry}>
        <RowBoundary item={item}>
          <GraphCard item={item} range={entry.selectedDates} />
        </RowBoundary>
      </GraphPage>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
