import { type RouteProp, useRoute } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { VirtualList } from '@/components/lists/VirtualList';
import { QueryView } from '@/components/query/QueryView';
import type { CreatorRoutes, OfferingDashboardParams } from '@/navigation/params/creator';
import { navigate } from '@/navigation/rootNavigation';

import { type DashboardRoute, dashboards } from './kinds';
import { Counters, LinesCard, ListHead, NoOffering, pageStyles } from './parts';

const ROW_HEIGHT = 120;
/** The backend lists as many, and subscribers with lifetime access besides. */
const USUAL_ROWS = 25;

type Props = { name: DashboardRoute; title: string; params: OfferingDashboardParams };

function Dashboard({ name, title, params: { channelID, channelType, automationType } }: Props) {
  const kind = dashboards[name];
  const offering = kind.channelType
    ? { channelID, channelType: kind.channelType }
    : { channelID, channelType, automationType };
  const summary = useQuery({ queryKey: ['buyers', offering], queryFn: () => kind.read(offering), gcTime: 0 });

  return (
    <View style={pageStyles.screen}>
      <ScreenHeader
        title={title}
        showLoader={!summary.isFetched}
        showCustomIcon={summary.isFetched}
        customIconName="search-outline"
        customIconLabel="Search"
        onSubmit={() => navigate(kind.searchRoute, offering)}
      />
      <QueryView
        query={summary}
        isEmpty={({ isEmpty }) => isEmpty}
        empty={{ icon: 'people-outline', subText: kind.emptyText }}
      >
        {({ counters, rows }) => (
          <VirtualList
            tabIndex={0}
            data={rows ?? []}
            keyExtractor={({ id }, index) => `${index}/${id}`}
            renderItem={({ item }) => (
              <View style={styles.row}>
                <LinesCard lines={item.lines} />
              </View>
            )}
            estimatedItemSize={ROW_HEIGHT}
            drawDistance={USUAL_ROWS * ROW_HEIGHT}
            recycleItems={false}
            style={styles.list}
            contentContainerStyle={styles.end}
            ListHeaderComponent={
              <View style={pageStyles.content}>
                <Counters counters={counters} />
                {rows && <ListHead heading={kind.heading} note={kind.note} />}
              </View>
            }
          />
        )}
      </QueryView>
    </View>
  );
}

/** The subscribers or buyers of one offering. The route's name picks the kind. */
export default function BuyerDashboard() {
  const { name, params } = useRoute<RouteProp<CreatorRoutes, DashboardRoute>>();
  const title = name === 'CourseDashboard' && params?.type === 'Cohort' ? 'Cohort Dashboard' : dashboards[name].title;
  return params?.channelID ? <Dashboard name={name} title={title} params={params} /> : <NoOffering title={title} />;
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  end: { paddingBottom: 8 },
  row: { paddingHorizontal: 16, paddingBottom: 8 },
});
