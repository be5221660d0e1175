import { cast } from '../../sample-backend/account/cast';
import type { CreatorRoutes, CreatorTabs } from '../../src/navigation/params/creator';
import type { Visits } from './visit';

const channel = { channelID: 'channel-paid', channelType: 'ZovePaidChannel' };

const ishaan = { u_id: cast.ishaan, f_n: 'Ishaan', l_n: 'Dravenholt', u_n: 'ishaan', verified: true };
const sharedCourse = {
  offeringId: 'course-options',
  offeringType: 'courses',
  c_n: 'Options from the ground up',
  c_d: 'Calls, puts and spreads in plain words.',
  c_status: 'selling',
  urlToShare: 'community.example/courses/options',
  userId: ishaan.u_id,
  ...ishaan,
} as const;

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

  Affiliate: [{ as: 'reader', shows: 'Options from the ground' }, { shows: "You haven't shared any Affiliate yet!" }],
  AffiliateLedger: { as: 'reader', params: sharedCourse, shows: '+ ₹1250' },
  Refer: { shows: 'Invite your friends' },

  Invoice: [{ shows: 'Sign here' }, { state: 'invoicingVerified', shows: 'accounts@example.com' }],
  GSTDetails: [{ shows: 'Click to upload' }, { state: 'invoicingVerified', shows: 'GST certificate verified' }],

  SendTipScreen: { as: 'reader', params: { userData: ishaan }, shows: 'Ishaan Dravenholt' },
  SuperThanks: { shows: 'Receive monetary gifts' },
  ListsReceivedTips: { shows: '₹2,100' },

  CoinLedger: { as: 'reader', shows: 'Create a post' },

  CollaboratorIntroduction: { shows: 'Verify partner' },
  AddCollaborator: { shows: 'Recent collaborators' },
  AddCollabNumberScreen: { params: { name: 'Asha Rao', number: '+919876543210' }, shows: '9876543210' },
  VerifyCollabNumberScreen: { params: { pn: '+919876543210', cc: '91', nm: 'Asha Rao' }, shows: '+919876543210' },
} satisfies Visits<CreatorRoutes>;

export const creatorTabVisits = { Dashboard: { shows: 'vs. Yesterday' } } satisfies Visits<CreatorTabs>;
