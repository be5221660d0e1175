import { read } from '../row';

export type DashboardMemberRow = {
  _id: string;
  user_name: string;
  phone: string;
  email: string;
  /** Both dates are preformatted. */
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

/** `channelType` is "ZovePaidChannel", "ZoveWebinar" and so on. Only automation groups have an `automationType`. */
export type OfferingQuery = { channelID: string; channelType?: string; automationType?: string };

/** A member's purchase, looked up by the phone number with its country code. */
export type MemberQuery = OfferingQuery & { mobile: string };

export type MemberSubscription = { id: string; status?: string; end_at?: string; plan_period_type?: string };

export type MemberSubscriptions = {
  user_name: string;
  phone: string;
  email: string;
  /** Missing where the member has none. */
  data?: MemberSubscription[];
};

/** Without `phone` there was no purchase. */
export type MemberPurchase = { user_name?: string; phone?: string; email?: string; start_at?: string };

export const buyerRows = {
  fetchMemberManagementDetails: read<OfferingQuery, MemberManagementDetails>(
    '/api/account/fetchmembermanagementdetails',
  ),
  fetchMemberManagementWebinarDetails: read<{ channelID: string }, PurchaserManagementDetails>(
    '/api/account/fetchmembermanagementwebinardetails',
  ),
  fetchMemberManagementCourseDetails: read<{ channelID: string }, PurchaserManagementDetails>(
    '/api/account/fetchmembermanagementcoursedetails',
  ),
  fetchMemberManagementLockedMessageDetails: read<{ channelID: string }, PurchaserManagementDetails>(
    '/api/account/fetchmembermanagementlockedmessagedetails',
  ),
  fetchSingleMemberSubsciptionDetails: read<MemberQuery, MemberSubscriptions>(
    '/api/account/fetchsinglemembersubsciptiondetails',
  ),
  fetchSingleMemberWebinarDetails: read<MemberQuery, MemberPurchase>('/api/account/fetchsinglememberwebinardetails'),
  fetchSingleMemberLockedMessageDetails: read<MemberQuery, MemberPurchase>(
    '/api/account/fetchsinglememberlockedmessagedetails',
  ),
  fetchSingleMemberCourseDetails: read<MemberQuery, MemberPurchase>('/api/account/fetchsinglemembercoursedetails'),
};
