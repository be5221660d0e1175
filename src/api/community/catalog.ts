import type { OfferingCardItem, PackageRecord } from '../records';
import { type CommunityPage, type Data, get, type InSpace, type Page, read } from '../row';
import type { ExternalOfferingRecord } from './externalOfferings';

export type CrestvaneOfferingItem = {
  title: string;
  image: string;
  redirectTo:
    | { type: 'external'; url: string }
    | {
        type: 'in_app';
        offering:
          | { type: 'external_offerings' }
          /** One group by its code, or else the list by its filter. */
          | { type: 'automation_groups'; ref_code?: string; filter?: string };
      };
};

type Products<T = OfferingCardItem> = { data: T[]; has_next: boolean };
/** Nested one level deeper than `Products`. */
type Purchases<T = OfferingCardItem> = Data<Products<T>>;

type EventsFilter = { offering_types: 'events'; status: 'upcoming' | 'past'; is_owner?: boolean };

export type OfferingListKind =
  | 'group_channels'
  | 'automation_group'
  | 'course'
  | 'locked_message'
  | 'events'
  | 'webinar'
  | 'one_v_one'
  | 'ships'
  | 'other_offerings';

type OfferingsRequest = CommunityPage & {
  /** An empty list asks for every kind. */
  offering_types: OfferingListKind | OfferingListKind[];
  /** For events only. */
  status?: 'upcoming' | 'past';
  /** For automation groups only. */
  filter?: string;
  show_ship_offerings?: true;
};

type OfferingsByKind = {
  [Kind in OfferingListKind]?: {
    items: (Kind extends 'ships' ? PackageRecord : OfferingCardItem)[];
    has_next: boolean;
  };
};

type CourseSearch = {
  /** The packages come all at once, with a limit of -1. */
  offering_search_input: { courses: { limit: number; offset: number }; ships?: { limit: -1; offset: 0 } };
  ship_ids: string[];
  query: string;
  offering_types: ('courses' | 'ships')[];
  sort_oldest_to_newest: false;
  show_ship_offerings: true;
  include_coupons: true;
};

export type OfferingListKey =
  | 'events'
  | 'courses'
  | 'automation_groups'
  | 'groups_channels'
  | 'ships'
  | 'one_v_one'
  | 'locked_messages'
  | 'external_offerings'
  | 'free_products'
  | 'spaces';

export type OfferingSearchRequest = {
  community_id: string;
  /** One entry for each of the `offering_types`. */
  offering_search_input: Partial<Record<OfferingListKey, Page>>;
  /** The package to search in, or none. */
  ship_ids: [string] | [];
  query: string;
  offering_types: OfferingListKey[];
  sort_oldest_to_newest: false;
};

type FoundIn = { ships: PackageRecord; external_offerings: ExternalOfferingRecord };

type OfferingSearchResults = {
  [Key in OfferingListKey]?: {
    results?: (Key extends keyof FoundIn ? FoundIn[Key] : OfferingCardItem)[];
    has_next: boolean;
  };
};

export const catalogRows = {
  purchasesConsolidate: read('/api/community/my-purchases/consolidate'),
  fetchPackages: read<CommunityPage & { allow_for_moderator?: boolean; space_id?: string }, Products<PackageRecord>>(
    '/api/community/my-products/ships',
  ),
  zoveGCProducts: read<CommunityPage, Products>('/api/community/my-products/zove-groups-channels'),
  OneVOneProducts: read<CommunityPage, Products>('/api/community/my-products/one-v-one'),
  webinarsProducts: read<CommunityPage, Products>('/api/community/my-products/webinars'),
  /** In the short form of the request, an empty `status` means upcoming events. */
  eventsPlusWebinarProducts: read<
    (CommunityPage & EventsFilter) | { limit: number; offset: number; status: 'past' | '' },
    Products
  >('/api/community/my-products/events'),
  coursesProducts: read<CommunityPage, Products>('/api/community/my-products/courses'),
  spacesProducts: read<CommunityPage & InSpace, Products>('/api/community/my-products/spaces'),
  lockedMsgProducts: read<CommunityPage, Products>('/api/community/my-products/locked-messages'),
  whatsAppTelegramProducts: read<CommunityPage, Products>('/api/community/my-products/automation-groups'),
  offerings: read<OfferingsRequest, Data<OfferingsByKind>>('/api/community/user/creator-offerings'),
  zoveGCPurchases: read<CommunityPage, Purchases>('/api/community/my-purchases/zove-groups-channels'),
  OneVOnePurchases: read<CommunityPage, Purchases>('/api/community/my-purchases/one-v-one'),
  webinarsPurchases: read<object, Purchases>('/api/community/my-purchases/webinars'),
  eventsPlusWebinarsPurchases: read<CommunityPage & Partial<EventsFilter>, Purchases>(
    '/api/community/my-purchases/events',
  ),
  eventsPlusWebinarsOfferings: read<object, Purchases>('/api/community/my-purchases/events'),
  courseList: read<
    CourseSearch,
    Data<{ courses: { results: OfferingCardItem[]; has_next: boolean }; ships?: { results: PackageRecord[] } }>
  >('/api/community/v2/searchofferings/search/offering'),
  coursesPurchases: read<
    | (CommunityPage & { offering_types?: 'course' })
    | { community_id: string; offering_types: 'course'; is_pagination_required: false },
    Purchases
  >('/api/community/my-purchases/courses'),
  packagesPurchases: read<CommunityPage & { offering_types: 'ships' }, Purchases<PackageRecord>>(
    '/api/community/my-purchases/ships',
  ),
  lockedMsgPurchases: read<CommunityPage & { offering_types: 'locked_message' }, Purchases>(
    '/api/community/my-purchases/locked-messages',
  ),
  whatsAppTelegramPurchases: read<CommunityPage, Purchases>('/api/community/my-purchases/automation-groups'),
  searchAllPurchases: read<OfferingSearchRequest, Data<OfferingSearchResults>>(
    '/api/community/v2/searchofferings/search/purchased',
  ),
  searchAllOfferings: read<OfferingSearchRequest, Data<OfferingSearchResults>>(
    '/api/community/v2/searchofferings/search/offering',
  ),
};

/** Wrapped by the hand-written functions in `byHand.ts`. */
export const catalogRowsByHand = {
  getCrestvaneOffering: get<void, Data<CrestvaneOfferingItem[]>>('/api/community/offerings/crestvane'),
};
