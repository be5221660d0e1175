/*
 * Defines the slice of backend state that holds services, bookings and the provider's own records,
 * and hands it to the backend as one area. The area's seed builds the data, its answer lists and
 * its one page work on it, and each named state changes a seeded slice in place.
 */
import type { ProviderAccessStatus, ProviderSettings } from '../../src/api/account/services';
import type { Area } from '../area';
import { brand } from '../brand';
import { availabilityAnswers, bookingAnswers, serviceAnswers } from './answers';
import { sampleBookings, type StoredBooking } from './bookings';
import { serviceCheckout } from './checkout';
import { sampleSchedules, sampleServices, sampleSettings, type StoredSchedule, type StoredService } from './records';

export type ServicesSlice = {
  services: StoredService[];
  bookings: StoredBooking[];
  provider: {
    /** By member id; "NEW" if missing. */
    access: Record<string, ProviderAccessStatus>;
    schedules: StoredSchedule[];
    settings?: ProviderSettings;
  };
};

/**
 * The bookings are built from the same service list that goes into the slice, because they copy
 * ids, prices and questions from it.
 */
function seed(): ServicesSlice {
  const services = sampleServices();
  return {
    services,
    bookings: sampleBookings(services),
    provider: { access: { [brand.created_by]: 'ACCEPTED' }, schedules: sampleSchedules(), settings: sampleSettings() },
  };
}

export const servicesArea = {
  seed,
  accountAnswers: [serviceAnswers, availabilityAnswers, bookingAnswers],
  communityAnswers: [],
  pages: { '/checkout/:creator/service/:code': serviceCheckout },
  states: {
    // The `void` drops the assigned value, so the function returns nothing and works by its effect
    // alone.
    accessNew: ({ provider }) => void (provider.access[brand.created_by] = 'NEW'),
    accessRejected: ({ provider }) => void (provider.access[brand.created_by] = 'REJECTED'),
    noSettings: ({ provider }) => void delete provider.settings,
  },
} satisfies Area<ServicesSlice>;
