import { lazy } from 'react';

import type { CreatorRoutes, CreatorTabs } from '@/navigation/params/creator';

import { comingSoon } from '../comingSoon';
import type { Rows } from '../RouteStack';

const CreatorDashboard = lazy(() => import('@/screens/creator/dashboard/CreatorDashboard'));
const BuyerDashboard = lazy(() => import('@/screens/creator/buyers/BuyerDashboard'));
const BuyerSearch = lazy(() => import('@/screens/creator/buyers/BuyerSearch'));

export const creatorRoutes = {
  MyDashboard: { screen: CreatorDashboard },
  GraphFullScreen: { screen: lazy(() => import('@/screens/creator/dashboard/GraphFullScreen')) },

  ChannelDashboard: { screen: BuyerDashboard },
  ChannelDashboardScreen: { screen: BuyerDashboard },
  WebinarDashboard: { screen: BuyerDashboard },
  CourseDashboard: { screen: BuyerDashboard },
  LockedMessageDashboard: { screen: BuyerDashboard },
  SingleSubscriptionSearch: { screen: BuyerSearch },
  SingleWebinarSearch: { screen: BuyerSearch },
  SingleCourseSearch: { screen: BuyerSearch },
  SingleLockedMessageSearch: { screen: BuyerSearch },
  SubscriptionStop: { screen: lazy(() => import('@/screens/creator/buyers/SubscriptionStop')) },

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
  Dashboard: { screen: CreatorDashboard },
} satisfies Rows<CreatorTabs>;
