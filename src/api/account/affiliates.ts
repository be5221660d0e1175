import { type Data, type Empty, post, upload } from '../row';
import type { AutomationGroupRecord, AutomationKind } from './automation';

type Page = { limit: number; offset: number };

/** A device value that the phone doesn't give is an empty text. */
export type PushTokenRecord = {
  device_make: string;
  device_model: string;
  device_id: string;
  imei: '';
  app_version: string;
  os_name: 'android' | 'ios';
  os_version: string;
  token_type: 'fcm';
  is_logged_in: true;
  token_value: string;
};

export type NotificationAck = {
  action_type: 'clicked';
  community_id: string;
  source: string;
  impression_id: string | null;
  action_time: string;
  /** "chat", or where the notification led. */
  type: string;
};

export type GstInvoiceDetails = {
  gstcert_image_url?: string;
  signature_image_url?: string;
  hsncode?: string;
  tnc_points?: string[];
  invoice_mailer?: string;
  vendor_gst_status?: 'process' | 'failed' | 'completed';
  /** Stands in where `vendor_gst_status` is missing. */
  status?: string;
  error_message?: string;
};

/** The signature is newly drawn (a PNG in Base64, without prefix) or the stored picture. */
type GstSubmission = { gstCertUrl: string; hsncode: string; tncItems: string[]; invoiceMailer: string } & (
  { sigbase64: string } | { sigUrl: string }
);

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
  /** The buyer's, "active" while it runs. */
  sub_status?: string;
};

export type GroupFilterReply = {
  page_data: { group_filter: Partial<Record<GroupListType, GroupListItem[]>> };
  /** Comes when the default filter was asked for. */
  filter_response?: {
    filter_value: { filter_data: Partial<Record<GroupListType, FilterGroup[]>> }[];
    sorting_value: SortOption[];
  };
};

/** An offering whose link the member has shared. */
export type AffiliateLink = {
  _id: string;
  offering_id: string;
  offering_type: 'channels' | 'groups' | 'automationgroups' | 'webinars' | 'courses' | 'lockedMessage';
  channel: {
    /** The owner's id. */
    c_c_id: string;
    c_n: string;
    c_des?: string;
    c_pic?: string;
    c_status?: 'selling' | 'notSelling';
    c_type?: AutomationKind;
    url_to_share: string;
  };
  user: { f_n: string; l_n: string; verified?: boolean };
  click_count: number;
  purchase_count: number;
  total_earning: number;
  createdAt: string;
};

export type AffiliateLedgerEntry = {
  _id: string;
  purchased_by: string;
  purchased_by_user_name: string;
  /** Signed, in rupees. */
  reward: number;
  updatedAt: string;
};

export const affiliates = {
  sendNotificationAcknowledgement: post<NotificationAck>('/app_ack', { via: 'apiGatewayClient' }),
  getGSTDetails: post<Empty, GstInvoiceDetails>('/api/gst/details/'),
  uploadGSTCertificate: upload<{ gstCertUrl: string }>('/api/gst/upload/gstcert/'),
  /** Answers with "failed" when the details didn't pass. */
  uploadGSTDetails: post<GstSubmission, { status?: string }>('/api/gst/verify/gstcert/'),
  fetchAffiliateData: post<Page, Data<AffiliateLink[]>>('/api/affiliate/dashboard'),
  fetchAffiliateLedgerData: post<
    Page & Pick<AffiliateLink, 'offering_id' | 'offering_type'>,
    Data<AffiliateLedgerEntry[]>
  >('api/affiliate/affiliate_ledger'),
  updateUserAffiliate: post<{ offering_id: string; offering_type: string }>('api/affiliate/update_user_affiliate'),
};

/** Called by functions written by hand. */
export const affiliatesByHand = {
  updateFirebaseToken: post<PushTokenRecord>('/api/account/updatepushnottificationtoken'),
  loadGroupsFilters: post<Page & Record<string, unknown>, GroupFilterReply>('/api/load_and_filter_data'),
  loadFilteredGroups: post<GroupFilterRequest, GroupFilterReply>('/api/load_and_filter_data'),
};
