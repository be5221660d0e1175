import { StyleSheet, View } from 'react-native';

import { CommunityScreenHeader } from '@/components/headers/CommunityScreenHeader';
import { LongList } from '@/components/lists/LongList';
import { Loader } from '@/components/query/Loader';

import { NotificationRow, READ_COLOR } from './NotificationRow';
import { useNotifications } from './useNotifications';

export default function NotificationCenter() {
  const { query, open } = useNotifications();
  return (
    <View style={styles.fill}>
      <CommunityScreenHeader title="Notifications" />
      <LongList
        query={query}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <NotificationRow item={item} onPress={() => open(item)} />}
        estimatedItemSize={88}
        refreshing={false}
        loading={<Loader />}
        empty={{
          icon: 'notifications-outline',
          mainText: 'No Notifications',
          subText: 'There are no notifications yet',
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, backgroundColor: READ_COLOR } });
