import { useRoute } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { ScrollView, StyleSheet, View } from 'react-native';

import { accountApi, asPromise } from '@/api';
import { Button } from '@/components/buttons/Button';
import { PullToRefresh } from '@/components/lists/PullToRefresh';
import { usePullToRefresh } from '@/components/lists/usePullToRefresh';
import { NoContent } from '@/components/query/NoContent';
import { RowSkeleton } from '@/components/query/Skeleton';
import { useRefetchError } from '@/components/query/useRefetchError';
import { palette } from '@/config/palette';
import { isIoS } from '@/platform/os';
import { queryKeys } from '@/state/queryKeys';
import { updateApp } from '@/state/storeUpdate';

import { MoneyRows, ShelfRow } from './ShelfRows';
import { boughtShelves, createdShelves } from './shelves';

const FAILED = 'Unable to load data!';
const UPDATE_CHECK_DELAY = 2000;

async function loadData() {
  const data = await asPromise(accountApi.fetchMoreScreen, {});
  setTimeout(() => void updateApp(), UPDATE_CHECK_DELAY);
  return data;
}

/** Both the "Products" tab (`ZovePay`) and the "Purchases" tab (`Locked`), which share one response. */
export default function SummaryTab() {
  const isProducts = useRoute().name === 'ZovePay';
  const query = useQuery({ queryKey: queryKeys.summary, queryFn: loadData });
  const { data, error, isFetching, refetch } = query;
  const pull = usePullToRefresh(refetch);
  useRefetchError(query, FAILED);

  if (!data) {
    if (!error || isFetching) return <RowSkeleton />;
    return (
      <View style={[styles.page, styles.centred]}>
        <NoContent icon="cloud-offline-outline" subText={FAILED} />
        <Button label="RELOAD" onPress={() => void refetch()} />
      </View>
    );
  }

  const shelves = isProducts ? createdShelves(data) : boughtShelves(data, isIoS);
  return (
    <ScrollView refreshControl={<PullToRefresh {...pull} />} style={styles.page} contentContainerStyle={styles.content}>
      {isProducts && <MoneyRows data={data} />}
      {shelves.map((shelf) => (
        <ShelfRow key={shelf.title} shelf={shelf} />
      ))}
      {!isProducts && !shelves.length && (
        <View style={styles.centred}>
          <NoContent icon="bag-handle-outline" subText="You have not purchased anything yet!" />
        </View>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: palette.pureWhite },
  content: { flexGrow: 1, paddingBottom: 100 },
  centred: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
});
