import type { ShellHomeTabs, ShellRoutes, ShellTabs } from '../../src/navigation/params/shell';
import type { Visits } from './visit';

export const shellVisits = {
  Home: { shows: 'Ishaan Dravenholt' },
  BottomTabs: { shows: 'Ishaan Dravenholt' },
  SingleActivity: { shows: 'There is nothing here.' },

  CustomWebView: {
    params: (_, origin) => ({ uri: `${origin}/media/picture.jpg`, auth: true, sells: false }),
    endsOn: 'CustomWebView',
  },
  WebViewCustom: {
    params: (_, origin) => ({ uri: `${origin}/media/picture.jpg`, sells: true }),
    endsOn: 'WebViewCustom',
  },
  HubbleWebView: { endsOn: 'HubbleWebView' },
  PDFPreview: {
    params: (_, origin) => ({ uri: `${origin}/media/document.pdf`, title: 'Annual report', canDownload: true }),
    shows: 'Annual report',
  },
  FollowUs: { shows: 'Instagram' },

  LoadingChannelScreen: { endsOn: 'ChannelChat' },
  LoadingChannelPaidScreen: { endsOn: 'ChannelChat' },
  LoadingGroupScreen: { endsOn: 'GroupChat' },
  LoadingGroupPaidScreen: { endsOn: 'GroupChat' },
  LoadingProfileScreen: { params: { refCode: 'member-asha' }, endsOn: 'Profile', shows: 'Asha Rao' },
  LoadingLockedMessageScreen: { endsOn: 'SingleLockedMessage' },
  LoadingAutomationGroupScreen: { params: { refCode: 'swing' }, endsOn: 'AutomationGroupSingleDetailedPage' },
  LoadingAutomationChatScreen: { endsOn: 'AutomationGroupSingleDetailedPage' },
  LoadingCourseScreen: { endsOn: 'CoursePreview' },
  LoadingWebinarScreen: { params: { refCode: 'budget' }, endsOn: 'WebinarSingleDetailedPage' },
  LoadingNotificationSettingsScreen: { endsOn: 'NotificationSettings' },
  LoadingSupportScreen: { as: 'reader', endsOn: 'GroupChat' },
  LoadingReferScreen: { endsOn: 'Refer' },
  LoadingOfferScreen: { endsOn: 'Feed' },
  LoadingExploreViewScreen: { endsOn: 'Feed' },
  LoadingBookingsScreen: { endsOn: 'CheckUpcomingAndPreviousCallsAndQueries' },
  LoadingFormResponseScreen: { endsOn: 'FormResponse' },
  LoadingOneVOneScreen: { endsOn: 'AddNewPersonalInteraction' },
  CommonLoadingScreen: { params: { type: 'leaderboard' }, endsOn: 'LeaderBoard' },
  CommonLoadingScreenTwoProps: { params: { type: 'profile', id: 'member-asha' }, endsOn: 'Profile', shows: 'Asha Rao' },

  LoadingLogoutScreen: { endsOn: 'SignInInputNumber', shows: 'Enter number' },

  NetworkLog: { shows: 'Pushes' },
  NetworkLogs: { shows: 'Pushes' },
} satisfies Visits<ShellRoutes>;

export const shellTabVisits = {
  External: { state: 'everyTab', endsOn: 'External' },
  DrawerProfile: [{ shows: 'Hi, Ishaan' }, { as: 'reader', shows: 'Hi, Kabir' }],
} satisfies Visits<ShellTabs>;

export const shellHomeTabVisits = {
  Drawer: { shows: 'Invite Friends' },
} satisfies Visits<ShellHomeTabs>;
