import type { CommunityRecord, PersonName, Tag } from '../records';
import { type Data, get, type InSpace, post, read, upload } from '../row';

/** `role_name` is "ADMIN" in the communities that the member administers. */
export type CommunityListEntry = {
  communityDetails: {
    id: string;
    name: string;
    pic?: string;
    /** Where the community has an app of its own. */
    android_redirect_url?: string;
    ios_redirect_url?: string;
  };
  role_name: string;
};

export type LandingChannel = {
  channel_data: {
    /** The chat's id. */
    _id: string;
    name?: string;
    c_pic?: string;
    c_url_prefix?: string;
    member_count?: number;
    last_message_at?: string;
  };
  message?: { text?: string };
};

type ListedCommunity = {
  community_id?: string;
  name?: string;
  community_pic?: string;
  member_count?: number;
  community_type?: string;
  community_url_identifier?: string;
  is_notified?: boolean;
  created_by?: string;
  message?: { text?: string; user?: { name?: string } };
};

/** A created community is the entry itself; a joined one is in `communityDetails`. */
export type LandingCommunity = ListedCommunity & {
  _id: string;
  communityDetails?: ListedCommunity;
  channels?: LandingChannel[];
  updatedAt?: string;
};

type CommunityDraft = {
  name: string;
  community_pic?: string;
  /** The backend makes one up if it is empty or missing. */
  community_url_identifier?: string;
  community_type: 'FREE';
};

/** `key` is sent, `value` is shown. */
export type CategoryOption = { key: string; value: string };

/** The price is in rupees. `days` is the number 10000 for a lifetime plan, otherwise a string. */
export type CommunityPlan = { period: string; price: string; days: string | number };

export type CommunityTerms = {
  is_paid_community: boolean;
  community_type?: string;
  community_id?: string;
  categories?: string[];
  subscription_plans?: CommunityPlan[];
  access_type?: string;
  questions?: string[];
};

/** What a build shows before anybody signs in, and the community's own wording. */
export type AppDump = {
  app_name?: string;
  app_logo?: string;
  privacy_policy?: string;
  tnc?: string;
  allow_user_name_password_login?: boolean;
  community_app_dump?: {
    texts?: Record<string, string>;
    hidden_items?: string[];
    post_header?: { border_radius?: number; align?: string };
    first_screens?: { image_border_radius?: number; align?: string };
  };
};

/** `type` contains "image" or "video". */
export type IntroMediaItem = {
  type: string;
  image_url?: string;
  video_url?: string;
  thumbnail_url?: string;
  duration?: number;
  local_uri?: string;
  /** Only in the editor's preview: the URL is that of a file on this device. */
  local?: true;
};

/** `type` is a platform's key or "web". `need` marks the editor's extra web row. */
export type SocialLink = { type: string; url: string; need?: true };

export type CommunityProfile = {
  name: string;
  description?: string;
  community_pic?: string;
  community_banner_pic?: string;
  category?: string[];
  social_links?: SocialLink[];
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

/** What a community's public page shows. The profile editor passes its unsaved values in this form. */
export type CommunityPreview = CommunityProfile &
  Pick<CommunityDetails, 'total_users' | 'online_count'> & {
    community_id?: string;
    creator_profile?: Partial<PersonName>;
  };

export type CommunityProfileEdit = CommunityProfile & Pick<CommunityDetails, 'meta_data'>;

export const communityRecordRows = {
  editCommunityGuidelines: post<{ guidelines: string }>('/api/community/edit/guideline', { changes: ['rights'] }),
  getCommunities: read<
    { os: 'android' | 'ios'; allCommunities: true; emailLogin: boolean },
    Data<CommunityListEntry[]>
  >('/api/community/follower/allcommunity'),
  getCategories: read<{ type: 'categories' }, Data<{ categories: CategoryOption[] }>>('/api/community/getconfig', {
    via: 'apiClient',
  }),
  fetchLandingPageData: read<void, Data<{ created?: LandingCommunity[]; joined?: LandingCommunity[] }>>(
    '/api/community/landingpage',
    {
      via: 'apiClient',
    },
  ),
  uploadcommunity_pic: upload<{ picurl: string }>('/api/account/uploadlockedmessageimage'),
  createCommunity: post<
    CommunityDraft,
    Data<{ community_data: { _id: string; community_url_identifier: string }; creator_data: { _id: string } }>
  >('/api/community/create', { changes: ['communities'] }),
  /** Of a community that the wizard has just created. */
  editCommunityDetails: post<CommunityTerms>('/api/community/edit', { changes: ['communities'] }),
  getCommunityDetails: read<{ community_id: string } | { community_url_identifier: string }, Data<CommunityDetails>>(
    '/api/community/get',
  ),
  getUserDetails: read<InSpace, Data<CommunityRecord>>('/api/community/role/get'),
  /** Saves the profile, or removes all banners of the feed. */
  editCommunityProfileDetails: post<{ _id: string } & (CommunityProfileEdit | (CommunityRecord & { feed_banner: [] }))>(
    '/api/community/edit',
    { changes: ['rights'] },
  ),
  addCommunityTags: post<{ tags: Tag[] }>('/api/community/tags/add', { changes: ['rights'] }),
  /** `getUserDetails` for communities with feed spaces. */
  getCommunityDetailsRolesV2: get<Partial<InSpace>, Data<CommunityRecord>>('/api/community/v2/role/get'),
};

/** Wrapped by the hand-written functions in `byHand.ts`. */
export const communityRecordRowsByHand = {
  getAppDump: get<void, AppDump>('/internal/api/admin/community/app_dump/get', { via: 'apiClient' }),
};
