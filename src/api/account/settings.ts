import type { BottomTab, FeedType, LoginLimits, PersonName, SidePanelItem } from '../records';
import { type Empty, post } from '../row';
import type { Bio } from './uploads';

/** A member's purchase, looked up by the phone number with its country code. */
type MemberQuery<T extends string> = { mobile: string; channelID: string; channelType: T };

type MemberSubscriptions = {
  user_name: string;
  phone: string;
  email: string;
  /** Missing where the member has none. */
  data?: { id: string; status: string; end_at: string; plan_period_type: string }[];
};

/** Without `phone` there was no purchase. */
type MemberPurchase = { user_name: string; phone?: string; email: string; start_at: string };

type Subscription = { channelID: string; subscriptionID: string };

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

/** The member as the community sees them. */
export type CommMetadata = {
  user_id: string;
  is_owner: boolean;
  has_spaces?: boolean;
  roles?: CommunityRoles;
  permissions?: Record<string, unknown>;
  user_profile?: Partial<PersonName> & { is_paid_user?: boolean; e_m?: string; p_n?: string };
  events_details?: {
    merge_events_webinars?: boolean;
    toggles_for_events?: boolean;
    exclusive_content_premium?: boolean;
  };
  available_feed_type?: FeedType[];
  feed_banner?: unknown[];
  side_panel?: SidePanelItem[];
  drawer_items?: unknown[];
  user_purchased_master_package?: boolean;
};

/** Which fields come depends on the `type` asked for. */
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
    | { introType: 'images'; introObj: { uri: string; imgid: string | number }[] }
    | { introType: 'video'; introObj: string };
};

type SettingsRequest =
  | { type: 'profilesettings'; deviceId?: string; is_post_network_release?: true }
  | { type: 'accountsettings' | 'profileintrosettings' };

export const settings = {
  fetchSubscriptionForChannel: post('/api/account/fetchsubscriptionforchannel'),
  fetchSingleMemberSubsciptionDetails: post<
    MemberQuery<'ZovePaidChannel' | 'ZovePaidGroup' | 'ZoveAutomationGroup'> & { automationType?: string },
    MemberSubscriptions
  >('/api/account/fetchsinglemembersubsciptiondetails'),
  fetchSingleMemberWebinarDetails: post<MemberQuery<'ZoveWebinar'>, MemberPurchase>(
    '/api/account/fetchsinglememberwebinardetails',
  ),
  fetchSingleMemberLockedMessageDetails: post<MemberQuery<'ZoveLockedMessage'>, MemberPurchase>(
    '/api/account/fetchsinglememberlockedmessagedetails',
  ),
  fetchSingleMemberCourseDetails: post<MemberQuery<'ZoveCourse'>, MemberPurchase>(
    '/api/account/fetchsinglemembercoursedetails',
  ),
  fetchSubscriptionForChannelV2: post('/api/account/fetchsubscriptionforchannelv2'),
  fetchSubscriptionForGroup: post('/api/account/fetchsubscriptionforgroup'),
  fetchSubscriptionForGroupV2: post('/api/account/fetchsubscriptionforgroupv2'),
  fetchSubscriptionForDirectChat: post('/api/account/fetchsubscriptionfordirectchat'),
  stopSubscriptionForChannel: post<Subscription>('/api/account/stopsubscriptionforchannel'),
  stopDirectSubscriptionForChannel: post<{ channelID: string }>('/api/account/stopdirectsubscriptionforchannel'),
  stopSubscriptionForGroup: post<Subscription>('/api/account/stopsubscriptionforgroup'),
  stopDirectSubscriptionForGroup: post<{ channelID: string }>('/api/account/stopdirectsubscriptionforgroup'),
  stopSubscriptionForDirectChat: post('/api/account/stopsubscriptionfordirectchat'),
  checkUserNameAvailability: post<{ u_n: string }>('/api/account/checkusername'),
  fetchUserSettings: post<SettingsRequest, UserSettingsResponse>('/api/account/fetchusersettings'),
  fetchSessionsCheck: post<{ communityId?: string }, LoginLimits>('/api/session/check'),
  fetchUserEarnings: post('/api/account/fetchuserearnings'),
  fetchUserBalance: post<Empty>('/api/account/fetchuserbalance'),
  fetchUserEarningsBreakup: post('/api/account/fetchuserearningbreakup'),
  fetchUserLockedList: post('/api/account/fetchuserlockedlist'),
};
