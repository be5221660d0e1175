import { lazy } from 'react';

import type { ShellRoutes } from '@/navigation/params/shell';

import { AllConversationScreen } from '../home/AllConversationScreen';
import { BottomTabs } from '../home/BottomTabs';
import { LoadingScreen } from '../loading/LoadingScreen';
import type { Rows } from '../RouteStack';
import { LoadingLogoutScreen } from '../shell/LoadingLogoutScreen';
import { SingleActivity } from '../shell/SingleActivity';
import { developerRoutes } from './developer';

export const shellRoutes = {
  Home: { screen: AllConversationScreen },
  BottomTabs: { screen: BottomTabs },
  SingleActivity: { screen: SingleActivity },

  CustomWebView: { screen: lazy(() => import('../web/CustomWebView')) },
  WebViewCustom: { screen: lazy(() => import('../web/CustomWebView')) },
  HubbleWebView: { screen: lazy(() => import('../web/HubbleWebview')) },
  PDFPreview: { screen: lazy(() => import('../web/PDFPreview')) },
  FollowUs: { screen: lazy(() => import('../web/FollowUs')) },

  LoadingChannelScreen: { screen: LoadingScreen },
  LoadingChannelPaidScreen: { screen: LoadingScreen },
  LoadingGroupScreen: { screen: LoadingScreen },
  LoadingGroupPaidScreen: { screen: LoadingScreen },
  LoadingProfileScreen: { screen: LoadingScreen },
  LoadingLockedMessageScreen: { screen: LoadingScreen },
  LoadingAutomationGroupScreen: { screen: LoadingScreen },
  LoadingAutomationChatScreen: { screen: LoadingScreen },
  LoadingCourseScreen: { screen: LoadingScreen },
  LoadingWebinarScreen: { screen: LoadingScreen },
  LoadingNotificationSettingsScreen: { screen: LoadingScreen },
  LoadingSupportScreen: { screen: LoadingScreen },
  LoadingReferScreen: { screen: LoadingScreen },
  LoadingOfferScreen: { screen: LoadingScreen },
  LoadingExploreViewScreen: { screen: LoadingScreen },
  LoadingBookingsScreen: { screen: LoadingScreen },
  LoadingFormResponseScreen: { screen: LoadingScreen },
  LoadingOneVOneScreen: { screen: LoadingScreen },
  CommonLoadingScreen: { screen: LoadingScreen },
  CommonLoadingScreenTwoProps: { screen: LoadingScreen },

  LoadingLogoutScreen: { screen: LoadingLogoutScreen },

  ...developerRoutes('NetworkLog', 'NetworkLogs'),
} satisfies Rows<ShellRoutes>;
