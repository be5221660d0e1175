import { View } from 'react-native';

import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { SwipeTabs } from '@/components/lists/SwipeTabs';
import type { ServicesRoutes } from '@/navigation/params/services';

import { look } from '../parts';
import { BookingList } from './BookingList';

type Props = { route: { params: ServicesRoutes['CheckUpcomingAndPreviousCallsAndQueries'] } };

export default function CheckUpcomingAndPreviousCallsAndQueries({ route: { params } }: Props) {
  const serviceId = params?.serviceId;
  return (
    <View style={look.ground}>
      <ScreenHeader title="Bookings" />
      <SwipeTabs
        tabs={[
          { key: 'upcoming', title: 'Upcoming', content: <BookingList type="upcoming" serviceId={serviceId} /> },
          { key: 'previous', title: 'Previous', content: <BookingList type="previous" serviceId={serviceId} /> },
        ]}
      />
    </View>
  );
}
