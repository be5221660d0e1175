import { useState } from 'react';

import { accountApi, asPromise } from '@/api';
import type { BookingRecord } from '@/api/account/services';
import { byRowCount } from '@/api/paging';
import { LoadMoreList } from '@/components/lists/LoadMoreList';
import { usePagedQuery } from '@/components/query/usePagedQuery';
import { uniqueBy } from '@/lib/lists';
import { queryClient } from '@/state/queries';

import { CardSkeleton, look } from '../parts';
import { serviceKeys } from '../requests';
import { BookingCard } from './BookingCard';
import { RescheduleDialog } from './RescheduleDialog';

type Props = { type: 'upcoming' | 'previous'; serviceId?: string };

async function fetchBookings({ type, serviceId }: Props, offset: number) {
  const body = { limit: 10, offset, serviceId };
  return type === 'upcoming'
    ? (await asPromise(accountApi.getAllUpComingBookings, body)).upcomingBookings
    : (await asPromise(accountApi.getAllPreviousBookings, body)).previousBookings;
}

export function BookingList({ type, serviceId }: Props) {
  const queryKey = [...serviceKeys.bookings, type, serviceId];
  const query = usePagedQuery<BookingRecord[], number, BookingRecord>({
    queryKey,
    queryFn: ({ pageParam }) => fetchBookings({ type, serviceId }, pageParam),
    initialPageParam: 0,
    getNextPageParam: byRowCount({ outlastsEmptyPage: true }),
    rowsOf: (page) => page,
    gcTime: 0,
  });
  const [opened, setOpened] = useState<string>();
  /** Their dialogs stay mounted, to keep the messages. */
  const [asked, setAsked] = useState<BookingRecord[]>([]);
  const [cancelled, setCancelled] = useState<string[]>([]);

  const refetchLoadedPages = () => queryClient.invalidateQueries({ queryKey });

  function reschedule(booking: BookingRecord) {
    setAsked((bookings) => uniqueBy([...bookings, booking], ({ bookingId }) => bookingId));
    setOpened(booking.bookingId);
  }

  function onCancelled(id: string) {
    setCancelled((ids) => [...ids, id]);
    setOpened((openedId) => (openedId === id ? undefined : openedId));
  }

  const loaded = query.data;
  const data = loaded?.filter(({ bookingId }) => !cancelled.includes(bookingId));
  // If the refetch after a cancellation failed, the next offset would skip the booking that moved up.
  const isOutdated = !!query.error && data?.length !== loaded?.length;

  return (
    <>
      <LoadMoreList
        query={{ ...query, data, fetchNextPage: isOutdated ? refetchLoadedPages : query.fetchNextPage }}
        keyExtractor={({ bookingId }) => bookingId}
        renderItem={({ item }) => (
          <BookingCard booking={item} onReschedule={type === 'upcoming' ? reschedule : undefined} />
        )}
        estimatedItemSize={250}
        showsVerticalScrollIndicator={false}
        loading={<CardSkeleton height={200} lines={3} />}
        empty={{ icon: 'calendar-outline', subText: 'No Bookings created' }}
        contentContainerStyle={look.list}
      />
      {asked.map((booking) => (
        <RescheduleDialog
          key={booking.bookingId}
          booking={booking}
          isOpen={booking.bookingId === opened}
          onClose={() => setOpened(undefined)}
          onCancelled={onCancelled}
        />
      ))}
    </>
  );
}
