import type { ReactElement } from 'react';
import { StyleSheet, Text as PlainText, View } from 'react-native';

import type { OfferingCardItem } from '@/api/records';
import { Touchable } from '@/components/buttons/Touchable';
import { LongList } from '@/components/lists/LongList';
import { RowBoundary } from '@/components/lists/RowBoundary';
import { Image } from '@/components/pictures/Image';
import { QueryView } from '@/components/query/QueryView';
import { Pulse, RoundShape, Shape } from '@/components/query/Skeleton';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { Centred } from '@/features/chats/ChatList';
import { GroupRow, type ListedGroup, openInterestGroup } from '@/features/chats/GroupRow';
import { networkStyles } from '@/features/chats/networkStyles';
import { usePaidFeature } from '@/features/chats/paidFeature';
import { NothingFound } from '@/features/chats/SearchPage';
import { navigate } from '@/navigation/rootNavigation';
import { openListedEvent } from '@/state/links/offeringLinks';
import { useAppSelector } from '@/state/store';

import { SectionBar, ViewAll } from '../SectionBar';
import { DiscoverBar } from './bars';
import { sizeOf } from './filters';
import { Strip } from './Strip';
import type { useGroups } from './useGroups';

function EventCard({ event }: { event: OfferingCardItem }) {
  const skipsGate = useAppSelector(
    ({ communityMetadata: member }) => !!member.user_purchased_master_package || !member.merge_events_webinars,
  );
  return (
    <Touchable label={event.title || 'Event'} onPress={() => openListedEvent(event, skipsGate)} style={styles.event}>
      <Image source={event.preview_pic} contentFit="cover" transition={150} style={styles.cover} />
      {!!event.title && (
        <PlainText numberOfLines={1} style={styles.eventTitle}>
          {event.title}
        </PlainText>
      )}
    </Touchable>
  );
}

const Skeleton = () => (
  <View role="progressbar" aria-label="Loading" style={styles.skeleton}>
    {(['55%', '40%', '65%', '45%'] as const).map((width) => (
      <Pulse key={width} style={networkStyles.card}>
        <RoundShape size={46} />
        <View style={styles.shapes}>
          <Shape width={width} height={14} />
          <Shape width="30%" />
        </View>
      </Pulse>
    ))}
  </View>
);

type Props = { groups: ReturnType<typeof useGroups>; top: ReactElement; onFilter: () => void };

export function GroupsTab({ groups: { events, joined, toDiscover, filter }, top, onFilter }: Props) {
  const isOwner = useAppSelector(({ communityMetadata }) => !!communityMetadata.isOwner);
  const { guard, dialog } = usePaidFeature('groups');
  const open = (group: ListedGroup) => guard(() => openInterestGroup(group));
  const query = isOwner ? { ...toDiscover, data: toDiscover.data && [] } : toDiscover;

  const header = (
    <View>
      {top}
      {!!events.data?.length && (
        <>
          <SectionBar title="Events:" />
          <Strip
            items={events.data}
            paging={events}
            keyOf={({ _id, id }) => String(_id ?? id)}
            renderItem={(event) => <EventCard event={event} />}
          />
        </>
      )}
      {joined.length > 0 && (
        <SectionBar title="My groups">
          <ViewAll label="View all" onPress={() => navigate('GroupSearch', { joined: true })} />
        </SectionBar>
      )}
      {joined.map((group) => (
        <RowBoundary key={group.id} item={group}>
          <GroupRow group={group} onPress={() => open(group)} />
        </RowBoundary>
      ))}
      {!isOwner && toDiscover.data && (
        <DiscoverBar
          title="Discover New Groups"
          filterSize={sizeOf(filter)}
          onSearch={() => navigate('GroupSearch')}
          onFilter={onFilter}
        />
      )}
    </View>
  );

  return (
    <>
      <LongList
        query={query}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <GroupRow group={item} offersJoin onPress={() => open(item)} />}
        estimatedItemSize={78}
        ListHeaderComponent={header}
        ListEmptyComponent={
          <QueryView query={query} loading={<Skeleton />}>
            {() => <Centred>{!(isOwner && joined.length) && <NothingFound text="No New Groups" />}</Centred>}
          </QueryView>
        }
      />
      {dialog}
    </>
  );
}

const styles = StyleSheet.create({
  event: { width: 224, marginRight: 8, borderRadius: 12, overflow: 'hidden', backgroundColor: palette.pureWhite },
  cover: { height: 126, backgroundColor: palette.gainsboro },
  eventTitle: { ...textStyles.label, fontSize: 14, paddingHorizontal: 12, paddingVertical: 8 },
  skeleton: { paddingTop: 16 },
  shapes: { flex: 1, gap: 8 },
});
