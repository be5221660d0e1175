import { type RouteProp, useRoute } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { ScrollView, View } from 'react-native';

import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { QueryView } from '@/components/query/QueryView';
import type { CreatorRoutes, OfferingDashboardParams } from '@/navigation/params/creator';
import { navigate } from '@/navigation/rootNavigation';

import { type DashboardRoute, dashboards } from './kinds';
import { Counters, ListSection, NoOffering, pageStyles } from './parts';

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
          <ScrollView tabIndex={0} contentContainerStyle={pageStyles.content}>
            <Counters counters={counters} />
            {rows && <ListSection heading={kind.heading} note={kind.note} rows={rows} />}
          </ScrollView>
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
