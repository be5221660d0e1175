import type { CreatorRoutes, CreatorTabs } from '../../src/navigation/params/creator';
import type { Visits } from './visit';

const channel = { channelID: 'channel-paid', channelType: 'ZovePaidChannel' };

export const creatorVisits = {
  MyDashboard: [{ shows: 'vs. Yesterday' }, { state: 'maintenance', shows: 'Under Maintenance' }],
  GraphFullScreen: {
    via: { route: 'MyDashboard', press: ['Earnings', 'Total earnings, open the chart'] },
    shows: 'Press and hold a bar',
  },

  ChannelDashboard: { params: channel, shows: '(Ending Date)' },
  ChannelDashboardScreen: { params: channel, shows: '(Ending Date)' },
  WebinarDashboard: { params: { channelID: 'webinar-budget' }, shows: '(Purchased Date)' },
  CourseDashboard: { params: { channelID: 'course-options' }, shows: '(Purchased Date)' },
  LockedMessageDashboard: { params: { channelID: 'locked-picks' }, shows: '(Purchased Date)' },
  SingleSubscriptionSearch: { params: channel, shows: 'Search phone number' },
  SingleWebinarSearch: { params: { channelID: 'webinar-budget' }, shows: 'Search phone number' },
  SingleCourseSearch: { params: { channelID: 'course-options' }, shows: 'Search phone number' },
  SingleLockedMessageSearch: { params: { channelID: 'locked-picks' }, shows: 'Search phone number' },
  SubscriptionStop: { as: 'paying', shows: 'Subscription stopped' },

  SupportSettings: { shows: 'Support Settings' },
} satisfies Visits<CreatorRoutes>;

export const creatorTabVisits = { Dashboard: { shows: 'vs. Yesterday' } } satisfies Visits<CreatorTabs>;
