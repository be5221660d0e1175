import { lazy } from 'react';

import type { OfferingsRoutes } from '@/navigation/params/offerings';

import type { Rows } from '../RouteStack';

const success = () => import('@/screens/offerings/editor/CreationSuccess');
const subscription = () => import('@/screens/offerings/subscription/Subscription');

export const offeringsRoutes = {
  AddChannel: { screen: lazy(() => import('@/screens/offerings/editor/AddChannel')) },
  AddGroup: { screen: lazy(() => import('@/screens/offerings/editor/AddGroup')) },
  AddWhatsAppGroup: { screen: lazy(() => import('@/screens/offerings/editor/AddWhatsAppGroup')) },
  EditPaidChannel: { screen: lazy(() => import('@/screens/offerings/editor/EditPaidChannel')) },
  EditPaidGroup: { screen: lazy(() => import('@/screens/offerings/editor/EditPaidGroup')) },
  EditWhatsAppGroup: { screen: lazy(() => import('@/screens/offerings/editor/EditWhatsAppGroup')) },
  EditChannelNameDescription: { screen: lazy(() => import('@/screens/offerings/editor/EditChannelNameDescription')) },
  EditGroupNameDescription: { screen: lazy(() => import('@/screens/offerings/editor/EditGroupNameDescription')) },

  GroupCreationSuccess: { screen: lazy(async () => ({ default: (await success()).GroupCreationSuccess })) },
  WebinarCreationSuccess: { screen: lazy(async () => ({ default: (await success()).WebinarCreationSuccess })) },

  AutomationGroupSingleDetailedPage: {
    screen: lazy(() => import('@/screens/offerings/groupPage/AutomationGroupSingleDetailedPage')),
  },
  WebinarSingleDetailedPage: {
    screen: lazy(() => import('@/screens/offerings/webinarPage/WebinarSingleDetailedPage')),
  },
  GroupsFilters: { screen: lazy(() => import('@/screens/offerings/groupFilter/GroupsFilters')) },

  ManageChannelSubscription: {
    screen: lazy(async () => ({ default: (await subscription()).ManageChannelSubscription })),
  },
  ManageGroupSubscription: { screen: lazy(async () => ({ default: (await subscription()).ManageGroupSubscription })) },

  SingleLockedMessage: { screen: lazy(() => import('@/screens/offerings/lockedMessages/page/SingleLockedMessage')) },
  SendLockedMessage: { screen: lazy(() => import('@/screens/offerings/lockedMessages/form/SendLockedMessage')) },
  EditLockedMessage: { screen: lazy(() => import('@/screens/offerings/lockedMessages/form/EditLockedMessage')) },
  LockedMessageComment: { screen: lazy(() => import('@/screens/offerings/lockedMessages/LockedMessageComment')) },

  FreeProduct: { screen: lazy(() => import('@/screens/offerings/freeProducts/FreeProduct')) },
  SingleFreeProduct: { screen: lazy(() => import('@/screens/offerings/freeProducts/SingleFreeProduct')) },

  OfferDashboard: { screen: lazy(() => import('@/screens/offerings/coupons/OfferDashboard')) },
  AddOffer: { screen: lazy(() => import('@/screens/offerings/coupons/AddOffer')) },
  AddOfferSubscription: { screen: lazy(() => import('@/screens/offerings/coupons/AddOfferSubscription')) },

  AddToPackage: { screen: lazy(() => import('@/screens/offerings/packages/AddToPackage')), noTransition: true },
  PackageDetails: { screen: lazy(() => import('@/screens/offerings/packages/PackageDetails')) },

  SendEmail: { screen: lazy(() => import('@/screens/offerings/email/SendEmail')) },
} satisfies Rows<OfferingsRoutes>;
