/*
 * Types the calls behind the community feed, member profiles, community setup and the app's start
 * data, and binds each to its path. Feed paging is a loop: the position in one reply goes into the
 * next `FeedRequest`, where it is flat although the reply splits it over two objects. Setting up a
 * community takes two steps, a creation with few fields and then an edit with the full terms. The
 * rows are exported in three groups according to how they are called.
 */
import type { Activity, OfferingCardItem, PaymentPeriod, PersonName } from '../records';
import { type Data, type Empty, get, post, upload } from '../row';

/** An offering that the backend puts between the posts; unlike a post it has a `type`. */
export type FeedOfferingItem = OfferingCardItem & {
  type: string;
  description?: string;
  price?: number;
  min_plans?: PaymentPeriod;
  language?: string;
  duration?: number;
  date?: string;
  start_time?: string;
  end_time?: string;
  is_recurring?: boolean;
  no_of_lessons?: number;
  introUrl?: string;
  creator_name?: string;
  available_on_desktop?: boolean;
  available_on_mobile?: boolean;
  service_type?: string;
  link?: string;
};

/** Sent back as the last reply gave it, zeros and empty texts too. */
export type FeedCursor = {
  /**
   * `offset` and the last two counters come back in the reply's `metadata`, the two ids and
   * `last_upsell_post_send` in its `feed_data`. Whoever loads the next page has to gather both
   * halves into one object.
   */
  offset: number;
  first_activity_id: string;
  last_activity_id: string;
  last_upsell_post_send: number;
  upselling_post_so_far: number;
  feed_left_after_last_upsell: number;
};

export type FeedPage = {
  feed_data: {
    /**
     * Posts and offerings are mixed, so an entry must be narrowed before its own fields are read,
     * and the length of the list is not the number of posts.
     */
    activities: (Activity | FeedOfferingItem)[];
    has_next: boolean;
  } & Pick<FeedCursor, 'first_activity_id' | 'last_activity_id' | 'last_upsell_post_send'>;
  /** The feed shows the first one above its posts. */
  pin_data?: { activities?: Activity[] };
  metadata: Pick<FeedCursor, 'offset' | 'upselling_post_so_far' | 'feed_left_after_last_upsell'>;
};

/**
 * A key required on one side of an intersection stays required, so `offset` must be sent even
 * though `Partial` loosens the cursor. The other five cursor fields may be missing, as on a first
 * page, where there is no reply to copy them from.
 */
type FeedRequest = { community_id?: string; space_id?: string; limit: number; offset: number } & Partial<FeedCursor>;

/**
 * `url` can be null, so an entry in the list does not prove that there is a link to open.
 */
export type SocialLink = { type: string; url: string | null };
/**
 * A profile may hold just one of the two, but an edit takes the whole object: changing the
 * location alone still means sending `full_address`, as text or null.
 */
type Address = { location: string | null; full_address: string | null };

/**
 * Every field can be missing, so a screen needs a fallback for each one it shows.
 */
export type MemberProfile = Partial<PersonName> & {
  user_name?: string;
  login_email?: string;
  phone_number?: string;
  description?: string;
  address?: Partial<Address>;
  interests?: string[];
  social_links?: SocialLink[];
  user_cv?: string;
  company?: string;
  designation?: string;
  score?: number;
  coin_details?: { name?: string; image?: string };
  is_premium_member?: boolean;
  is_paid_user?: boolean;
  is_creator_profile?: boolean;
  joined_community_at?: string;
  last_seen?: string;
  /** Taken as true when absent, as the next one. */
  show_user_cv?: boolean;
  /**
   * Compare with `false` instead of testing for truth, or an absent value would hide the links.
   */
  show_user_social_link?: boolean;
  can_edit?: boolean;
};

/** The interests step sends `interests` alone. */
export type ProfileEdit = {
  /**
   * `false` is a value of its own here and in `user_name`, where the names below use null, so one
   * null check does not cover both groups.
   */
  profile_pic_url?: string | false;
  user_name?: string | false;
  first_name?: string | null;
  last_name?: string | null;
  email?: string | null;
  social_links?: SocialLink[];
  description?: string | null;
  address?: Address;
  /**
   * From here on null is not accepted: a field has a value or is left out.
   */
  user_cv?: string;
  interests?: string[];
  company?: string;
  designation?: string;
};

/**
 * A new community can only be of type FREE. Payment, plans and access go through `CommunityTerms`,
 * which needs the id of an existing community, so creation has to come first.
 */
type CommunityDraft = {
  name: string;
  community_pic: string | null;
  community_url_identifier: string;
  community_type: 'FREE';
};

/**
 * No key is optional, so an edit restates all the terms even when a single one changes.
 */
type CommunityTerms = {
  is_paid_community: boolean;
  community_type: string;
  community_id: string;
  categories: string[] | null;
  subscription_plans: unknown[];
  access_type: string;
  questions: unknown[];
};

/** What a build shows before anybody signs in, and the community's own wording. */
export type AppDump = {
  app_name?: string;
  app_logo?: string;
  privacy_policy?: string;
  tnc?: string;
  allow_user_name_password_login?: boolean;
  /**
   * Optional at both levels, so a lookup has to guard the outer object and then the inner one.
   */
  community_app_dump?: {
    texts?: Record<string, string>;
    hidden_items?: string[];
    post_header?: { border_radius?: number; align?: string };
    first_screens?: { image_border_radius?: number; align?: string };
  };
};

/**
 * The type arguments are the request and then the reply, except for `upload`, which is given the
 * reply alone. `void` stands for a call without request data.
 */
export const feedPages = {
  addUserDetails: post<{ f_n: string; l_n: string; p_pic: string | null }, Data<{ profile_obj: Partial<PersonName> }>>(
    '/api/community/follower/update_firstname',
    { via: 'apiClient' },
  ),
  /** Without `user_id` the member's own. */
  getUserProfileDetails: post<{ community_id: string; user_id?: string }, Data<MemberProfile>>(
    '/api/community/follower/profile',
    { via: 'apiClient' },
  ),
  updateUserProfileDetails: post<
    { community_id: string; profile_obj: ProfileEdit },
    Data<{ profile_obj: Partial<PersonName> & { user_name?: string } }>
  >('/api/community/follower/update_profile'),
  getCategories: post<{ type: 'categories' }, Data<{ categories: { value: string }[] }>>('/api/community/getconfig', {
    via: 'apiClient',
  }),
  getInterests: get<void, Data<{ key?: string; value: string }[]>>('/api/community/getCommunityIntersts', {
    via: 'apiClient',
  }),
  fetchLandingPageData: post<void, Data<{ created: unknown[]; joined: unknown[] }>>('/api/community/landingpage', {
    via: 'apiClient',
  }),
  uploadcommunity_pic: upload<{ picurl: string }>('/api/account/uploadlockedmessageimage'),
  createCommunity: post<
    CommunityDraft,
    Data<{ community_data: { _id: string; community_url_identifier: string }; creator_data: { _id: string } }>
  >('/api/community/create'),
  editCommunityDetails: post<CommunityTerms>('/api/community/edit'),
};

/** Each also exists in the form for communities with feed spaces. */
export const feedPagePairs = {
  fetchFeedPageData: post<FeedRequest & { feed_type?: string }, Data<FeedPage>>('/api/community/get_feed/created'),
  fetchFeedFilterData: post<FeedRequest & { tag: string }, Data<FeedPage>>('/api/community/tag/feed'),
};

/** Called by functions written by hand. */
export const feedPagesByHand = {
  getAppDump: get<void, AppDump>('/internal/api/admin/community/app_dump/get', { via: 'apiClient' }),
  getSupportGroup: post<Empty, Data<{ support_group_id?: string }>>('/api/community/follower/get_support_group', {
    via: 'apiClient',
  }),
};
