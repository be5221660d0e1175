/*
 * Checks the pure functions behind the service form: the validation messages, the price that is
 * sent, the contact details of each kind, and the merging of results from other screens. The cases
 * start from one complete audio call, `service`, and change just the fields under test.
 */
import type { ServiceRecord } from '@/api/account/services';

import { changesOf, formOf, requestOf, type ServiceForm, serviceProblem } from './serviceForm';

const contactDetails = { email: 'a@b.in', phone: '9876543210', country_code: '+91' };
const service: ServiceRecord = {
  _id: '1',
  type: 'audio_call',
  name: 'Call',
  description: 'Talk',
  price: 500,
  duration: 30,
  contactDetails,
};
const form = formOf(service);

/**
 * Pins the configured limits together with the Indian digit grouping: 450000 reads as 4,50,000.
 */
const RANGE = 'Please enter the Pricing of Service in range ₹1 to ₹4,50,000.';

// The first row breaks two rules and expects the name's message, which fixes the order of the
// checks. '1.000' has to reach the last check, because it is no number and so lies neither below
// nor above the range.
test.each<[Partial<ServiceForm>, string | undefined]>([
  [{ name: ' ', description: '' }, 'Please enter the Name of Service'],
  [{ description: ' ' }, 'Please enter the Description of Service'],
  [{ contact: undefined }, 'Please enter your business contact number'],
  [{ type: 'video_call', contact: undefined }, 'Please enter the Secondary email for this Service'],
  [{ type: 'video_call', contact: { email: 'a@b.in ' } }, 'Please enter the a valid email.'],
  [{ type: 'text_query', contact: undefined }, undefined],
  [{ pricing: ' ' }, 'Please enter the Pricing of Service'],
  [{ pricing: '0' }, RANGE],
  [{ pricing: '450001' }, RANGE],
  [{ pricing: '1.000' }, 'Pricing should be number'],
  [{ pricing: '450000' }, undefined],
])('%j is refused with %s', (changes, problem) => {
  // A valid form gives no problem at all, so the optional chaining yields the expected undefined.
  expect(serviceProblem({ ...form, ...changes }, false)?.message).toBe(problem);
});

// A changed price loses its decimals, while 99.5 that was already stored is sent back unchanged.
test.each([
  ['99.50', 500, 99],
  ['1,00,000', 500, 100000],
  ['99.5', 99.5, 99.5],
])('the price %s of a service stored at %d is sent as %d', (pricing, price, sent) => {
  expect(requestOf({ ...formOf({ ...service, price }), pricing }).data.price).toBe(sent);
});

test.each([
  ['video_call', { email: 'a@b.in' }],
  ['audio_call', { phone: { number: '9876543210', countryCode: '+91' }, email: 'a@b.in' }],
  ['whatsapp_chat', contactDetails],
] as const)('the contact details of a %s', (type, sent) => {
  expect(requestOf({ ...form, type }).contactDetails).toEqual(sent);
});

// The record has a numeric response time and no questions, so this covers the conversion to '3'
// and the default empty list.
test('a text query keeps its response time and has no duration', () => {
  const query = formOf({ ...service, type: 'text_query', duration: undefined, responseTime: 3 });
  expect(requestOf(query).data).toMatchObject({ responseTime: '3', duration: null, questions: [] });
});

// `dataKey` 0 must replace the first question and not count as missing.
test.each([
  [{ question: 'c' }, { questions: ['a', 'b', 'c'] }],
  [{ question: 'c', dataKey: 0 }, { questions: ['c', 'b'] }],
  [{ scheduleId: 's2' }, { scheduleId: 's2' }],
  [{}, {}],
])('the result %j changes %j', (result, changes) => {
  expect(changesOf(result, { ...form, questions: ['a', 'b'] })).toEqual(changes);
});
