import type { CommunityEventRecord, EventDraft } from '@/api/community/events';
import { hasWebAddress } from '@/lib/format/links';
import { formatTime } from '@/lib/format/time';
import { readAmount, ungrouped } from '@/lib/format/typedNumbers';

import { firstProblem, INVALID_URL, isAnyBlank, type Picture, STILL_UPLOADING } from '../composer/checks';

type Period = NonNullable<EventDraft['event_duration']>;

export const EVENT_DURATIONS: { period: Period; hours: number }[] = [
  { period: '1 hour', hours: 1 },
  { period: '2 hours', hours: 2 },
  { period: '3 hours', hours: 3 },
  { period: '4 hours', hours: 4 },
  { period: '5 hours', hours: 5 },
  { period: '6 hours', hours: 6 },
  { period: '1 day', hours: 24 },
  { period: '2 days', hours: 48 },
  { period: '3 days', hours: 72 },
];

export const START_FORMAT = 'MMM D, hh:mm a';

export type AccessOption = 'free_for_premium_users' | 'available_for_all_users' | 'only_for_premium_members';

function accessOf(event?: Partial<CommunityEventRecord>): AccessOption {
  if (!event || event.state?.free_for_premium_users) return 'free_for_premium_users';
  return event.state?.available_for_all_users ? 'available_for_all_users' : 'only_for_premium_members';
}

export const eventFormOf = (event?: Partial<CommunityEventRecord>) => ({
  title: event?.title ?? '',
  description: event?.description ?? '',
  location: event?.location ?? '',
  location_url: event?.location_url ?? '',
  date: event?.date ?? '',
  time: event?.date ? event.time || formatTime(event.date, START_FORMAT) : '',
  isStartPicked: false,
  price: String(event?.price ?? ''),
  contact: event?.contact ?? '',
  /** A stored label may match none of the choices. */
  duration: event?.event_duration || '1 hour',
  access: accessOf(event),
  isOnRequest: !!event?.state?.is_request_basis,
  forum_link: event?.state?.forum_link ?? '',
});

export type EventForm = ReturnType<typeof eventFormOf>;

export const startChange = (start: Date) => ({
  date: start.toISOString(),
  time: formatTime(start, START_FORMAT),
  isStartPicked: true,
});

/** An event on request has no price, so it can't be free for some and paid for others. */
export const requestChange = ({ isOnRequest, access }: EventForm): Partial<EventForm> => ({
  isOnRequest: !isOnRequest,
  access: access === 'free_for_premium_users' ? 'only_for_premium_members' : access,
});

export function eventProblem(form: EventForm, picture: Picture, now: number) {
  const { title, description, date, location, location_url, isOnRequest } = form;
  const needsPrice = form.access !== 'only_for_premium_members' && !isOnRequest;
  const price = readAmount(form.price);
  return firstProblem([
    [picture.isUploading, STILL_UPLOADING],
    [isAnyBlank(picture.url, title, description, date, location_url, location), 'Please fill all the required field'],
    [!hasWebAddress(location_url), INVALID_URL],
    [needsPrice && !(price >= 1), 'Minimum allowed price is 1 Rupee'],
    [needsPrice && price > 500_000, 'Maximum allowed price is 5 lakhs'],
    [form.isStartPicked && Date.parse(date) < now, 'Please select a future time'],
    [isOnRequest && !hasWebAddress(form.forum_link), 'Please add a valid forum link'],
  ]);
}

export function eventBody(form: EventForm, cover_image: string): EventDraft {
  const { title, description, location, location_url, date, time, contact, access } = form;
  const duration = EVENT_DURATIONS.find(({ period }) => period === form.duration);
  return {
    ...{ title, description, location, location_url, date, time, contact, cover_image },
    price: ungrouped(form.price).split('.')[0]!,
    ...(duration && { event_duration: duration.period, duration_in_mins: duration.hours * 60 }),
    state: {
      free_for_premium_users: access === 'free_for_premium_users',
      available_for_all_users: access === 'available_for_all_users',
      only_for_premium_members: access === 'only_for_premium_members',
      is_free: access === 'only_for_premium_members',
      is_request_basis: form.isOnRequest,
      forum_link: form.forum_link,
    },
  };
}
