import { lazy } from 'react';

import type { CatalogHomeTabs, CatalogRoutes, CatalogTabs } from '@/navigation/params/catalog';

import { comingSoon } from '../comingSoon';
import type { Rows } from '../RouteStack';

export const catalogRoutes = {
  ChatsOfferings: { screen: comingSoon('Groups and channels') },
  WhatsappAndTelegramOfferings: { screen: comingSoon('WhatsApp and Telegram') },
  CourseOfferings: { screen: comingSoon('Courses') },
  WebinarOfferings: { screen: comingSoon('Webinars') },
  OneVOneOfferings: { screen: comingSoon('One on one') },
  LockedMessagesOfferings: { screen: comingSoon('Locked messages') },
  PackagesOfferings: { screen: comingSoon('Packages') },
  ExternalOfferingsFull: { screen: comingSoon('More offerings') },

  ChatsPurchases: { screen: comingSoon('My groups and channels') },
  WhatsappAndTelegramPurchases: { screen: comingSoon('My WhatsApp and Telegram groups') },
  CoursePurchases: { screen: comingSoon('My courses') },
  WebinarPurchases: { screen: comingSoon('My webinars') },
  EventsPurchases: { screen: comingSoon('My events') },
  OneVOnePurchases: { screen: comingSoon('My one on ones') },
  LockedMessagesPurchases: { screen: comingSoon('My locked messages') },
  PackagesPurchases: { screen: comingSoon('My packages') },

  CoursesList: { screen: comingSoon('Courses') },
  EventsScreen: { screen: comingSoon('Events and webinars') },
  RedeemedFreeProducts: { screen: lazy(() => import('@/screens/offerings/freeProducts/RedeemedFreeProducts')) },

  MasterSubscription: { screen: comingSoon('Subscription') },
} satisfies Rows<CatalogRoutes>;

export const catalogTabs = {
  Products: { screen: comingSoon('Products') },

  Offerings: { screen: comingSoon('Offerings') },
  Purchases: { screen: comingSoon('Purchases') },
  Premium: { screen: comingSoon('Premium') },

  Courses: { screen: comingSoon('Courses') },
} satisfies Rows<CatalogTabs>;

export const catalogHomeTabs = {
  ZovePay: { screen: comingSoon('Products') },
  Locked: { screen: comingSoon('Purchases') },
} satisfies Rows<CatalogHomeTabs>;
