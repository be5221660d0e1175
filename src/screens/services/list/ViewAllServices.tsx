import { View } from 'react-native';

import { accountApi, asPromise } from '@/api';
import type { ServiceRecord } from '@/api/account/services';
import { byRowCount } from '@/api/paging';
import { Touchable } from '@/components/buttons/Touchable';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { LoadMoreList } from '@/components/lists/LoadMoreList';
import { usePagedQuery } from '@/components/query/usePagedQuery';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';
import { navigate } from '@/navigation/rootNavigation';

import { priceText, statusText } from '../kinds';
import { CardSkeleton, KindChip, look } from '../parts';
import { serviceKeys } from '../requests';
import { ActiveStatus } from './ActiveStatus';

const Card = ({ service }: { service: ServiceRecord }) => (
  <Touchable
    label={`${service.name}, ${priceText(service.price)}, ${statusText(service.is_active)}`}
    onPress={() => navigate('SingleDetailedService', { id: service._id })}
    style={[look.card, look.spaced]}
  >
    <View style={look.row}>
      <Text numberOfLines={1} style={[textStyles.label, look.fill]}>
        {service.name}
      </Text>
      <Text style={textStyles.label}>{priceText(service.price)}</Text>
    </View>
    <View style={look.row}>
      <KindChip type={service.type} />
      <ActiveStatus service={service} />
    </View>
  </Touchable>
);

export default function ViewAllServices() {
  const query = usePagedQuery<ServiceRecord[], number, ServiceRecord>({
    queryKey: serviceKeys.list,
    queryFn: async ({ pageParam: offset }) =>
      (await asPromise(accountApi.getAllServices, { limit: 1000, offset })).data,
    initialPageParam: 0,
    getNextPageParam: byRowCount({ outlastsEmptyPage: true }),
    rowsOf: (page) => page,
    gcTime: 0,
    refetchOnReconnect: 'always',
  });

  return (
    <View style={look.ground}>
      <ScreenHeader title="View all services" />
      <LoadMoreList
        query={query}
        keyExtractor={({ _id }) => _id}
        renderItem={({ item }) => <Card service={item} />}
        estimatedItemSize={102}
        loading={<CardSkeleton height={90} />}
        empty={{ icon: 'videocam-outline', subText: 'No Services created' }}
        contentContainerStyle={look.list}
      />
    </View>
  );
}
