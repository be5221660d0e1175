import type { AffiliateData, Faq, OfferedPlan } from '../records';
import { type Page, post, read, upload } from '../row';
import type { Created, PaidOffering } from './channels';
import type { OfferEntry } from './coupons';

export type GroupListType = 'created' | 'purchase';

type GroupFilter = { filter_name: 'group_filter'; filter_type: GroupListType } & (
  | { apply_default_filter: true }
  | { apply_default_filter: false; applied_filter: { f_name: string; f_value: string[] }[]; sort_by: string }
);

export type GroupFilterRequest = [GroupFilter];

type Named = { id: string; display_name: string };

export type FilterValue = { name: Named; is_default?: boolean; show_on_top?: boolean };
export type FilterGroup = { f_name: Named; f_value: FilterValue[]; is_default?: boolean };
export type SortOption = { s_val: Named; is_default?: boolean };

export type GroupListItem = Pick<
  AutomationGroupRecord,
  '_id' | 'c_n' | 'c_pic' | 'c_type' | 'c_status' | 'c_published_flag' | 'c_plan_array'
> & {
  createdAt: string;
  /** The buyer's subscription status; "active" while it runs. */
  sub_status?: string;
};

export type GroupFilterReply = {
  page_data: { group_filter: Partial<Record<GroupListType, GroupListItem[]>> };
  /** Present when the default filter was requested. */
  filter_response?: {
    filter_value: { filter_data: Partial<Record<GroupListType, FilterGroup[]>> }[];
    sorting_value: SortOption[];
  };
};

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
  /** For a buyer, the plans bought. */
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

/** Texts that only a "whatsapp_chat" has. */
export type ChatTexts = { channelWelcomeMessage: string | null; channelPrefix: string | null };

type Automation = PaidOffering & ChatTexts & { type: AutomationKind; faqs: Faq[] };

export type AutomationEdit = Omit<Automation, 'type'> & { type?: AutomationKind; channelID: string };

export const automationGroupRows = {
  fetchSingleAutomatedGroupDetail: read<GroupQuery, GroupReply>(
    '/api/fetchautomationgroupdetailsfromid/v1/fetchautomationgroupdetailsfromid',
  ),
  /** Takes the code of the link as `channelID`. */
  fetchSingleAutomatedGroupDetailFromRefCode: read<GroupQuery, GroupReply>(
    '/api/fetchautomationgroupdetailsfromid/v1/fetchautomationgroupdetailsfromcode',
  ),
  fetchSingleAutomatedChatDetail: read('/api/fetchautomationgroupdetailsfromid/v1/fetchautomationchatdetailsfromid'),
  fetchSingleAutomatedChatDetailFromRefCode: read(
    '/api/fetchautomationgroupdetailsfromid/v1/fetchautomationchatdetailsfromcode',
  ),
  sendChatBroadcastMessage: post('/api/fetchautomationgroupdetailsfromid/v1/sendchatbroadcastmessage', { changes: [] }),
  fetchUserCreatedAutomationGroupList: read('/api/fetchautomationgroupdetailsfromid/v1/fetchcreatedgroups'),
  fetchUserCreatedAutomationGroupOnWhatsAppList: read(
    '/api/fetchautomationgroupdetailsfromid/v1/fetchcreatedgroupsonwhatsapp',
  ),
  fetchUserCreatedAutomationChatOnWhatsAppList: read(
    '/api/fetchautomationgroupdetailsfromid/v1/fetchcreatedchatonwhatsapp',
  ),
  fetchUserJoinedAutomationGroupOnWhatsAppList: read(
    '/api/fetchautomationgroupdetailsfromid/v1/fetchjoinedgroupswhatsapp',
  ),
  fetchUserJoinedAutomationChatOnWhatsAppList: read(
    '/api/fetchautomationgroupdetailsfromid/v1/fetchjoinedchatwhatsapp',
  ),
  fetchUserCreatedAutomationGroupOnTelegramList: read(
    '/api/fetchautomationgroupdetailsfromid/v1/fetchcreatedgroupsontelegram',
  ),
  fetchUserJoinedAutomationGroupOnTelegramList: read(
    '/api/fetchautomationgroupdetailsfromid/v1/fetchjoinedgroupstelegramgroup',
  ),
  fetchUserCreatedAutomationChannelOnTelegramList: read(
    '/api/fetchautomationgroupdetailsfromid/v1/fetchcreatedchannelsontelegram',
  ),
  fetchUserJoinedAutomationChannelOnTelegramList: read(
    '/api/fetchautomationgroupdetailsfromid/v1/fetchjoinedgroupstelegramchannel',
  ),
  sendEmailToChannel: post<{ emailText: string; subjectText: string | null; channelID: string; type: AutomationKind }>(
    '/api/account/sendemailtochannel',
    { changes: [] },
  ),
  createAutomationChannel: post<Automation, Created<'channelID'>>('/api/automation/v1/add', { changes: ['products'] }),
  createAutomationChat: post('/api/automation/v1/addchat', { changes: ['products'] }),
  editAutomationChannel: post<AutomationEdit>('/api/automation/v1/editdetails', { changes: ['products'] }),
  editAutomationChat: post<AutomationEdit>('/api/automation/v1/editchatdetails', { changes: ['products'] }),
  stopSellingAutomationGroup: post<{ channelID: string }>('/api/automation/v1/stopselling', { changes: ['products'] }),
  startSellingAutomationGroup: post<{ channelID: string }>('/api/automation/v1/startselling', {
    changes: ['products'],
  }),
  stopSellingAutomationChat: post('/api/automation/v1/stopsellingchat', { changes: ['products'] }),
  startSellingAutomationChat: post('/api/automation/v1/startsellingchat', { changes: ['products'] }),
  uploadWhatsAppChatImage: upload('/api/account/uploadwhatsappchatimage'),
  uploadWhatsAppChatFile: upload('/api/account/uploadwhatsappchatfile'),
  uploadWhatsAppChatVideo: upload('/api/account/uploadwhatsappchatvideo'),
};

/** Wrapped by the hand-written functions in `byHand.ts`. */
export const automationGroupRowsByHand = {
  loadGroupsFilters: read<Page & Record<string, unknown>, GroupFilterReply>('/api/load_and_filter_data'),
  loadFilteredGroups: read<GroupFilterRequest, GroupFilterReply>('/api/load_and_filter_data'),
};
