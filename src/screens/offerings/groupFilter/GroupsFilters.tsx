import { StyleSheet, View } from 'react-native';

import type { GroupListType } from '@/api/account/automationGroups';
import { Button } from '@/components/buttons/Button';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { LongList } from '@/components/lists/LongList';
import { Loader } from '@/components/query/Loader';
import type { ScreenProps } from '@/navigation/params';

import { ChannelCard } from './ChannelCard';
import { TopFilters } from './TopFilters';
import { useGroupList } from './useGroupList';

function GroupList({ type }: { type: GroupListType }) {
  const { rows, choice, isApplying, choose, hasMore, isLoadingMore, loadMore } = useGroupList(type);
  return (
    <View style={styles.fill}>
      <ScreenHeader title={type === 'created' ? 'ZovePay Created groups' : 'ZovePay Purchased groups'} />
      {!!choice?.filters.length && <TopFilters choice={choice} onChoose={choose} />}
      <View style={styles.fill}>
        <LongList
          query={rows}
          keyExtractor={({ _id }) => _id}
          renderItem={({ item }) => <ChannelCard item={item} type={type} />}
          estimatedItemSize={91}
          rowsMoveUp
          empty={{ icon: 'people-outline', subText: 'No channels/groups found' }}
          end={
            <View style={styles.end}>
              {hasMore && <Button label="Load More" busy={isLoadingMore} onPress={loadMore} quiet />}
            </View>
          }
        />
        {isApplying && (
          <View style={styles.cover}>
            <Loader />
          </View>
        )}
      </View>
    </View>
  );
}

export default function GroupsFilters({ route: { params } }: ScreenProps<'GroupsFilters'>) {
  const type = params?.type === 'created' ? 'created' : 'purchase';
  return <GroupList key={type} type={type} />;
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  end: { minHeight: 72, justifyContent: 'center' },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(255, 255, 255, 0.6)' },
});
