import { post } from '../row';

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

export const buyerRows = {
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
};
