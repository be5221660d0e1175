import type { CommunityRecord, OfferingCardItem, PackageRecord, PersonName } from '../records';
import { type Data, post } from '../row';
import type { InSpace } from './posts';

type Page = { community_id: string; limit: number; offset: number };

type Products<T = OfferingCardItem> = { data: T[]; has_next: boolean };
/** One level deeper than the products. */
type Purchases<T = OfferingCardItem> = Data<Products<T>>;

type EventsFilter = { offering_types: 'events'; status: 'upcoming' | 'past'; is_owner?: boolean };

export type MemberMenuItem = {
  name: string;
  type: 'make' | 'make_support_agent' | 'block' | 'verify' | 'un_verify' | 'add_label' | 'remove_label';
};

export type MemberListEntry = {
  user_id: string;
  profile_obj: Partial<PersonName>;
  role_name: string;
  createdAt: string;
  is_verified?: boolean;
  profile_label?: string;
  profile_label_color?: string;
  work?: string;
  three_dots?: MemberMenuItem[];
};

type MemberList = { list: MemberListEntry[] };

/** 1 sorts the oldest members first, -1 the newest. */
type MembersRequest = Page & { sort_order: 1 | -1 };

/** The members are in `users` or else in `list`. */
export type MembersReply = Partial<MemberList> & {
  users?: MemberList;
  moderators?: MemberList;
  assistant_moderators?: MemberList;
  support_agents?: MemberList;
  total?: number;
};

/** The last three keys come together, where the push opens an offering. */
export type BroadcastPushRequest = InSpace & {
  title: string;
  body: string;
  image_url: string;
  /** Premium members only. */
  premium: boolean;
  /** With the members of chosen packages as audience. */
  ship_ids?: string[];
  notification_context?: {
    offering_id: string;
    url_prefix?: string;
    ship_ids?: string[];
    slug?: string;
    offline_event: boolean;
  };
  offering_id?: string;
  offering_type?:
    | 'groups'
    | 'channels'
    | 'automationgroups'
    | 'courses'
    | 'lockedmessages'
    | 'events'
    | 'webinars'
    | 'onevone'
    | 'Package';
};

export type BroadcastPushReply = Data<{ total_users?: number; sent_count?: number }>;

/** `type` contains "image" or "video". */
export type IntroMediaItem = {
  type: string;
  image_url?: string;
  video_url?: string;
  thumbnail_url?: string;
  duration?: number;
  local_uri?: string;
};

type CommunityProfile = {
  name: string;
  description?: string;
  community_pic?: string;
  community_banner_pic?: string;
  category?: string[];
  social_links?: { type: string; url: string; need?: true }[];
  media_object?: IntroMediaItem[];
};

export type WebinarConfig = { hide_past_webinar: boolean; hide_past_webinar_with_no_recording: boolean };

export type CommunityDetails = CommunityProfile & {
  total_users?: number;
  online_count?: number;
  creator_profile?: PersonName;
  webinar_config?: WebinarConfig;
  send_pn_to_creator_on_post?: boolean;
  send_pn_to_moderator_on_post?: boolean;
  meta_data?: { guidelines?: string; is_company_needed_explicitly?: boolean; profile_label_colors?: string[] };
  config?: {
    club_offerings_purchases?: boolean;
    /** Opens in place of the chat with the creator. */
    chat_support_redirect_url?: string;
    show_support_settings?: boolean;
  };
  domain?: string;
  settings?: { hide_feed?: boolean };
};

type ProfileEdit = CommunityProfile & Pick<CommunityRecord, 'meta_data'>;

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

type OfferingsRequest = Page & {
  /** An empty list asks for every kind. */
  offering_types: OfferingListKind | OfferingListKind[];
  /** Of events. */
  status?: 'upcoming' | 'past';
  /** Of automation groups. */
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

export type NotificationItem = {
  id: string;
  /** HTML. */
  text: string;
  type: 'testimonial' | 'activity' | 'member-list' | 'reported-post' | 'reported-comment';
  /** With "activity" the post's `activity_id`, and its `foreign_id` in the next one. */
  redirection_id?: string;
  redirection_ref_code?: string;
  space_id?: string;
  is_read?: boolean;
  updated_at: string;
  user_details: Partial<PersonName>;
  /** `type` is "reacted", "commented", "reshared", "aggregated" or contains "report". */
  action?: { type: string; icon?: string };
  activity_attachment?: { type: string; icon?: string };
};

export const members = {
  getCommunityMembers: post<MembersRequest, MembersReply>('/api/community/moderator_user/all'),
  getCommunityMembersForUsers: post<MembersRequest, MembersReply>('/api/community/user/all'),
  sendNotification: post<BroadcastPushRequest, BroadcastPushReply>('/api/community/pn/sendtoall'),
  sendNotificationToFreeUsers: post<BroadcastPushRequest, BroadcastPushReply>('/api/community/pn/sendtounpaid'),
  sendNotificationForPackages: post<BroadcastPushRequest, BroadcastPushReply>('/api/community/pn/sendtoallforpackage'),
  getCommunityDetails: post<{ community_id: string } | { community_url_identifier: string }, Data<CommunityDetails>>(
    '/api/community/get',
  ),
  getUserDetails: post<InSpace, Data<CommunityRecord>>('/api/community/role/get'),
  /** Saves the profile, or removes all banners of the feed. */
  editCommunityProfileDetails: post<{ _id: string } & (ProfileEdit | (CommunityRecord & { feed_banner: [] }))>(
    '/api/community/edit',
  ),
  fetchPackages: post<Page & { allow_for_moderator?: boolean; space_id?: string }, Products<PackageRecord>>(
    '/api/community/my-products/ships',
  ),
  zoveGCProducts: post<Page, Products>('/api/community/my-products/zove-groups-channels'),
  OneVOneProducts: post<Page, Products>('/api/community/my-products/one-v-one'),
  webinarsProducts: post<Page, Products>('/api/community/my-products/webinars'),
  /** Without the whole filter an empty `status` asks for those to come. */
  eventsPlusWebinarProducts: post<
    (Page & EventsFilter) | { limit: number; offset: number; status: 'past' | '' },
    Products
  >('/api/community/my-products/events'),
  coursesProducts: post<Page, Products>('/api/community/my-products/courses'),
  spacesProducts: post<Page & InSpace, Products>('/api/community/my-products/spaces'),
  lockedMsgProducts: post<Page, Products>('/api/community/my-products/locked-messages'),
  whatsAppTelegramProducts: post<Page, Products>('/api/community/my-products/automation-groups'),
  offerings: post<OfferingsRequest, Data<OfferingsByKind>>('/api/community/user/creator-offerings'),
  zoveGCPurchases: post<Page, Purchases>('/api/community/my-purchases/zove-groups-channels'),
  OneVOnePurchases: post<Page, Purchases>('/api/community/my-purchases/one-v-one'),
  webinarsPurchases: post<object, Purchases>('/api/community/my-purchases/webinars'),
  eventsPlusWebinarsPurchases: post<Page & Partial<EventsFilter>, Purchases>('/api/community/my-purchases/events'),
  eventsPlusWebinarsOfferings: post<object, Purchases>('/api/community/my-purchases/events'),
  courseList: post<
    CourseSearch,
    Data<{ courses: { results: OfferingCardItem[]; has_next: boolean }; ships?: { results: PackageRecord[] } }>
  >('/api/community/v2/searchofferings/search/offering'),
  coursesPurchases: post<
    | (Page & { offering_types?: 'course' })
    | { community_id: string; offering_types: 'course'; is_pagination_required: false },
    Purchases
  >('/api/community/my-purchases/courses'),
  packagesPurchases: post<Page & { offering_types: 'ships' }, Purchases<PackageRecord>>(
    '/api/community/my-purchases/ships',
  ),
  lockedMsgPurchases: post<Page & { offering_types: 'locked_message' }, Purchases>(
    '/api/community/my-purchases/locked-messages',
  ),
  whatsAppTelegramPurchases: post<Page, Purchases>('/api/community/my-purchases/automation-groups'),
};

/** Each also exists in the form for communities with feed spaces. */
export const memberPairs = {
  /** `last_id` is that of the last reply. */
  fetchNotifications: post<
    InSpace & { limit: number; last_id?: string },
    Data<{ notifications: NotificationItem[]; last_id?: string; has_next: boolean }>
  >('/api/community/notification/get'),
  markReadNotification: post<InSpace & { id: string }>('/api/community/notification/mark_read'),
};
