import { type Data, type InSpace, type ItemRef, type Page, post, read } from '../row';

/** An event of the community, a webinar where `offline_event` is missing. Times in milliseconds. */
export type UpcomingEvent = {
  id: string;
  title: string;
  start_time: number;
  end_time?: number;
  is_recurring?: boolean;
  offline_event?: boolean;
  url_prefix: string;
  slug: string;
};

type UpcomingRequest<Owner extends boolean> = Page & { space_id?: string; recurring_offset: number; is_owner: Owner };

/** Exactly one of the first three is true; `is_free` goes with the third. */
export type EventAccessState = {
  free_for_premium_users: boolean;
  available_for_all_users: boolean;
  only_for_premium_members: boolean;
  is_free: boolean;
  /** Members ask for a place at `forum_link`. */
  is_request_basis: boolean;
  forum_link?: string;
};

type EventContent = {
  title: string;
  description: string;
  location: string;
  location_url: string;
  date: string;
  /** The start as the creator's phone showed it. */
  time: string;
  contact: string;
  cover_image: string;
  state: EventAccessState;
};

export type EventDraft = EventContent & {
  /** Whole rupees. */
  price: string;
  event_duration?: '1 hour' | '2 hours' | '3 hours' | '4 hours' | '5 hours' | '6 hours' | '1 day' | '2 days' | '3 days';
  duration_in_mins?: number;
};

export type CommunityEventRecord = EventContent & {
  _id: string;
  price?: string | number;
  event_duration?: string;
  duration_in_mins?: number;
  /** In milliseconds. */
  start_time?: number;
  c_url_identifier?: string;
  purchased_data?: EventPurchase[];
};

/** The member has bought the event when the first one has an `_id`. */
type EventPurchase = { _id?: string };

type SingleEvent = Data<CommunityEventRecord> & { purchased_data?: EventPurchase[] };

export const eventRows = {
  fetchFeedEventsOwner: read<UpcomingRequest<true>, { result: UpcomingEvent[]; has_next: boolean }>(
    '/api/community/offerings/upcoming/events/creator',
  ),
  fetchFeedEventsUser: read<UpcomingRequest<false>, Data<UpcomingEvent[]> & { has_next: boolean }>(
    '/api/community/offerings/upcoming/events',
  ),
  eventEdit: post<EventDraft & { _id: string }>('/api/community/events/edit', { changes: ['events'] }),
  addEvent: post<EventDraft>('/api/community/events/add', { changes: ['events'] }),
  deleteEvent: post<ItemRef>('/api/community/events/delete', { changes: ['events'], removes: '_id' }),
  fetchEvents: read<Page & Partial<InSpace>, Data<CommunityEventRecord[]> & { total: number }>(
    '/api/community/events/fetch',
  ),
  fetchSingleEvent: read<{ eventid: string }, SingleEvent>('/api/community/events/fetchitem'),
  /** `eventid` is the reference code. */
  fetchSingleEventByRefCode: read<{ eventid: string }, SingleEvent>('/api/community/events/fetchitembyrefcode'),
};
