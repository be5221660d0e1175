import { type Data, type Empty, type Page, post, read } from '../row';
import type { OfferEntry } from './coupons';

export type ServiceKind = 'video_call' | 'audio_call' | 'text_query' | 'whatsapp_chat';

/** Times are four digits on the 24-hour clock: "0900". */
export type TimeSlot = { _id?: string; from: string; to: string };

export type ScheduleDay = {
  day: 'Monday' | 'Tuesday' | 'Wednesday' | 'Thursday' | 'Friday' | 'Saturday' | 'Sunday';
  /** 1 counts as true. */
  checked: boolean | 1;
  timings: TimeSlot[];
  index?: number;
};

/** One week, Monday first. */
export type ProviderSchedule = { _id?: string; name: string; days: ScheduleDay[] };

/** The units are "minutes", "hours", "days", "weeks" and "months". */
export type Period<Value = string> = { period_type: string; value: Value };

export type ProviderSettings = {
  /** How far ahead members may book. */
  booking_period?: Partial<Period<string | number>>;
  /** The minimum notice for booking a call. */
  notice_period?: Partial<Period<string | number>>;
  timezone?: string;
  unavailable_period?: string[];
};

export type ProviderSettingsRequest = {
  bookingPeriod: Period;
  noticePeriod: Period;
  timezone: string;
  unavailablePeriod: string[];
};

export type ProviderContactDetails = { email?: string; phone?: string; country_code?: string };

export type ServiceRecord = {
  _id: string;
  type: ServiceKind;
  name: string;
  description: string;
  /** Minutes. */
  duration?: number;
  price: number;
  schedule_id?: string;
  schedule?: { name: string };
  questions?: string[];
  /** Days until a text query is answered. */
  responseTime?: string | number;
  contactDetails?: ProviderContactDetails;
  /** 1 counts as true. */
  is_active?: boolean | 0 | 1;
  slots_booked?: number;
  earnings?: number;
  offersOfThisService?: OfferEntry[];
};

export type ServiceSaveRequest = (
  | { type: 'video_call'; contactDetails: { email: string } }
  | { type: 'audio_call'; contactDetails: { phone: { number: string; countryCode?: string }; email: string } }
  | { type: 'text_query' | 'whatsapp_chat'; contactDetails?: ProviderContactDetails }
) & {
  data: {
    name: string;
    description: string;
    duration: number | null;
    price: number;
    scheduleId?: string;
    questions: string[];
    /** Days until a text query is answered. */
    responseTime: string;
  };
};

export type AccessQuestion = {
  questions: string;
  options: string[];
  /** Asked only while the question at this position has this answer. */
  mappedIndex?: { question: number; answer: string };
};

export type AnsweredQuestion = AccessQuestion & { answer: string };

export type ProviderAccessStatus = 'NEW' | 'PENDING' | 'ACCEPTED' | 'REJECTED';

export type ProviderLandingData = {
  statusAndContact: {
    accessStatus?: ProviderAccessStatus;
    contactDetails?: ProviderContactDetails;
  };
  // The typo is the backend's.
  providerAceesQns?: AccessQuestion[];
  landingUrl?: string;
  services?: ServiceRecord[];
};

export type BookingRecord = {
  bookingId: string;
  purchasedUserName: string;
  serviceName: string;
  /** Either of the two kinds may be missing. */
  serviceType?: ServiceKind;
  type?: ServiceKind;
  callTime: string;
  price: number;
};

type BookingsQuery = Page & { serviceId?: string };

export type FormAnswer = { question: string; answer: string; docs?: { fileName: string; url: string }[] };

/** `bookingIds` is a single booking, despite its name. */
type BookingDetails = {
  bookingIds: { service_context: { name: string }; purchasedUserName: string; question_answer: FormAnswer[] };
};

export const serviceRows = {
  addNewPersonalInteractionService: post<ProviderSchedule, Data<{ _id: string }>>('/api/1v1/provider/saveschedule', {
    changes: ['services'],
  }),
  editNewPersonalInteractionService: post<ProviderSchedule & { scheduleId: string }>('/api/1v1/provider/editschedule', {
    changes: ['services'],
  }),
  getScheduleAndSettings: read<Empty, Data<{ schedule?: ProviderSchedule[]; settings?: ProviderSettings }>>(
    '/api/1v1/provider/getdetails',
  ),
  saveNewPersonalInteractionSettings: post<ProviderSettingsRequest>('/api/1v1/provider/savesettings', {
    changes: [],
  }),
  getAllSchedule: read<Empty, Data<(ProviderSchedule & { _id: string })[]>>('/api/1v1/provider/getschedules'),
  getAllServices: read<Page, Data<ServiceRecord[]>>('/api/1v1/provider/getservices'),
  getSingleService: read<{ serviceId: string }, Data<ServiceRecord>>('/api/1v1/provider/getservicebyid'),
  saveNewService: post<ServiceSaveRequest>('/api/1v1/provider/saveservice', { changes: ['products', 'services'] }),
  editNewService: post<ServiceSaveRequest & { serviceId: string }>('/api/1v1/provider/editservice', {
    changes: ['products', 'services'],
  }),
  personalInteractionLandingData: read<Empty, Data<ProviderLandingData>>('/api/1v1/provider/getlandingdata'),
  getAllUpComingBookings: read<BookingsQuery, { upcomingBookings: BookingRecord[] }>(
    '/api/1v1/provider/allupcomingbooks',
  ),
  getAllPreviousBookings: read<BookingsQuery, { previousBookings: BookingRecord[] }>(
    '/api/1v1/provider/allpreviousbooks',
  ),
  toggle1v1ServiceActiveStatus: post<{ serviceId: string; activeFlag: boolean }>('/api/1v1/provider/toggleservice', {
    changes: ['products', 'services'],
  }),
  accessRequest1v1: post<{ qn_ans: AnsweredQuestion[] }>('/api/access/provider/accessrequest', {
    changes: [],
  }),
  cancelBooking: post<{ bookingId: string; message?: string }>('/api/1v1/provider/cancel', {
    changes: ['services'],
  }),
  getBookingDetails: read<{ bookingId: string }, BookingDetails>('/api/1v1/provider/getbookingdetails'),
};
