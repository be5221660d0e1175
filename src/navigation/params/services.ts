export type ServicesRoutes = {
  AddNewPersonalInteraction: undefined;
  AskQuestion: undefined;
  ViewAllServices: undefined;
  SingleDetailedService: { id?: string } | undefined;

  AddNewServicePersonalInteraction: undefined;
  AddNewServiceAskQuestionPersonalInteraction: undefined;

  AddNewServiceAvailabilityPersonalInteraction: undefined;

  CheckUpcomingAndPreviousCallsAndQueries: undefined;
  FormResponse: { bookingId?: string; purchasedUserName?: string } | undefined;
  SolveQueriesScreen: undefined;
};
