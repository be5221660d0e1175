import { type Data, post } from '../row';

type Metric =
  | 'DAUCount'
  | 'PreviousDayDAUCount'
  | 'PreviousMonthMAUCount'
  | 'MAUCount'
  | 'UserJoinedCount'
  | 'UserJoinedLast7DaysCount'
  | 'UserJoinedTillNow';

type InsightsRequest = {
  communityId: string;
  /** Same as `communityId`. */
  offeringId: string;
  offeringType: 'community';
  date: string;
  analyticMetrics: Record<Metric, true>;
};

export const analyticsRows = {
  getFollowerDataAnalytics: post<{ community_id: string }, Data<Record<string, unknown>>>(
    '/api/community/follower/get_analytics_data',
  ),
  fetchCommunityInsights: post<InsightsRequest, Data<Record<Metric, number>>>(
    'api/analytics/fetchMetricAnalyticForOffering',
    { via: 'apiClient' },
  ),
};
