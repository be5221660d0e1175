import { lazy } from 'react';

import type { CreatorRoutes, CreatorTabs } from '@/navigation/params/creator';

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

  Affiliate: { screen: lazy(() => import('@/screens/creator/affiliates/Affiliate')) },
  AffiliateLedger: { screen: lazy(() => import('@/screens/creator/affiliates/AffiliateLedger')) },
  Refer: { screen: lazy(() => import('@/screens/creator/tips/Refer')) },

  Invoice: { screen: lazy(() => import('@/screens/creator/invoices/Invoice')) },
  GSTDetails: { screen: lazy(() => import('@/screens/creator/invoices/GSTDetails')) },

  SendTipScreen: { screen: lazy(() => import('@/screens/creator/tips/SendTipScreen')) },
  SuperThanks: { screen: lazy(() => import('@/screens/creator/tips/SuperThanks')) },
  ListsReceivedTips: { screen: lazy(() => import('@/screens/creator/tips/ListsReceivedTips')) },

  CoinLedger: { screen: lazy(() => import('@/screens/creator/coins/CoinLedger')) },

  CollaboratorIntroduction: { screen: lazy(() => import('@/screens/creator/collaborators/CollaboratorIntroduction')) },
  AddCollaborator: { screen: lazy(() => import('@/screens/creator/collaborators/AddCollaborator')) },
  AddCollabNumberScreen: { screen: lazy(() => import('@/screens/creator/collaborators/AddCollabNumberScreen')) },
  VerifyCollabNumberScreen: { screen: lazy(() => import('@/screens/creator/collaborators/VerifyCollabNumberScreen')) },
} satisfies Rows<CreatorRoutes>;

export const creatorTabs = {
  Dashboard: { screen: CreatorDashboard },
} satisfies Rows<CreatorTabs>;
