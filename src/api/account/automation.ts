import type { AffiliateData, Faq, OfferedPlan } from '../records';
import { type Empty, post } from '../row';
import type { OfferEntry } from './lockedMessages';

export type AutomationKind = 'whatsapp_group' | 'whatsapp_chat' | 'telegram_group' | 'telegram_channel';

export type AutomationGroupRecord = {
  _id: string;
  c_type: AutomationKind;
  c_n?: string;
  c_pic?: string;
  c_des?: string;
  category?: string;
  /** The owner can sell a "Completed" group again, not one "CompletedByZove". */
  c_status?:
    | 'CreatedByCreatorAndValidationByTeamZovePending'
    | 'Rejected'
    | 'PublishedAndSelling'
    | 'Completed'
    | 'CompletedByZove';
  c_zove_completed_reason?: string;
  c_published_flag?: boolean;
  /** Members join through a spreadsheet. */
  c_g_s_flag?: boolean;
  /** The owner may e-mail the members. */
  a_e_f?: boolean;
  /** Of a buyer the plans bought. */
  c_plan_array?: (OfferedPlan & { expires_at?: string })[];
  /** The plans that a buyer can extend with. */
  c_plan_array_original?: OfferedPlan[];
  c_url_prefix?: string;
  c_url_identifier?: string;
  urlToShare?: string;
  c_whitelabel_url?: string;
  /** There is an affiliate leaderboard, at the site of `l_u_p`. */
  s_a_l?: boolean;
  l_u_p?: string;
  isOwner?: boolean;
  isPurchased?: boolean;
  isAffiliateApplicableForSharing?: boolean;
  affiliateData?: AffiliateData;
  faqs?: Faq[];
  offer_obj?: OfferEntry[];
  c_welcome_msg?: string;
  c_prefix?: string;
  is_redirection_needed_on_package_crud_page?: boolean;
  ship_ids?: string[];
};

type TelegramInvite = { telegram_invite_link: string };

export type AutomationSubscription = {
  end_at?: string;
  olvopay_joining_flag?: boolean;
  olvopay_joining_details?: TelegramInvite;
  olvopay_multiple_joining_details?: TelegramInvite[];
};

type GroupQuery = { channelID: string; shared_by_ref_code?: string };

type GroupReply = {
  channelData?: AutomationGroupRecord;
  subscriptionData?: AutomationSubscription;
  /** Why there is no `channelData`. */
  message?: string;
};

type EitherId = { _id?: string; id?: string };
type GroupSummary = Pick<AutomationGroupRecord, '_id' | 'c_n' | 'c_pic' | 'c_type'>;
type LockedMessageSummary = { _id: string; locked_message_price: number; created_at: string };
type WebinarSummary = EitherId & { title: string; date: string };
type CourseSummary = EitherId & { title: string; lessons: unknown[] };

export type MoreScreenData = {
  fetchMakeMoney?: (EitherId & { type: 'ZovePay' | 'Webinar' | 'LockedMessage' | 'Courses'; image: string })[];
  fetchReferlist?: unknown[];
  fetchAnnouncement?: unknown[];
  fetchEarnings?: {
    user_total_earnings?: number;
    subscription_earning?: number;
    course_earning?: number;
    locked_message_earning?: number;
    tip_earning?: number;
    webinar_earning?: number;
  };
  fetchUserCreatedAutomationGroups?: GroupSummary[];
  fetchUserJoinedAutomationGroups?: GroupSummary[];
  fetchUserCreatedLockedMessages?: LockedMessageSummary[];
  fetchUserPurchasedLockedMessages?: LockedMessageSummary[];
  fetchUserCreatedWebinars?: WebinarSummary[];
  fetchUserPurchasedWebinars?: WebinarSummary[];
  fetchUserCreatedCourses?: CourseSummary[];
  fetchUserPurchasedCourses?: CourseSummary[];
};

export type ReceivedTip = {
  _id: string;
  created_at: string;
  tip_amount: number;
  tip_message?: string;
  is_tip_anonymous: boolean;
  /** Who sent it. */
  u_id?: string;
};

export type DeviceContact = { displayName: string | null; recordID: string | null; phonenumber: string };

/** A contact of the phone; the rest tells of those who have an account. */
export type ContactEntry = DeviceContact & {
  givenName?: string;
  onDorvesk?: boolean;
  /** The contact's id on the chat service. */
  dorveskID?: string;
  dorveskUserFullName?: string;
  dorveskPic?: string;
  verified?: boolean;
};

export const automation = {
  fetchSingleAutomatedGroupDetail: post<GroupQuery, GroupReply>(
    '/api/fetchautomationgroupdetailsfromid/v1/fetchautomationgroupdetailsfromid',
  ),
  /** Takes the code of the link as `channelID`. */
  fetchSingleAutomatedGroupDetailFromRefCode: post<GroupQuery, GroupReply>(
    '/api/fetchautomationgroupdetailsfromid/v1/fetchautomationgroupdetailsfromcode',
  ),
  fetchSingleAutomatedChatDetail: post('/api/fetchautomationgroupdetailsfromid/v1/fetchautomationchatdetailsfromid'),
  fetchSingleAutomatedChatDetailFromRefCode: post(
    '/api/fetchautomationgroupdetailsfromid/v1/fetchautomationchatdetailsfromcode',
  ),
  sendChatBroadcastMessage: post('/api/fetchautomationgroupdetailsfromid/v1/sendchatbroadcastmessage'),
  fetchUserCreatedAutomationGroupList: post('/api/fetchautomationgroupdetailsfromid/v1/fetchcreatedgroups'),
  fetchMoreScreen: post<Empty, MoreScreenData>('/api/account/v1/feedmorescreen'),
  fetchConstants: post('/api/account/v1/fetchconstants'),
  fetchUserCreatedAutomationGroupOnWhatsAppList: post(
    '/api/fetchautomationgroupdetailsfromid/v1/fetchcreatedgroupsonwhatsapp',
  ),
  fetchUserCreatedAutomationChatOnWhatsAppList: post(
    '/api/fetchautomationgroupdetailsfromid/v1/fetchcreatedchatonwhatsapp',
  ),
  fetchUserJoinedAutomationGroupOnWhatsAppList: post(
    '/api/fetchautomationgroupdetailsfromid/v1/fetchjoinedgroupswhatsapp',
  ),
  fetchUserJoinedAutomationChatOnWhatsAppList: post(
    '/api/fetchautomationgroupdetailsfromid/v1/fetchjoinedchatwhatsapp',
  ),
  fetchUserCreatedAutomationGroupOnTelegramList: post(
    '/api/fetchautomationgroupdetailsfromid/v1/fetchcreatedgroupsontelegram',
  ),
  fetchUserJoinedAutomationGroupOnTelegramList: post(
    '/api/fetchautomationgroupdetailsfromid/v1/fetchjoinedgroupstelegramgroup',
  ),
  fetchUserCreatedAutomationChannelOnTelegramList: post(
    '/api/fetchautomationgroupdetailsfromid/v1/fetchcreatedchannelsontelegram',
  ),
  fetchUserJoinedAutomationChannelOnTelegramList: post(
    '/api/fetchautomationgroupdetailsfromid/v1/fetchjoinedgroupstelegramchannel',
  ),
  fetchUserPurchasedDirectMessages: post('/api/account/fetchuserpurchaseddirectmessages'),
  fetchUserSoldDirectMessages: post('/api/account/fetchusersolddirectmessages'),
  fetchUserCreatedLockedMessages: post('/api/account/fetchusercreatedlockedmessages'),
  fetchUserPurchasedLockedMessages: post('/api/account/fetchuserpurchasedlockedmessages'),
  fetchUserSentTips: post('/api/account/fetchusersenttips'),
  fetchUserReceivedTips: post<{ currentLength: number }, ReceivedTip[]>('/api/account/fetchuserreceivedtips'),
  fetchUserExpenditures: post('/api/account/fetchuserexpenditures'),
  fetchUserWithdrawals: post('/api/account/fetchuserwithdrawals'),
  fetchUserWithdrawalDetails: post('/api/account/fetchuserwithdrawaldetails'),
  fetchChannelSettings: post('/api/account/fetchchannelsettings'),
  addUserFromTruecaller: post('/api/account/adduserfromtruecaller', { signIn: true }),
  updateContactList: post<{ contactData: DeviceContact[] }, { contactData?: ContactEntry[] }>('/api/updatecontactlist'),
};
