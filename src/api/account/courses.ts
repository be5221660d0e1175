import type { AffiliateData, CourseRecord, Faq } from '../records';
import { get, post, upload } from '../row';
import type { AutomationGroupRecord } from './automation';
import type { ChannelRecord, CreatorProfile } from './channels';
import type { OfferEntry } from './lockedMessages';

type RefCode = { refCode: string };

/** What a member of a paid channel or group has, and the plans to go on with. */
export type SubscriptionExtendDetails = {
  /** The owner added the member, who pays nothing. */
  onlyAddedByAdmin?: boolean;
  currentSubObj?: { _id: string; status: string; end_at?: string };
  channelDetail: ChannelRecord;
};

/** `videourl` is the address of any stored file; the rest comes with videos. */
export type CourseUpload = { videourl: string; imageUrl?: string; duration?: number };

export type DashboardMemberRow = {
  _id: string;
  user_name: string;
  phone: string;
  email: string;
  /** Both dates come ready to show. */
  subscription_start_date?: string;
  subscription_end_date?: string;
};

/** Lists hold the latest 25 members at most. */
export type MemberManagementDetails = {
  fetchActiveSubscriptions: DashboardMemberRow[];
  fetchActiveSubscriptionsLifeTimeAccess?: DashboardMemberRow[];
  fetchActiveSubscriptionsCount: number;
  fetchActiveSubscriptionsExpiringNext7Days: number;
  fetchExpiredSubscriptionsCount: number;
  fetchExpiredSubscriptionsExpiredLast7Days: number;
};

/** The list has this name for courses and locked messages too. */
export type PurchaserManagementDetails = {
  fetchTotalSubscriptions: number;
  fetchLatestSoldWebinars: DashboardMemberRow[];
};

/** `duration` in seconds. */
export type WebinarRecording = { url: string; imageUrl: string; duration: number };

export type WebinarRecord = {
  _id: string;
  /** Goes before `_id` where both are there. */
  id?: string;
  title: string;
  description: string;
  pic?: string;
  fees: number;
  date: string;
  /** The page leaves out the date. */
  no_show_period?: boolean;
  isEditable?: boolean;
  perks: string[];
  faqs: Faq[];
  state?: Record<
    'free_for_premium_users' | 'available_for_all_users' | 'only_for_premium_members' | 'is_free',
    boolean
  >;
  c_welcome_msg?: string;
  c_prefix?: string;
  c_status?: AutomationGroupRecord['c_status'];
  c_published_flag: boolean;
  c_url_prefix: string;
  c_url_identifier: string;
  urlToShare?: string;
  introUrl?: { type: string; url: string };
  media_object?: { type: string; url: string }[];
  lessons?: { title: string; videoUrl: string }[];
  recording_obj?: { video_data?: WebinarRecording[] };
  panelist_data?: unknown[];
  automation_data?: { uniqueLink: string };
  isOwner: boolean;
  isPurchased: boolean;
  ignore_from_master_subscription?: boolean;
  isAffiliateApplicableForSharing?: boolean;
  affiliateData?: AffiliateData;
  offer_obj?: OfferEntry[];
  ship_ids?: string[];
  is_redirection_needed_on_package_crud_page?: boolean;
};

type WebinarReply = { webinarData: WebinarRecord; creatorProfile: CreatorProfile };

/** Empty for a tab without a default filter. */
export type DashboardFilter = { from?: string; to?: string; filterKey?: string; displayName?: string };

export type DashboardTabConfig = {
  key: string;
  displayName: string;
  /** The first shows graphs, the second transactions. */
  viewType: 'textView' | 'LIST';
  uri: string;
  /** By filter key; `minDate` comes with "custom" only. */
  defaultFilters: Record<
    string,
    { from: string; to: string; displayName: string; isDefault?: boolean; minDate?: boolean }
  >;
};

export type DashboardConfig = { isEnabled: boolean; tabs?: { items: DashboardTabConfig[] } };

export type GraphSeries = {
  title: string | number;
  pctChange?: number;
  /** Against the period before. */
  delta: { pctChange?: number; absoluteValue: number };
  total?: number;
  series: { dateFrom: string; dateTo?: string; value: number }[];
};

export type GraphItem = {
  /** "currency" stands for rupees. */
  dataType?: string;
  header: { title: string; tooltip?: { isEnabled: boolean; description: string } };
  /** The first one's key names the series to show, "default" where there is none. */
  filters?: { items: { key: string }[] };
  data: Record<string, GraphSeries>;
  subHeader: Record<string, { deltaTitle: string }>;
};

export type DashboardTabData = { items: GraphItem[] };

export const courses = {
  globalSearch: post('/api/globalsearch'),
  globalSearchLockedMessageCreated: post('/api/globalsearch/createdLockedMessage'),
  globalSearchLockedMessagePurchased: post('/api/globalsearch/purchasedLockedMessage'),
  fetchSubscriptionDetailsForGroupExtend: post<RefCode, SubscriptionExtendDetails>('/api/fetchgroupdetailsfromrefcode'),
  fetchSubscriptionDetailsForChannelExtend: post<RefCode, SubscriptionExtendDetails>(
    '/api/fetchchanneldetailsfromrefcode',
  ),
  fetchUserCreatedCourses: post('/api/account/fetchusercreatedcourses'),
  fetchMemberManagementDetails: post<
    {
      channelID: string;
      channelType: 'ZovePaidChannel' | 'ZovePaidGroup' | 'ZoveAutomationGroup';
      automationType?: string;
    },
    MemberManagementDetails
  >('/api/account/fetchmembermanagementdetails'),
  fetchMemberManagementWebinarDetails: post<{ channelID: string }, PurchaserManagementDetails>(
    '/api/account/fetchmembermanagementwebinardetails',
  ),
  fetchMemberManagementCourseDetails: post<{ channelID: string }, PurchaserManagementDetails>(
    '/api/account/fetchmembermanagementcoursedetails',
  ),
  fetchMemberManagementLockedMessageDetails: post<{ channelID: string }, PurchaserManagementDetails>(
    '/api/account/fetchmembermanagementlockedmessagedetails',
  ),
  fetchUserCreatedWebinars: post('/api/fetchwebinardetailsfromid/v1/fetchcreatedwebinars'),
  fetchUserPurchasedCourses: post('/api/account/fetchuserpurchasedcourses'),
  fetchUserPurchasedWebinars: post('/api/fetchwebinardetailsfromid/v1/fetchjoinedwebinars'),
  getCourseFromId: post<{ courseID: string }, CourseRecord & { offer_obj?: OfferEntry[] }>('/api/fetchcourse'),
  /** A 403 carries the `LoginLimits`, here and by reference code. */
  getCourseFromIdv2: post<{ courseId: string }, CourseRecord>('/api/course/v1/fetch_course/id'),
  getWebinarFromId: post<{ webinarID: string }, WebinarReply>(
    '/api/fetchwebinardetailsfromid/v1/fetchwebinardetailsfromid',
  ),
  getCourseFromRefcode: post('/api/fetchcourse/refcode'),
  getCourseFromRefcodev2: post<RefCode, CourseRecord>('/api/course/v1/fetch_course/ref'),
  getWebinarFromRefcode: post<RefCode, WebinarReply>('/api/fetchwebinardetailsfromid/v1/fetchwebinardetailsfromcode'),
  stopSellingCourse: post<{ courseID: string }>('/api/fetchcourse/v1/stopselling'),
  resumeSellingCourse: post<{ courseID: string }>('/api/fetchcourse/v1/resumeselling'),
  stopSellingWebinar: post<{ webinarID: string }>('/api/webinar/v1/stopselling'),
  resumeSellingWebinar: post<{ webinarID: string }>('/api/webinar/v1/startselling'),
  getDashboardConfig: get<void, DashboardConfig>('/cd/api/ui/v1'),
};

/** Called by functions written by hand. */
export const coursesByHand = {
  uploadCourseFile: upload<CourseUpload>('/api/account/uploadcoursefile'),
  uploadCourseVideo: upload<CourseUpload>('/api/account/uploadcoursevideo'),
  getDashboardTabsData: post<DashboardFilter, DashboardTabData>('/cd/api*'),
};
