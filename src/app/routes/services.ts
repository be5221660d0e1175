import { lazy } from 'react';

import type { ServicesRoutes } from '@/navigation/params/services';

import type { Rows } from '../RouteStack';

export const servicesRoutes = {
  AddNewPersonalInteraction: { screen: lazy(() => import('@/screens/services/landing/AddNewPersonalInteraction')) },
  AskQuestion: { screen: lazy(() => import('@/screens/services/landing/AskQuestion')) },
  ViewAllServices: { screen: lazy(() => import('@/screens/services/list/ViewAllServices')) },
  SingleDetailedService: { screen: lazy(() => import('@/screens/services/list/SingleDetailedService')) },

  AddNewServicePersonalInteraction: {
    screen: lazy(() => import('@/screens/services/editor/AddNewServicePersonalInteraction')),
  },
  AddNewServiceAskQuestionPersonalInteraction: {
    screen: lazy(() => import('@/screens/services/editor/AddNewServiceAskQuestionPersonalInteraction')),
  },

  AddNewServiceAvailabilityPersonalInteraction: {
    screen: lazy(() => import('@/screens/services/schedules/AddNewServiceAvailabilityPersonalInteraction')),
  },

  CheckUpcomingAndPreviousCallsAndQueries: {
    screen: lazy(() => import('@/screens/services/bookings/CheckUpcomingAndPreviousCallsAndQueries')),
  },
  FormResponse: { screen: lazy(() => import('@/screens/services/bookings/FormResponse')) },
  SolveQueriesScreen: { screen: lazy(() => import('@/screens/services/bookings/SolveQueriesScreen')) },
} satisfies Rows<ServicesRoutes>;
