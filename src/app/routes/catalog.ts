import { lazy } from 'react';

import type { CatalogHomeTabs, CatalogRoutes, CatalogTabs } from '@/navigation/params/catalog';

import type { Rows } from '../RouteStack';

const list = { screen: lazy(() => import('@/screens/catalog/lists/CatalogList')) };
const store = { screen: lazy(() => import('@/screens/catalog/storeTab/StoreTabs')) };
const summary = { screen: lazy(() => import('@/screens/catalog/summary/SummaryTab')) };

export const catalogRoutes = {
  ChatsOfferings: list,
  WhatsappAndTelegramOfferings: list,
  CourseOfferings: list,
  WebinarOfferings: list,
  OneVOneOfferings: list,
  LockedMessagesOfferings: list,
  PackagesOfferings: list,
  ExternalOfferingsFull: list,

  ChatsPurchases: list,
  WhatsappAndTelegramPurchases: list,
  CoursePurchases: list,
  WebinarPurchases: list,
  EventsPurchases: list,
  OneVOnePurchases: list,
  LockedMessagesPurchases: list,
  PackagesPurchases: list,

  CoursesList: list,
  EventsScreen: list,
  RedeemedFreeProducts: list,

  MasterSubscription: { screen: lazy(() => import('@/screens/catalog/subscription/MasterSubscription')) },
} satisfies Rows<CatalogRoutes>;

export const catalogTabs = {
  Products: { screen: lazy(() => import('@/screens/catalog/myProducts/MyProducts')) },

  Offerings: store,
  Purchases: store,
  Premium: store,

  Courses: { screen: lazy(() => import('@/screens/catalog/academy/CoursesTab')) },
} satisfies Rows<CatalogTabs>;

export const catalogHomeTabs = {
  ZovePay: summary,
  Locked: summary,
} satisfies Rows<CatalogHomeTabs>;
