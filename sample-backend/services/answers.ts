import type { BookingRecord, ServiceSaveRequest } from '../../src/api/account/services';
import type { Page } from '../../src/api/row';
import { type AccountAnswers, type Call, Refusal } from '../answer';
import { brand } from '../brand';
import { listedOffers } from '../offerings/offers';
import { pageOf } from '../paging';
import type { State } from '../state';
import type { StoredBooking } from './bookings';
import { accessQuestions, CONTACT } from './records';

/** Returns the state if the caller is the creator, who owns all services. */
function asProvider({ state, member }: Call) {
  if (member().id !== brand.created_by) throw new Refusal(403, { message: 'These services belong to somebody else.' });
  return state;
}

function found<T>(record: T | undefined, what: string) {
  if (!record) throw new Refusal(404, { message: `This ${what} doesn't exist.` });
  return record;
}

const serviceOf = ({ services }: State, id: string) =>
  found(
    services.find(({ _id }) => _id === id),
    'service',
  );

const bookingOf = ({ bookings }: State, id: string) =>
  found(
    bookings.find(({ bookingId }) => bookingId === id),
    'booking',
  );

function storedFields(request: ServiceSaveRequest) {
  const { scheduleId, duration, ...fields } = request.data;
  const contactDetails =
    request.type === 'audio_call'
      ? {
          email: request.contactDetails.email,
          phone: request.contactDetails.phone.number,
          country_code: request.contactDetails.phone.countryCode,
        }
      : request.contactDetails;
  return { ...fields, type: request.type, duration: duration ?? undefined, schedule_id: scheduleId, contactDetails };
}

function bookingRecord(state: State, { bookingId, serviceId, memberId, price, callTime }: StoredBooking) {
  const { name, type } = serviceOf(state, serviceId);
  const buyer = state.members.find(({ id }) => id === memberId);
  const purchasedUserName = [buyer?.firstName, buyer?.lastName].join(' ').trim();
  const record: BookingRecord = { bookingId, serviceName: name, purchasedUserName, price, callTime };
  return { ...record, type, serviceType: type };
}

function listBookings(query: Page & { serviceId?: string }, call: Call, isUpcoming: boolean) {
  const state = asProvider(call);
  const bookings = state.bookings
    .filter(({ callTime }) => callTime && Date.parse(callTime) > Date.now() === isUpcoming)
    .filter(({ serviceId }) => !query.serviceId || serviceId === query.serviceId);
  return pageOf(bookings, query).map((booking) => bookingRecord(state, booking));
}

export const serviceAnswers: AccountAnswers = {
  personalInteractionLandingData(_body, { state, member }) {
    const accessStatus = state.provider.access[member().id] ?? 'NEW';
    if (accessStatus !== 'ACCEPTED') {
      return { data: { statusAndContact: { accessStatus }, providerAceesQns: accessQuestions } };
    }
    return {
      data: {
        statusAndContact: { accessStatus, contactDetails: CONTACT },
        landingUrl: 'community.example/ishaan',
        services: state.services.filter(({ is_active }) => is_active),
      },
    };
  },

  accessRequest1v1(_body, { state, member }) {
    state.provider.access[member().id] = 'PENDING';
    return {};
  },

  getAllServices: (page, call) => ({ data: pageOf(asProvider(call).services, page) }),

  getSingleService({ serviceId }, call) {
    const service = serviceOf(asProvider(call), serviceId);
    const schedule = call.state.provider.schedules.find(({ _id }) => _id === service.schedule_id);
    return {
      data: {
        ...service,
        offersOfThisService: listedOffers(call.state, serviceId, true),
        schedule: schedule && { name: schedule.name },
      },
    };
  },

  saveNewService(request, call) {
    const { services } = asProvider(call);
    const code = `service-${services.length + 1}`;
    const createdAt = new Date().toISOString();
    services.unshift({
      ...storedFields(request),
      _id: `1v1-${code}`,
      code,
      createdAt,
      is_active: true,
    });
    return { message: 'Service saved' };
  },

  editNewService(request, call) {
    Object.assign(serviceOf(asProvider(call), request.serviceId), storedFields(request));
    return { message: 'Service updated' };
  },

  toggle1v1ServiceActiveStatus({ serviceId, activeFlag }, call) {
    serviceOf(asProvider(call), serviceId).is_active = activeFlag;
    return {};
  },
};

export const availabilityAnswers: AccountAnswers = {
  getAllSchedule: (_body, call) => ({ data: asProvider(call).provider.schedules }),

  getScheduleAndSettings(_body, call) {
    const { schedules, settings } = asProvider(call).provider;
    return { data: { schedule: schedules, settings } };
  },

  addNewPersonalInteractionService({ name, days }, call) {
    const { schedules } = asProvider(call).provider;
    const _id = `s${schedules.length + 1}`;
    schedules.push({ _id, name, days });
    return { data: { _id } };
  },

  editNewPersonalInteractionService({ scheduleId, name, days }, call) {
    const schedule = asProvider(call).provider.schedules.find(({ _id }) => _id === scheduleId);
    Object.assign(found(schedule, 'schedule'), { name, days });
    return { message: 'Schedule updated' };
  },

  saveNewPersonalInteractionSettings({ bookingPeriod, noticePeriod, timezone, unavailablePeriod }, call) {
    asProvider(call).provider.settings = {
      booking_period: bookingPeriod,
      notice_period: noticePeriod,
      timezone,
      unavailable_period: unavailablePeriod,
    };
    return { message: 'Settings saved' };
  },
};

export const bookingAnswers: AccountAnswers = {
  getAllUpComingBookings: (query, call) => ({ upcomingBookings: listBookings(query, call, true) }),

  getAllPreviousBookings: (query, call) => ({ previousBookings: listBookings(query, call, false) }),

  cancelBooking({ bookingId }, call) {
    bookingOf(asProvider(call), bookingId).callTime = '';
    return {};
  },

  getBookingDetails({ bookingId }, call) {
    const booking = bookingOf(asProvider(call), bookingId);
    const { serviceName, purchasedUserName } = bookingRecord(call.state, booking);
    return {
      bookingIds: { service_context: { name: serviceName }, purchasedUserName, question_answer: booking.answers },
    };
  },
};
