import type { ProviderContactDetails, ServiceKind } from '@/api/account/services';

/** A question of the questionnaire. `dataKey` is its position; a new question has none. */
type EditedQuestion = { question?: string; dataKey?: number };

/** What the question and availability screens return to the service form. */
export type ServiceFormResult = EditedQuestion & { scheduleId?: string };

export type ServicesRoutes = {
  AddNewPersonalInteraction: undefined;
  AskQuestion: undefined;
  ViewAllServices: undefined;
  SingleDetailedService: { id?: string } | undefined;

  /** Edits the service `id`, or creates one of the kind `service`. */
  AddNewServicePersonalInteraction:
    ({ id?: string; service?: ServiceKind; contactDetails?: ProviderContactDetails } & ServiceFormResult) | undefined;
  /** `service` is the id of the service that asks, or the kind of a new one. */
  AddNewServiceAskQuestionPersonalInteraction: (EditedQuestion & { service?: string }) | undefined;

  AddNewServiceAvailabilityPersonalInteraction: { fromService?: boolean } | undefined;

  CheckUpcomingAndPreviousCallsAndQueries: { serviceId?: string } | undefined;
  FormResponse: { bookingId?: string; purchasedUserName?: string } | undefined;
  SolveQueriesScreen: { question?: string } | undefined;
};
