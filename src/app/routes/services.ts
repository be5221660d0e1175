import type { ServicesRoutes } from '@/navigation/params/services';

import { comingSoon } from '../comingSoon';
import type { Rows } from '../RouteStack';

export const servicesRoutes = {
  AddNewPersonalInteraction: { screen: comingSoon('One on one') },
  AskQuestion: { screen: comingSoon('Questions') },
  ViewAllServices: { screen: comingSoon('Services') },
  SingleDetailedService: { screen: comingSoon('Service') },

  AddNewServicePersonalInteraction: { screen: comingSoon('New service') },
  AddNewServiceAskQuestionPersonalInteraction: { screen: comingSoon('Service questions') },

  AddNewServiceAvailabilityPersonalInteraction: { screen: comingSoon('Availability') },

  CheckUpcomingAndPreviousCallsAndQueries: { screen: comingSoon('Bookings') },
  FormResponse: { screen: comingSoon('Booking answers') },
  SolveQueriesScreen: { screen: comingSoon('Answer a query') },
} satisfies Rows<ServicesRoutes>;
