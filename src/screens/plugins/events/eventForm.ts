import type { CommunityEventRecord, EventDraft } from '@/api/community/events';
import { firstBlank, firstProblem } from '@/components/forms/problems';
import { isOpenableLink } from '@/lib/format/links';
import { formatTime, parseTime } from '@/lib/format/time';
import { readAmount, readPrice } from '@/lib/format/typedNumbers';

import { INVALID_URL, STILL_UPLOADING } from '../composer/checks';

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

/** An untouched date goes back as it came, but the backend takes only text. */
const dateOf = (date: string | number = '') =>
  typeof date === 'string' ? date : (parseTime(date)?.toISOString() ?? '');

export const eventFormOf = (event?: Partial<CommunityEventRecord>) => ({
  cover_image: event?.cover_image || undefined,
  title: event?.title ?? '',
  description: event?.description ?? '',
  location: event?.location ?? '',
  location_url: event?.location_url ?? '',
  date: dateOf(event?.date),
  time: event?.date ? event.time || formatTime(event.date, START_FORMAT) : '',
  isStartPicked: false,
  price: String(event?.price ?? ''),
  storedPrice: event?.price,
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

/** Communities without these choices always have a price. */
export const asksPrice = ({ isOnRequest, access }: EventForm, hasToggles: boolean) =>
  !isOnRequest && !(hasToggles && access === 'only_for_premium_members');

export function eventProblem(form: EventForm, isUploading: boolean, now: number) {
  const { date, location_url, isOnRequest } = form;
  const blank = firstBlank(form, 'cover_image', 'title', 'description', 'location', 'location_url', 'date');
  const needsPrice = form.access !== 'only_for_premium_members' && !isOnRequest;
  const price = readAmount(form.price);
  return firstProblem<EventForm>(
    [isUploading && 'cover_image', STILL_UPLOADING],
    [blank, 'Please fill all the required field'],
    [!isOpenableLink(location_url) && 'location_url', INVALID_URL],
    [needsPrice && !(price >= 1) && 'price', 'Minimum allowed price is 1 Rupee'],
    [needsPrice && price > 500_000 && 'price', 'Maximum allowed price is 5 lakhs'],
    [form.isStartPicked && Date.parse(date) < now && 'date', 'Please select a future time'],
    [isOnRequest && !isOpenableLink(form.forum_link) && 'forum_link', 'Please add a valid forum link'],
  );
}

export function eventBody(form: EventForm): EventDraft {
  const { title, description, location, location_url, date, time, contact, access, cover_image = '' } = form;
  const duration = EVENT_DURATIONS.find(({ period }) => period === form.duration);
  return {
    ...{ title, description, location, location_url, date, time, contact, cover_image },
    price: String(readPrice(form.price, form.storedPrice) || ''),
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
