import type { ServicesRoutes } from '../../src/navigation/params/services';
import type { Visits } from './visit';

export const servicesVisits = {
  AddNewPersonalInteraction: [
    { shows: 'Plan your retirement' },
    { state: 'accessNew', shows: 'Request Access' },
    { state: 'accessRejected', shows: 'REJECTED' },
  ],
  AskQuestion: { state: 'accessNew', shows: 'How large is your audience?' },
  ViewAllServices: { shows: 'Old or new tax regime?' },
  SingleDetailedService: { params: { id: '1v1-review' }, shows: '₹1,68,000' },

  AddNewServicePersonalInteraction: [
    { params: { service: 'audio_call' }, shows: 'Around market hours' },
    { params: { id: '1v1-ask' }, shows: 'What is your question?' },
  ],
  AddNewServiceAskQuestionPersonalInteraction: { shows: 'Enter question' },

  AddNewServiceAvailabilityPersonalInteraction: [
    { shows: 'Apply to all days' },
    { via: { route: 'AddNewServiceAvailabilityPersonalInteraction', press: ['Settings'] }, shows: 'Kolkata, India' },
  ],

  CheckUpcomingAndPreviousCallsAndQueries: { shows: 'Google Meet' },
  FormResponse: { params: { bookingId: 'booking-1' }, shows: 'Holdings statement.pdf' },
  SolveQueriesScreen: { shows: 'It is new zove Product' },
} satisfies Visits<ServicesRoutes>;
