import { type Data, read } from '../row';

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
  getFollowerDataAnalytics: read<{ community_id: string }, Data<Record<string, unknown>>>(
    '/api/community/follower/get_analytics_data',
  ),
  fetchCommunityInsights: read<InsightsRequest, Data<Record<Metric, number>>>(
    '/api/analytics/fetchMetricAnalyticForOffering',
    { via: 'apiClient' },
  ),
};
