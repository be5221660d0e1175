import { lazy } from 'react';

import type { CommunityHomeTabs, CommunityRoutes } from '@/navigation/params/community';

import { comingSoon } from '../comingSoon';
import type { Rows } from '../RouteStack';

const Communities = lazy(() => import('@/screens/community/list/Communities'));

export const communityRoutes = {
  NotificationCenter: { screen: lazy(() => import('@/screens/community/notifications/NotificationCenter')) },

  Communities: { screen: Communities },
  Landing: { screen: lazy(() => import('@/screens/community/list/Landing')) },
  UserLandingPage: { screen: lazy(() => import('@/screens/community/list/UserLandingPage')) },

  CommunityForm: { screen: comingSoon('New community') },
  CommunityName: { screen: comingSoon('Community name') },
  CommunityAddPicture: { screen: comingSoon('Community picture') },
  CommunityDescribeSelf: { screen: comingSoon('Community categories') },
  CommunityPaid: { screen: comingSoon('Community price') },
  CommunitySubscription: { screen: comingSoon('Subscription plan') },
  CommWhoCanJoin: { screen: comingSoon('Who can join') },
  CommunityQuestions: { screen: comingSoon('Questions for members') },
  CommunityNotify: { screen: comingSoon('Notifications') },
  CommunityStartReady: { screen: comingSoon('Community ready') },
  CommunityFirstTimeFeed: { screen: comingSoon('First feed') },

  CommunityProfile: { screen: comingSoon('Community profile') },
  CommunityGuidelines: { screen: comingSoon('Guidelines') },
  AddFeed: { screen: comingSoon('Feed space') },

  CommunitySettings: { screen: comingSoon('Community settings') },
  ModeratorSettings: { screen: comingSoon('Moderator settings') },
  AsstModeratorSettings: { screen: comingSoon('Assistant moderator settings') },

  CommMembers: { screen: comingSoon('Members') },
  BlockedMembers: { screen: comingSoon('Blocked members') },
  MiscSettings: { screen: comingSoon('Device limit') },

  AddNewBanner: { screen: comingSoon('Feed banner') },
  SortBanner: { screen: comingSoon('Banner order') },
  CommNotificationSettings: { screen: comingSoon('Broadcast message') },

  LeaderBoard: { screen: comingSoon('Leaderboard') },
  LBSettings: { screen: comingSoon('Leaderboard settings') },

  TestimonialsList: { screen: comingSoon('Testimonials') },
  TestimonialForm: { screen: comingSoon('Testimonial') },
  TestimonialSubmissions: { screen: comingSoon('Testimonials') },
} satisfies Rows<CommunityRoutes>;

export const communityHomeTabs = {
  Communities: { screen: Communities },
} satisfies Rows<CommunityHomeTabs>;
