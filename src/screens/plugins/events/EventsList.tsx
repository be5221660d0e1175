import { StyleSheet, Text as PlainText, View } from 'react-native';

import { communityApi } from '@/api';
import type { CommunityEventRecord } from '@/api/community/events';
import { Chip } from '@/components/buttons/Chip';
import { Touchable } from '@/components/buttons/Touchable';
import { useConfirm } from '@/components/dialogs/useConfirm';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { LongList } from '@/components/lists/LongList';
import { textStyles } from '@/config/textStyles';
import { untilTotal } from '@/features/items/pages';
import { deletionOf, useItems } from '@/features/items/useItems';
import { formatTime } from '@/lib/format/time';
import { navigate } from '@/navigation/rootNavigation';
import { useSpaceScope } from '@/state/community/requests';
import { queryKeys } from '@/state/queryKeys';
import { useAppSelector } from '@/state/store';

import { Card, CardSkeleton, CornerButton, listStyles } from '../lists/Card';
import { START_FORMAT } from './eventForm';
import { mayManageEvents } from './eventRules';
import { Cover, COVER_HEIGHT, Fact, Place } from './facts';
import { useEventButton } from './useEventButton';

type RowProps = { event: CommunityEventRecord; onDelete: () => void };

function EventRow({ event, onDelete }: RowProps) {
  const mayManage = useAppSelector(mayManageEvents);
  const { label, onPress } = useEventButton(event);
  const open = () => navigate('SingleEvent', { itemId: event._id });
  return (
    <Card onPress={open}>
      <View>
        <Cover event={event} />
        {mayManage && (
          <>
            <CornerButton icon="trash-outline" label={`Delete ${event.title}`} onPress={onDelete} style={styles.left} />
            <CornerButton
              icon="create-outline"
              label={`Edit ${event.title}`}
              onPress={() => navigate('EventsCreate', { currentItem: event })}
              style={styles.right}
            />
          </>
        )}
      </View>
      <Touchable label={event.title} onPress={open} style={styles.title}>
        <PlainText numberOfLines={2} style={textStyles.heading}>
          {event.title}
        </PlainText>
      </Touchable>
      <View style={styles.foot}>
        <View style={styles.facts}>
          <Fact isCompact icon="calendar-outline" text={formatTime(event.date, START_FORMAT)} />
          <Place isCompact event={event} />
        </View>
        {label && <Chip selected label={label} hint={event.title} onPress={onPress} />}
      </View>
    </Card>
  );
}

export default function EventsList() {
  const mayManage = useAppSelector(mayManageEvents);
  const { community_id, space_id } = useSpaceScope();
  const confirm = useConfirm();
  const { query, remove } = useItems({
    queryKey: [...queryKeys.events, 'list', community_id],
    limit: 10,
    read: (page) => communityApi.fetchEvents(page),
    hasMore: untilTotal,
  });

  async function askToDelete(_id: string) {
    if (!(await confirm(deletionOf('event')))) return;
    remove(_id, communityApi.deleteEvent({ space_id, _id }), 'Removed successfully!');
  }

  return (
    <View style={listStyles.screen}>
      <ScreenHeader title="Events" addItem={mayManage} goAddItem={() => navigate('EventsCreate')} />
      <LongList
        query={query}
        keyExtractor={({ _id }) => _id}
        renderItem={({ item }) => <EventRow event={item} onDelete={() => void askToDelete(item._id)} />}
        estimatedItemSize={312}
        onEndReachedThreshold={0.5}
        loading={<CardSkeleton imageHeight={COVER_HEIGHT} />}
        empty={{ icon: 'calendar-outline', mainText: 'No Events', subText: 'There are no events added yet.' }}
        contentContainerStyle={listStyles.content}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  left: { left: 0, bottom: 0 },
  right: { right: 0, bottom: 0 },
  title: { paddingHorizontal: 16, paddingTop: 12, paddingBottom: 8 },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingBottom: 4 },
  facts: { flex: 1 },
});
