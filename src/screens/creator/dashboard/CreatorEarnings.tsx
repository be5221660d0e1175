import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import type { DashboardTabConfig } from '@/api/account/dashboard';
import { PullToRefresh } from '@/components/lists/PullToRefresh';
import { RowBoundary } from '@/components/lists/RowBoundary';
import { usePullToRefresh } from '@/components/lists/usePullToRefresh';
import { NoContent } from '@/components/query/NoContent';
import { QueryView } from '@/components/query/QueryView';
import { navigate } from '@/navigation/rootNavigation';

import { GraphCard } from './GraphCard';
import { GraphPage } from './GraphPage';
import { tabQuery } from './tabData';

export function CreatorEarnings({ config }: { config: DashboardTabConfig }) {
  const query = useQuery(tabQuery(config));
  const pull = usePullToRefresh(query.refetch);

  return (
    <QueryView query={query}>
      {(entry) => (
        <GraphPage entry={entry} refreshControl={<PullToRefresh {...pull} />}>
          {entry.items.map((item, index) => (
            <RowBoundary key={index} item={item}>
              <GraphCard
                item={item}
                range={entry.selectedDates}
                onOpen={() => navigate('GraphFullScreen', { tabKey: config.key, index })}
              />
            </RowBoundary>
          ))}
          {!entry.items.length && (
            <View style={styles.empty}>
              <NoContent icon="stats-chart-outline" subText="There are no numbers for these dates." />
            </View>
          )}
        </GraphPage>
      )}
    </QueryView>
  );
}

const styles = StyleSheet.create({ empty: { flex: 1, justifyContent: 'center' } });
