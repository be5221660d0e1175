import { lazy } from 'react';

import type { CommunityHomeTabs, CommunityRoutes } from '@/navigation/params/community';

import type { Rows } from '../RouteStack';

const Communities = lazy(() => import('@/screens/community/list/Communities'));

export const communityRoutes = {
  NotificationCenter: { screen: lazy(() => import('@/screens/community/notifications/NotificationCenter')) },

  Communities: { screen: Communities },
  Landing: { screen: lazy(() => import('@/screens/community/list/Landing')) },
  UserLandingPage: { screen: lazy(() => import('@/screens/community/list/UserLandingPage')) },

  CommunityForm: { screen: lazy(() => import('@/screens/community/create/CommunityForm')) },
  CommunityName: { screen: lazy(() => import('@/screens/community/create/CommunityName')) },
  CommunityAddPicture: { screen: lazy(() => import('@/screens/community/create/CommunityAddPicture')) },
  CommunityDescribeSelf: { screen: lazy(() => import('@/screens/community/create/CommunityDescribeSelf')) },
  CommunityPaid: { screen: lazy(() => import('@/screens/community/create/CommunityPaid')) },
  CommunitySubscription: { screen: lazy(() => import('@/screens/community/create/CommunitySubscription')) },
  CommWhoCanJoin: { screen: lazy(() => import('@/screens/community/create/CommWhoCanJoin')) },
  CommunityQuestions: { screen: lazy(() => import('@/screens/community/create/CommunityQuestions')) },
  CommunityNotify: { screen: lazy(() => import('@/screens/community/create/CommunityNotify')) },
  CommunityStartReady: { screen: lazy(() => import('@/screens/community/create/CommunityStartReady')) },
  CommunityFirstTimeFeed: { screen: lazy(() => import('@/screens/community/create/CommunityFirstTimeFeed')) },

  CommunityProfile: { screen: lazy(() => import('@/screens/community/profile/CommunityProfile')) },
  CommunityGuidelines: { screen: lazy(() => import('@/screens/community/guidelines/CommunityGuidelines')) },
  AddFeed: { screen: lazy(() => import('@/screens/community/spaces/AddFeed')) },

  CommunitySettings: { screen: lazy(() => import('@/screens/community/settings/CommunitySettings')) },
  ModeratorSettings: { screen: lazy(() => import('@/screens/community/settings/ModeratorSettings')) },
  AsstModeratorSettings: { screen: lazy(() => import('@/screens/community/settings/AsstModeratorSettings')) },

  CommMembers: { screen: lazy(() => import('@/screens/community/members/CommMembers')) },
  BlockedMembers: { screen: lazy(() => import('@/screens/community/members/BlockedMembers')) },
  MiscSettings: { screen: lazy(() => import('@/screens/community/deviceLimits/MiscSettings')) },

  AddNewBanner: { screen: lazy(() => import('@/screens/community/banners/AddNewBanner')) },
  SortBanner: { screen: lazy(() => import('@/screens/community/banners/SortBanner')) },
  CommNotificationSettings: { screen: lazy(() => import('@/screens/community/broadcast/CommNotificationSettings')) },

  LeaderBoard: { screen: lazy(() => import('@/screens/community/leaderboard/LeaderBoard')) },
  LBSettings: { screen: lazy(() => import('@/screens/community/leaderboard/LBSettings')) },

  TestimonialsList: { screen: lazy(() => import('@/screens/community/testimonials/TestimonialsList')) },
  TestimonialForm: { screen: lazy(() => import('@/screens/community/testimonials/form/TestimonialForm')) },
  TestimonialSubmissions: {
    screen: lazy(() => import('@/screens/community/testimonials/moderation/TestimonialSubmissions')),
  },
} satisfies Rows<CommunityRoutes>;

export const communityHomeTabs = {
  Communities: { screen: Communities },
} satisfies Rows<CommunityHomeTabs>;
