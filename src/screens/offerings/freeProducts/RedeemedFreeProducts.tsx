import { StyleSheet, View } from 'react-native';

import { freeProductApi } from '@/api';
import type { FreeProductRecord } from '@/api/freeProducts';
import { CommunityScreenHeader } from '@/components/headers/CommunityScreenHeader';
import { LongList } from '@/components/lists/LongList';
import { Pulse, Shape } from '@/components/query/Skeleton';
import { usePagedQuery } from '@/components/query/usePagedQuery';
import { width } from '@/components/sizes';
import { FreeProductCardCustom } from '@/features/offeringCards/FreeProductCardCustom';
import type { ScreenProps } from '@/navigation/params';
import { queryKeys } from '@/state/queryKeys';
import { useAppSelector } from '@/state/store';

const LIMIT = 20;
const CARD_HEIGHT = ((width - 40) * 9) / 16 + 64;

const renderItem = ({ item }: { item: FreeProductRecord }) => (
  <View style={styles.row}>
    <FreeProductCardCustom item={item} />
  </View>
);

const Loading = () => (
  <Pulse>
    {[0, 1, 2].map((index) => (
      <View key={index} style={styles.row}>
        <Shape height={CARD_HEIGHT} />
      </View>
    ))}
  </Pulse>
);

export default function RedeemedFreeProducts({ route: { params } }: ScreenProps<'RedeemedFreeProducts'>) {
  const tabName = useAppSelector(
    ({ communityMetadata }) =>
      communityMetadata.offeringTabNames?.find(({ label }) => label === 'free_products')?.value,
  );
  const query = usePagedQuery({
    queryKey: [...queryKeys.purchases, 'freeProducts'],
    queryFn: ({ pageParam: offset }) => freeProductApi.getRedeemedFreeProducts({ limit: LIMIT, offset }),
    initialPageParam: 0,
    getNextPageParam: (page, _pages, offset) => (page.length >= LIMIT ? offset + LIMIT : undefined),
    rowsOf: (page: FreeProductRecord[]) => page,
  });

  return (
    <View style={styles.fill}>
      <CommunityScreenHeader title={params?.title || tabName || 'Free Products'} titleLeft />
      <LongList
        query={query}
        keyExtractor={({ id }) => String(id)}
        renderItem={renderItem}
        estimatedItemSize={CARD_HEIGHT + 16}
        recycleItems
        loading={<Loading />}
        empty={{ icon: 'gift-outline', mainText: 'No Offerings added yet', subText: '' }}
        end={<View style={styles.row} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, row: { paddingTop: 16, paddingHorizontal: 20 } });
