import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { ScrollView, StyleSheet, Text as PlainText, View } from 'react-native';

import { communityApi, requireRecord } from '@/api';
import type { CommunityEventRecord } from '@/api/community/events';
import { DeadEnd } from '@/components/DeadEnd';
import { useConfirm } from '@/components/dialogs/useConfirm';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { QueryView } from '@/components/query/QueryView';
import { useRefetchOnReturn } from '@/components/query/useRefetchOnReturn';
import { useRequest } from '@/components/query/useRequest';
import { useWhenFocused } from '@/components/useWhenFocused';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { deletionOf, showTryAgain } from '@/features/items/useItems';
import { formatTime } from '@/lib/format/time';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/rootNavigation';
import { useSpaceScope } from '@/state/community/requests';
import { queryKeys } from '@/state/queryKeys';
import { useAppSelector } from '@/state/store';

import { ActionBar } from '../lists/ActionBar';
import { mayManageEvents, priceText } from './eventRules';
import { Cover, Fact, Place } from './facts';
import { useEventButton } from './useEventButton';

function Details({ event }: { event: CommunityEventRecord }) {
  const price = priceText(event);
  const start = formatTime(event.date, 'MMM D, hh:mm A, YYYY');
  return (
    <ScrollView>
      <Cover event={event} />
      <View style={styles.content}>
        <PlainText role="heading" style={textStyles.title}>
          {event.title}
        </PlainText>
        <PlainText selectable style={styles.description}>
          {event.description}
        </PlainText>
        <View style={styles.facts}>
          {!!event.location && <Place event={event} />}
          {!!start && <Fact icon="calendar-outline" text={start} />}
          <View style={styles.terms}>
            {price && <Fact icon="ticket-outline" text={price} />}
            {!!event.event_duration && <Fact icon="time-outline" text={`Duration : ${event.event_duration}`} />}
          </View>
        </View>
      </View>
    </ScrollView>
  );
}

export default function SingleEvent({ route: { params: { itemId, refCode } = {} } }: ScreenProps<'SingleEvent'>) {
  const eventid = itemId || refCode;
  if (!eventid) return <DeadEnd title="Event" text="This event can't be found." />;
  return <EventPage key={eventid} eventid={eventid} isById={!!itemId} />;
}

function EventPage({ eventid, isById }: { eventid: string; isById: boolean }) {
  const navigation = useNavigation();
  const mayManage = useAppSelector(mayManageEvents);
  const { space_id } = useSpaceScope();
  const queryKey = [...queryKeys.events, 'page', eventid, isById];
  const query = useQuery({
    queryKey,
    async queryFn(): Promise<CommunityEventRecord> {
      const read = isById ? communityApi.fetchSingleEvent : communityApi.fetchSingleEventByRefCode;
      const { data, purchased_data } = await read({ eventid });
      return { ...requireRecord(data, '_id'), purchased_data };
    },
    gcTime: 0,
  });
  useRefetchOnReturn(queryKey);

  const event = query.data;
  const { label, hasStarted, onPress } = useEventButton(event);

  const confirm = useConfirm();
  const [isDeleting, run] = useRequest(showTryAgain);
  const [isLeaving, whenFocused] = useWhenFocused();
  async function remove() {
    if (!event || !(await confirm(deletionOf('event', 'Delete')))) return;
    await run(
      () => communityApi.deleteEvent({ space_id, _id: event._id }),
      () => {
        whenFocused(navigation.goBack);
        return 'Removed successfully!';
      },
    );
  }

  const showsIcons = mayManage && !!event && !isDeleting && !isLeaving;
  return (
    <View style={styles.screen}>
      <ScreenHeader
        showLoader={isDeleting}
        extraCustomIcons={[
          { show: showsIcons, name: 'trash-outline', label: 'Delete event', submit: () => void remove() },
          {
            show: showsIcons && !hasStarted,
            name: 'create-outline',
            label: 'Edit event',
            submit: () => navigate('EventsCreate', { currentItem: event }),
          },
        ]}
      />
      <QueryView query={query}>{(shown) => <Details event={shown} />}</QueryView>
      {event && label && <ActionBar label={label} onPress={onPress} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.pureWhite },
  content: { gap: 12, padding: 16, paddingBottom: 24 },
  description: { ...textStyles.body, lineHeight: 24, color: palette.grayLight },
  facts: { marginTop: 8, paddingHorizontal: 16, paddingTop: 8, borderRadius: 12, backgroundColor: palette.itemSep },
  terms: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 24, rowGap: 12, paddingTop: 12, paddingBottom: 16 },
});
