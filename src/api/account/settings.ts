import type { FeedBanner } from '../community/banners';
import type { KycField } from '../community/kyc';
import type { BottomTab, FeedType, PersonName, SidePanelItem } from '../records';
import { post, read } from '../row';
import type { Bio } from './profile';

export type CommunityRoles = {
  user_role?: string;
  can_create_post?: boolean;
  can_create_locked_message?: boolean;
  can_comment?: boolean;
  can_user_dm_creator?: boolean;
  can_user_dm_user?: boolean;
  can_modify_testimonial?: boolean;
  can_create_qna?: boolean;
  can_create_poll?: boolean;
  can_create_question?: boolean;
};

/** Questions that a member answers before the community opens. */
export type KycDetails = {
  is_required?: boolean;
  data?: KycField[];
  is_verified?: boolean;
  /** The member's interests are asked first. */
  interest_required?: boolean;
};

/** How a community names a kind of offering; `label` is the kind's key. */
export type OfferingTabName = { label: string; value: string; sortOrder?: number };

/** A filter of the Chats tab: `type` is unique, `key` chooses the chats, `value` is the label. */
export type ChatChip = { type: string; key: string; value: string };

/** Community fields that the app stores unchanged. */
export type CommunityFacts = {
  kyc_details?: KycDetails;
  is_master_subscription_enabled?: boolean;
  merge_purchases_and_offerings?: boolean;
  user_purchased_master_package?: boolean;
  package_c_url_identifier?: string;
  support_user_id?: string;
  /** The creator's registration as a financial adviser. */
  sebi_registration_details?: { reg_number?: string; docs?: string[] };
  free_access_to_master_subscription?: boolean;
  /** The page that sells the master subscription. */
  package_url?: string;
  /** Absent where the community renames nothing: a kind then shows its key. */
  offeringTabNames?: OfferingTabName[];
  disclaimer_text?: string;
  is_educator?: boolean;
  support_group_types?: ChatChip[];
  show_leaderboard?: boolean;
  user_has_any_paid_subscription?: boolean;
  /** The community has feed spaces: use the `V2` endpoints. */
  has_spaces?: boolean;
};

/** The member as the community sees them. */
export type CommMetadata = CommunityFacts & {
  user_id: string;
  is_owner: boolean;
  is_blocked?: boolean;
  is_subscription_expired?: boolean;
  ios_expired?: boolean;
  comm_not_available?: boolean;
  do_update?: boolean;
  optional_update?: boolean;
  optional_update_string?: string;
  optional_update_color?: string;
  roles?: CommunityRoles;
  permissions?: Record<string, unknown>;
  user_profile?: Partial<PersonName> & { is_paid_user?: boolean; e_m?: string; p_n?: string };
  events_details?: {
    merge_events_webinars?: boolean;
    toggles_for_events?: boolean;
    exclusive_content_premium?: boolean;
  };
  available_feed_type?: FeedType[];
  feed_banner?: FeedBanner[];
  side_panel?: SidePanelItem[];
  drawer_items?: unknown[];
  max_file_size_feed?: number;
  tools?: ToolEntry[];
  created_at?: string;
  davozuv?: FeaturedTool;
  tools_secret_key?: string;
  money?: MoneyConfig;
};

export type ToolEntry = { name: string; description?: string; image?: string; url?: string };

/** `join` is the label of the button on the locked card. */
export type FeaturedTool = { url?: string; description?: string; join?: string };

/** An empty `redirect_url` marks a card without a page. */
export type InvestCard = { title?: string; image_url?: string; redirect_url?: string; call_to_action?: string };

/** The money tab: a partner's gift cards, and places to invest. */
export type MoneyConfig = {
  main_title?: string;
  hubble?: { title?: string; description?: string; call_to_action?: string; redirect_url?: string };
  invest?: { title?: string; sections?: { title?: string; description?: string; cards?: InvestCard[] }[] };
};

/** The fields depend on the request's `type`. */
export type UserSettingsResponse = {
  // "profilesettings"
  comm_metadata?: CommMetadata;
  bottom_tabs?: BottomTab[];
  f_n?: string;
  l_n?: string;
  p_pic?: string;
  u_n?: string;
  bio_obj?: Partial<Bio>;
  p_n?: string;
  e_m?: string;
  c_code_p_n?: string;
  explore_data?: unknown;
  is_lt_fr?: unknown;
  verified?: boolean;
  frsh_token?: string;
  super_thanks_url?: string;
  showDashboard?: boolean;
  appUpdateVersionBackend?: string;
  iosUpdateURL?: string;
  androidUpdateURL?: string;
  userPlatformCuts?: unknown;
  // "accountsettings", with `p_n` and `e_m`
  p_global_flag?: boolean;
  p_contact_flag?: boolean;
  // "profileintrosettings"
  intro_flag?: boolean;
  intro_obj?:
    | { introType: 'images'; introObj?: { uri: string; url?: string; imgid: string | number }[] | null }
    | { introType: 'video'; introObj?: string };
};

type SettingsRequest =
  | { type: 'profilesettings'; deviceId?: string; is_post_network_release?: true }
  | { type: 'accountsettings' | 'profileintrosettings' };

type PrivacySettings = {
  /** The account is public and shows in search. */
  p_global_flag: boolean;
  /** The member shows in the contact lists of people who have the number. */
  p_contact_flag: boolean;
};

export const settingsRows = {
  fetchConstants: read('/api/account/v1/fetchconstants'),
  fetchUserSettings: read<SettingsRequest, UserSettingsResponse>('/api/account/fetchusersettings'),
  updateFreshChatToken: post('/api/account/updatefreshchattoken', { changes: [] }),
  updateAccountSettings: post<PrivacySettings>('/api/account/edituseraccountsettings', { changes: [] }),
};
