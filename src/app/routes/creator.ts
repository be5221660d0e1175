import { lazy } from 'react';

import type { CreatorRoutes, CreatorTabs } from '@/navigation/params/creator';

import { comingSoon } from '../comingSoon';
import type { Rows } from '../RouteStack';

export const creatorRoutes = {
  MyDashboard: { screen: comingSoon('Dashboard') },
  GraphFullScreen: { screen: comingSoon('Chart') },

  ChannelDashboard: { screen: comingSoon('Subscribers') },
  ChannelDashboardScreen: { screen: comingSoon('Subscribers') },
  WebinarDashboard: { screen: comingSoon('Webinar buyers') },
  CourseDashboard: { screen: comingSoon('Course buyers') },
  LockedMessageDashboard: { screen: comingSoon('Message buyers') },
  SingleSubscriptionSearch: { screen: comingSoon('Find a subscriber') },
  SingleWebinarSearch: { screen: comingSoon('Find a buyer') },
  SingleCourseSearch: { screen: comingSoon('Find a buyer') },
  SingleLockedMessageSearch: { screen: comingSoon('Find a buyer') },
  SubscriptionStop: { screen: comingSoon('Subscription') },

  SupportSettings: { screen: lazy(() => import('@/screens/creator/supportSettings/SupportSettings')) },

  Affiliate: { screen: comingSoon('Affiliates') },
  AffiliateLedger: { screen: comingSoon('Affiliate ledger') },
  Refer: { screen: comingSoon('Refer a friend') },

  Invoice: { screen: comingSoon('Invoice details') },
  GSTDetails: { screen: comingSoon('GST details') },

  SendTipScreen: { screen: comingSoon('Send a tip') },
  SuperThanks: { screen: comingSoon('Super thanks') },
  ListsReceivedTips: { screen: comingSoon('Tips received') },

  CoinLedger: { screen: comingSoon('Wallet') },

  CollaboratorIntroduction: { screen: comingSoon('Collaborations') },
  AddCollaborator: { screen: comingSoon('Add a collaborator') },
  AddCollabNumberScreen: { screen: comingSoon("Collaborator's number") },
  VerifyCollabNumberScreen: { screen: comingSoon("Collaborator's code") },
} satisfies Rows<CreatorRoutes>;

export const creatorTabs = {
  Dashboard: { screen: comingSoon('Dashboard') },
} satisfies Rows<CreatorTabs>;
