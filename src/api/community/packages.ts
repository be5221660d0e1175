import type { ChannelRecord } from '../account/channels';
import type { Activity, BottomTab, Comment, OfferingCardItem, PackageRecord, PersonName } from '../records';
import { type Data, type Empty, get, patch, post } from '../row';
import type { BroadcastPushReply, BroadcastPushRequest } from './members';
import type { ExternalOfferingRecord } from './plugins';
import type { ActivityRef } from './posts';

type Page = { limit: number; offset: number };
type AddOrRemove = { reaction_action_type: 'add' | 'remove' };

type PackagesOfOffering = {
  offering_id: string;
  offering_type: string;
  community_id: string;
  ship_ids_to_add: string[];
  ship_ids_to_remove: string[];
  is_all_packages_added: boolean;
  is_part_of_package: boolean;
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

export type OfferingSearchResults = {
  [Key in OfferingListKey]?: {
    results?: (Key extends keyof FoundIn ? FoundIn[Key] : OfferingCardItem)[];
    has_next: boolean;
  };
};

type PeopleRequest = {
  /** With the newest members. */
  landedReq: boolean;
  /** With the members to discover. */
  discPeopleReq: boolean;
  /** With those who match the interests and locations. */
  appliedInt: boolean;
  landedObj?: Page;
  appliedObj: Page & { interests: string[]; locations: string[] };
};

export type NetworkPerson = {
  _id: string;
  user_id: string;
  profile_obj: Partial<PersonName> & { company?: string; address?: { location?: string } };
};

/** Each list comes when it was asked for. */
type People = {
  landedPeople?: NetworkPerson[];
  discPeople?: NetworkPerson[];
  discIntPeople?: NetworkPerson[];
  communityInterests?: { key: string; value: string }[];
};

export type ForumPost = Activity & { own_reactions?: { is_reacted?: boolean } };
export type ForumReply = Comment & { activity_id: string };

/** `offering_id` is the lesson. */
type LessonRef = { offering_id: string; offering_type: 'content' };

type ForumPostRequest = LessonRef & {
  creator_id: string;
  course_id: string;
  /** The text is both the caption and the one medium. */
  activity: { activity_type: 'POST'; caption: string; attachment_type: 'TEXT'; media: [{ text: string }] };
};

export type PurchaseKind = 'ship' | 'course' | 'channel';

export type ProfilePurchaseItem = {
  title: string;
  createdAt: string;
  /** The end of a package or course, the next one that of a group or channel. */
  actual_expiry_on?: string;
  end_at?: string;
  is_lifetime?: boolean;
  assets?: { logo?: string };
  type?: 'zove_channel' | 'zove_group' | 'telegram_channel' | 'telegram_group' | 'whatsapp_group';
};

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

export type TestimonialMedia = { url: string; thumbnail_url?: string; media_type: string };

type TestimonialAuthor = { name: string; designation: string; profile_pic: string };

export type Testimonial = {
  id: string;
  community_id: string;
  space_id: string;
  spaces: string[];
  foreign_id: string;
  text: string;
  rating: number;
  media: TestimonialMedia[];
  user_obj?: TestimonialAuthor;
  created_at: string;
  /** Empty until approved. */
  approval_datetime: string;
};

type UploadedMedia = TestimonialMedia & {
  name: string;
  path: string;
  size?: number;
  id: '';
  upload_state: 'uploaded';
  progress: 100;
};

type TestimonialDraft = {
  space_id?: string | null;
  spaces: [];
  media: [UploadedMedia] | [];
  text: string;
  rating: number;
  user: TestimonialAuthor;
};

export type PublicOffersQuery = {
  offering_id: string;
  offering_type: 'ZoveCourseOffer';
  /** Both with instalments only. */
  include_installment_offers?: 'true';
  installment_id?: string;
};

export type PublicOffer = {
  _id: string;
  code: string;
  type: 'ZoveCourseOffer' | 'InstallmentOffer';
  /** The one instalment that the coupon is for; without it, all. */
  plan_id?: string;
  /** Goes before the flat amount when above 0. */
  discount_percentage?: number;
  discounted_price?: number;
};

export type MediaUploadLimits = Partial<Record<`${'image' | 'video' | 'document'}_limit_mb`, number>>;

export const packages = {
  fetchBottomTabs: get<{ space_id?: string }, Partial<Data<BottomTab[]>>>('/api/community/v2/space/bottom_tabs', {
    via: 'apiClient',
  }),
  /** "." finds everything. */
  searchGroupsChannels: post<{ queryText: string; created_by: string }, Data<Pick<ChannelRecord, 'c_n'>[]>>(
    '/api/community/networking/search',
  ),
  getNetworkingPeople: post<PeopleRequest, Data<People>>('/api/community/networking/people'),
  getWorkDetails: post('/api/community/networking/work'),
  getCertificateStatus: post<{ userId: string; courseId: string }>('api/course/certificate-seen'),
  /** `last_activity_id` is empty for the first page, as `id_lt` below. */
  getCohortForum: post<
    LessonRef & { limit: number; last_activity_id: string },
    Data<{ activities: ForumPost[]; has_next: boolean; last_activity_id: string }>
  >('/api/course/feed'),
  addCommentForum: post<ForumPostRequest>('/api/course/discussion-forum/activity/create'),
  addCommentLike: post<ActivityRef & AddOrRemove & { reaction_type: 'thumbs_up' }>(
    '/api/course/discussion-forum/like/update',
  ),
  addCommentReply: post<ActivityRef & { comment_text: string }>('/api/course/discussion-forum/comment/add'),
  getCommentReply: post<
    { activity_id: string; reaction_type: 'comment'; limit: number; id_lt: string },
    Data<{ reactions: ForumReply[]; has_next: boolean; id_lt: string }>
  >('/api/course/discussion-forum/comment/get'),
  /** Here and below, `foreign_id` of a reply is its `reaction_foreign_id`. */
  addReplyLike: post<ActivityRef & AddOrRemove & { reaction_type: 'like'; comment_id: string }>(
    '/api/course/discussion-forum/comment/add/reaction',
  ),
  editCommentForum: post<ForumPostRequest & { activity: { id: string } }>(
    '/api/course/discussion-forum/activity/update',
  ),
  editReplyForum: post<ActivityRef & { reaction_type: 'comment'; reaction_id: string; comment_text: string }>(
    '/api/course/discussion-forum/comment/edit',
  ),
  delCommForum: post<LessonRef & { activity_id: string }>('/api/course/discussion-forum/activity/remove'),
  delReplyForum: post<{ reaction_id: string; foreign_id: string }>('/api/course/discussion-forum/comment/remove'),
  getUserProfileOfferings: post<
    Page & { community_id: string; user_id?: string; offering_type: [PurchaseKind] },
    Partial<Record<PurchaseKind, { items: ProfilePurchaseItem[]; has_next: boolean }>>
  >('/api/community/user-purchases/consolidate', { via: 'apiClient' }),
  editVerification: post<{ user_id: string; verify: boolean }>('/api/community/follower/edit_user_profile/verify'),
  /** Two empty texts remove the label. */
  editLabel: post<{ user_id: string; label: string; label_color: string }>(
    '/api/community/follower/edit_user_profile/label',
  ),
  getFollowerDataAnalytics: post<{ community_id: string }, Data<Record<string, unknown>>>(
    '/api/community/follower/get_analytics_data',
  ),
  getDevaDaveUserSecret: post<Empty, { secret: string }>('api/deva_dave/initialize_user'),
  fetchFeedEventsOwner: post<UpcomingRequest<true>, { result: UpcomingEvent[]; has_next: boolean }>(
    '/api/community/offerings/upcoming/events/creator',
  ),
  fetchFeedEventsUser: post<UpcomingRequest<false>, Data<UpcomingEvent[]> & { has_next: boolean }>(
    '/api/community/offerings/upcoming/events',
  ),
  /** Without `show_submissions` the published ones. */
  fetchTestimonials: get<
    Page & { space_id?: string; show_submissions?: boolean },
    Data<Data<{ results: Testimonial[]; live_count: number; submissions_count: number }>>
  >('api/community/v2/testimonial'),
  /** Done only where `message` is "success". */
  createTestimonial: post<TestimonialDraft, { message?: string }>('/api/community/v2/add/testimonial'),
  removeTestimonials: post<Pick<Testimonial, 'community_id' | 'space_id' | 'foreign_id'> & { testimonial_id: string }>(
    '/api/community/v2/delete/testimonial',
  ),
  approveTestimonials: post<Pick<Testimonial, 'space_id' | 'spaces'> & { testimonial_id: string }>(
    '/api/community/v2/approve/testimonial',
  ),
  searchAllPurchases: post<OfferingSearchRequest, Data<OfferingSearchResults>>(
    '/api/community/v2/searchofferings/search/purchased',
  ),
  searchAllOfferings: post<OfferingSearchRequest, Data<OfferingSearchResults>>(
    '/api/community/v2/searchofferings/search/offering',
  ),
  /** Only a plain false means no. */
  fetchIsPartOfChat: post<{ communityId: string; spaceId?: string }, Data<{ isPartOfChat?: boolean }>>(
    '/api/community/follower/is_part_of_any_chat',
  ),
  sendNotificationToUnPurchasedUsers: post<BroadcastPushRequest, BroadcastPushReply>(
    '/api/community/pn/sendtounpurchased',
  ),
  fetchMediaUploadValidations: get<void, Data<MediaUploadLimits>>('api/community/v2/pre_media_upload_validations'),
};

/** Called with a callback, unlike the rest. */
export const packagesCallbacks = {
  addToPackages: post<PackagesOfOffering>('/v2/api/package/update_offering_from_ships'),
  fetchShipsByRefCode: post<{ ref_code: string }, Data<PackageRecord>>('/v2/api/package/fetch_ship_by_ref_code'),
};

/** Called by functions written by hand. */
export const packagesByHand = {
  fetchCertificateDetails: get<void, { linked_share_complete_url?: string }>(
    'api/course/get-generated-certificate-details/:id',
  ),
  updateBufferNudgeSeen: patch<{ buffer_days_nudge_seen: true }>('/api/installment/:installment/:plan'),
  getAllPublicOfferings: get<PublicOffersQuery, Data<PublicOffer[]>>(
    'api/offer/consumer/get_public_offers_for_offering',
  ),
};
