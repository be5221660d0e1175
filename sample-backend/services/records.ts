/*
 * Builds the sample records for a creator's services, weekly schedules and provider settings, with
 * the questions asked of someone who wants access. Small builders fill in the common fields, so
 * each sample states just what differs. The samples are functions that return new objects on each
 * call, so one state can be changed without touching another. Services point to schedules by
 * `schedule_id`, which has to match the ids given here.
 */
import type {
  AccessQuestion,
  ProviderSchedule,
  ProviderSettings,
  ScheduleDay,
  ServiceKind,
  ServiceRecord,
} from '../../src/api/account/services';
import { DAY } from '../../src/lib/units';

/** All services are the creator's. `code` ends the service's link. */
export type StoredService = ServiceRecord & { code: string; createdAt: string };

export type StoredSchedule = ProviderSchedule & { _id: string };

/**
 * `service` copies this object, so editing one service's contact details leaves the others alone.
 */
export const CONTACT = { email: 'ishaan@example.com', phone: '5550000001', country_code: '+91' };

/**
 * A negative number gives a date in the past, which is how `service` turns an age into
 * `createdAt`.
 */
export const daysFromNow = (days: number) => new Date(Date.now() + days * DAY);

/**
 * Name, description and price have no default, so a sample must give them. Any other field is
 * optional and replaces the default.
 */
type Details = Pick<ServiceRecord, 'name' | 'description' | 'price'> & Partial<ServiceRecord>;

/**
 * The details are spread last, so they win over the defaults above them. Earnings are worked out
 * from the full price: 112 booked slots at 1500 give 168000, and a service without `slots_booked`
 * starts at 0.
 */
const service = (code: string, type: ServiceKind, ageInDays: number, details: Details): StoredService => ({
  _id: `1v1-${code}`,
  code,
  type,
  createdAt: daysFromNow(-ageInDays).toISOString(),
  schedule_id: 's1',
  questions: [],
  responseTime: '1',
  contactDetails: { ...CONTACT },
  is_active: true,
  slots_booked: 0,
  earnings: (details.slots_booked ?? 0) * details.price,
  ...details,
});

/**
 * The second argument sets the kind of service and the third its age in days. Only the text query
 * goes without a duration, which makes the checkout use its `responseTime` instead of a schedule.
 */
export const sampleServices = () => [
  service('review', 'video_call', 20, {
    name: 'A second look at your portfolio',
    description: 'We go through what you hold, what it costs you and what I would change first.',
    price: 1500,
    duration: 30,
    questions: ['What are you investing for, and by when?', 'What do you hold today? A statement is fine.'],
    slots_booked: 112,
  }),
  service('tax', 'audio_call', 45, {
    name: 'Old or new tax regime?',
    description: 'Keep your salary slip at hand and we work out both in a quarter of an hour.',
    price: 500,
    duration: 15,
    questions: ['Which deductions did you claim last year?'],
    slots_booked: 64,
  }),
  service('ask', 'text_query', 60, {
    name: 'Ask me one money question',
    description: 'A written answer with the reasoning and the numbers behind it.',
    price: 199,
    responseTime: '3',
    questions: ['What is your question?'],
    slots_booked: 238,
  }),
  service('retire', 'video_call', 90, {
    name: 'Plan your retirement',
    description: 'One hour to find your number and the monthly saving that gets you there.',
    price: 3500,
    duration: 60,
    schedule_id: 's2',
    questions: ['At what age would you like to stop working?'],
    slots_booked: 27,
  }),
  service('first-sip', 'whatsapp_chat', 120, {
    name: 'Start your first SIP',
    description: 'I stay on the chat while you open the account and place the first order.',
    price: 349,
    duration: 30,
    questions: ['How much can you set aside each month?'],
    slots_booked: 41,
  }),
  service('home-loan', 'audio_call', 150, {
    name: 'Compare home loan offers',
    description: 'Rates, fees and the small print of up to three offers, side by side.',
    price: 999,
    duration: 45,
    schedule_id: 's2',
  }),
  service('budget-day', 'video_call', 300, {
    name: 'Budget day debrief',
    description: "What this year's budget changes for your salary and savings.",
    price: 750,
    duration: 15,
    is_active: false,
    slots_booked: 18,
  }),
];

/**
 * The position becomes each day's `index`, with Monday as 0. The names must equal the English
 * weekday names that the checkout compares them with.
 */
const DAYS = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'] as const;

/**
 * Turns hours such as '0800-0900' into a `from` of '0800' and a `to` of '0900', so each slot needs
 * exactly four digits on both sides of one separator. A day without hours still gets a 0900-2000
 * slot but is unchecked, so readers must look at `checked` first. Ids join schedule, day and slot:
 * the second Monday slot of 's1' is 's1-0-1'.
 */
function schedule(_id: string, name: string, hours: Partial<Record<ScheduleDay['day'], string[]>>): StoredSchedule {
  const days = DAYS.map((day, index) => ({
    day,
    index,
    checked: !!hours[day],
    timings: (hours[day] ?? ['0900-2000']).map((slot, position) => ({
      _id: `${_id}-${index}-${position}`,
      from: slot.slice(0, 4),
      to: slot.slice(5),
    })),
  }));
  return { _id, name, days };
}

/**
 * The ids 's1' and 's2' are the ones that services refer to; 's1' is the default.
 */
export const sampleSchedules = () => [
  schedule('s1', 'Around market hours', {
    Monday: ['0800-0900', '1600-1900'],
    Tuesday: ['1600-1900'],
    Wednesday: ['1600-2000'],
    Thursday: ['1600-1900'],
    Friday: ['1600-1800'],
  }),
  schedule('s2', 'Weekends', { Saturday: ['1000-1300', '1500-1800'], Sunday: ['1000-1300'] }),
];

/**
 * The unavailable days are cut from ISO strings to ten characters, such as '2030-01-31', so they
 * are dates in UTC. They are counted from now and stay in the future for every new state.
 */
export const sampleSettings = (): ProviderSettings => ({
  booking_period: { period_type: 'days', value: 20 },
  notice_period: { period_type: 'hours', value: 6 },
  timezone: 'Asia/Calcutta',
  unavailable_period: [44, 45].map((days) => daysFromNow(days).toISOString().slice(0, 10)),
});

/**
 * `mappedIndex` ties the second question to the answer 'Yes' to question 0. It refers to the array
 * position and the option's exact text, so reordering the questions or rewording that option means
 * changing it too.
 */
export const accessQuestions: AccessQuestion[] = [
  { questions: 'Have you offered paid calls before?', options: ['No', 'Yes'] },
  {
    questions: 'How many do you take in a month?',
    options: ['Fewer than 10', '10 to 50', 'More than 50'],
    mappedIndex: { question: 0, answer: 'Yes' },
  },
  { questions: 'How large is your audience?', options: ['Under 1,000', '1,000 to 10,000', 'Over 10,000'] },
];
