import type { PersonName } from '../records';
import { type Data, post } from '../row';
import type { InSpace } from './posts';

type Page = { limit: number; offset: number };

/** An item as its list names it. */
type ItemRef = { _id: string; space_id?: string };

type NewsContent = {
  /** The feed spaces that show it, here and in jobs. */
  spaces: string[];
  title: string;
  description: string;
  image_url: string;
  /** The article. */
  link_url: string;
  source: string;
  category: 'Finance';
};

/** `expiry_time` in days. */
export type NewsItemRecord = NewsContent & { _id: string; expiry_time: number };

type NewsDays = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 14 | 21 | 30;

type JobContent = {
  spaces: string[];
  title: string;
  description: string;
  skills: string[];
  job_tags: string[];
  /** Rupees a month, as text. */
  price_range: string;
};

/** `deadline_time` in days. */
export type JobOpportunityRecord = JobContent & {
  _id: string;
  deadline_time: number;
  createdAt: string;
  user_details: PersonName;
};

type JobDays = 7 | 14 | 21 | 30 | 60 | 90 | 120 | 150 | 180 | 365;

type JobRef = { opportunityid: string; space_id?: string };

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

type EventDraft = EventContent & {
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

/** A link to a page outside the app: exclusive content has a description, an external product none. */
export type ExternalOfferingRecord = {
  _id: string;
  creator_id: string;
  image_url: string;
  link: string;
  title: string;
  subtitle: '';
  description?: string;
};

type ExternalProduct = Omit<ExternalOfferingRecord, 'description'>;

export const plugins = {
  eventEdit: post<EventDraft & { _id: string }>('/api/community/events/edit'),
  addEvent: post<EventDraft>('/api/community/events/add'),
  deleteEvent: post<ItemRef>('/api/community/events/delete'),
  fetchEvents: post<Page & Partial<InSpace>, Data<CommunityEventRecord[]> & { total: number }>(
    '/api/community/events/fetch',
  ),
  externalProductsCreate: post<Omit<ExternalProduct, '_id'>>('/api/community/externaloffering/create'),
  externalProductsEdit: post<ExternalProduct>('/api/community/externaloffering/update'),
  externalProductsFetch: post<Page & { community_id: string }, Data<ExternalOfferingRecord[]>>(
    '/api/community/externaloffering/fetch',
  ),
  externalProductsDelete: post<{ _id: string }>('/api/community/externaloffering/delete'),
  fetchSingleEvent: post<{ eventid: string }, SingleEvent>('/api/community/events/fetchitem'),
  /** `eventid` is the reference code. */
  fetchSingleEventByRefCode: post<{ eventid: string }, SingleEvent>('/api/community/events/fetchitembyrefcode'),
};

/** Each also exists in the form for communities with feed spaces. */
export const pluginPairs = {
  newsCreate: post<NewsContent & { space_id?: string; expiry_time: NewsDays }>('/api/community/news/create'),
  newsFetch: post<Page & { space_id?: string }, Data<NewsItemRecord[]>>('/api/community/news/fetch'),
  /** 0 days end it at once, as with jobs. */
  newsUpdate: post<NewsContent & ItemRef & { expiry_time?: NewsDays | 0 }>('/api/community/news/update'),
  newsItemDelete: post<ItemRef>('/api/community/news/delete'),
  jobOppurtunityCreate: post<JobContent & { space_id?: string; deadline_time: JobDays }>(
    '/api/community/career/add-opportunity',
  ),
  jobsFetch: post<Page & { space_id?: string }, Data<JobOpportunityRecord[]> & { total: number }>(
    '/api/community/career/fetch-opportunity',
  ),
  jobOppurtunityUpdate: post<JobContent & ItemRef & { deadline_time?: JobDays | 0 }>(
    '/api/community/career/edit-opportunity',
  ),
  jobOppurtunityDelete: post<ItemRef>('/api/community/career/delete-opportunity'),
  /** The member has applied when the first application has a `status`. */
  fetchSingleOpportunity: post<JobRef, Data<JobOpportunityRecord> & { userapplieddata?: { status?: string }[] }>(
    '/api/community/career/fetch-single-opportunity',
  ),
  /** Fails with the message "no_cv_found" while the member has no resume. */
  applySingleOpportunity: post<JobRef>('/api/community/career/apply-single-opportunity'),
};
