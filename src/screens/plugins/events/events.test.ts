import type { CommunityEventRecord, EventAccessState } from '@/api/community/events';

import { asksPrice, eventBody, type EventForm, eventFormOf, eventProblem, requestChange } from './eventForm';
import { buttonOf, destinationOf, priceText } from './eventRules';

const NOW = Date.parse('2030-01-01');
const filled: EventForm = {
  ...{ ...eventFormOf(), cover_image: 'a' },
  ...{ title: 'Walk', description: 'Uphill', location: 'Pune', location_url: 'maps.test', price: '499.99' },
  ...{ date: '2030-02-01T00:00:00.000Z', time: 'Feb 1, 05:30 am', isStartPicked: true },
};
const withState = (state: Partial<EventAccessState>) => ({ state }) as Partial<CommunityEventRecord>;

test.each<[Partial<EventForm>, string | undefined]>([
  [{}, undefined],
  [{ title: '  ', location_url: 'x' }, 'Please fill all the required field'],
  [{ location_url: 'nowhere', price: '' }, 'Please add a valid url'],
  [{ price: '' }, 'Minimum allowed price is 1 Rupee'],
  [{ price: '0.5' }, 'Minimum allowed price is 1 Rupee'],
  [{ price: '1e3' }, 'Minimum allowed price is 1 Rupee'],
  [{ price: '500000' }, undefined],
  [{ price: '500000.9' }, 'Maximum allowed price is 5 lakhs'],
  [{ price: '', access: 'only_for_premium_members' }, undefined],
  [{ date: '2029-01-01' }, 'Please select a future time'],
  [{ date: '2029-01-01', isStartPicked: false }, undefined],
  [{ price: '', isOnRequest: true }, 'Please add a valid forum link'],
])('checks the form %j', (changes, problem) => {
  expect(eventProblem({ ...filled, ...changes }, false, NOW)?.message).toBe(problem);
});

test('an upload in progress is reported first, and a failed one counts as missing', () => {
  const problems = [
    eventProblem(eventFormOf(), true, NOW),
    eventProblem({ ...filled, cover_image: undefined }, false, NOW),
  ];
  expect(problems).toMatchObject([
    { field: 'cover_image', message: 'Please wait, image upload is in process' },
    { field: 'cover_image', message: 'Please fill all the required field' },
  ]);
});

test('the request has whole rupees unless the price is untouched, a known duration or none, and one access flag', () => {
  expect(eventBody({ ...filled, duration: '2 days' })).toMatchObject({ price: '499', duration_in_mins: 2880 });
  expect(eventBody(eventFormOf({ price: 499.5 })).price).toBe('499.5');
  expect(eventBody(eventFormOf({ event_duration: '90 minutes' }))).not.toHaveProperty('event_duration');
  expect(eventBody({ ...filled, ...requestChange(filled) }).state).toEqual({
    free_for_premium_users: false,
    available_for_all_users: false,
    only_for_premium_members: true,
    is_free: true,
    is_request_basis: true,
    forum_link: '',
  });
});

test.each([
  [undefined, 'free_for_premium_users'],
  [{}, 'only_for_premium_members'],
  [withState({ free_for_premium_users: true, available_for_all_users: true }), 'free_for_premium_users'],
  [withState({ available_for_all_users: true }), 'available_for_all_users'],
])('reads the access option of %j', (event, access) => expect(eventFormOf(event).access).toBe(access));

test('a date that came as a number is sent as text', () => {
  const event = { date: NOW as unknown as string };
  expect(eventBody(eventFormOf(event)).date).toBe('2030-01-01T00:00:00.000Z');
  expect(eventProblem({ ...filled, ...eventFormOf(event), title: '' }, false, NOW)?.field).toBe('cover_image');
});

test.each<[Partial<EventForm>, boolean, boolean]>([
  [{}, true, true],
  [{ access: 'only_for_premium_members' }, true, false],
  [{ access: 'only_for_premium_members' }, false, true],
  [{ isOnRequest: true }, true, false],
])('the form %j in a community with choices (%p) asks for a price: %p', (changes, hasToggles, asks) => {
  expect(asksPrice({ ...filled, ...changes }, hasToggles)).toBe(asks);
});

const registered = { purchased_data: [{ _id: 'p' }] };
const onRequest = withState({ is_request_basis: true, only_for_premium_members: true, forum_link: 'form.test' });

test.each([
  [{ purchased_data: [{}] }, {}, 'Register'],
  [registered, {}, undefined],
  [{ ...onRequest, ...registered }, {}, 'Request to join'],
  [{}, { isOwner: true }, undefined],
  [onRequest, { hasStarted: true }, undefined],
])('the button of %j for %j', (event, viewer, label) => {
  expect(buttonOf(event, { isOwner: false, hasStarted: false, ...viewer })).toBe(label);
});

test.each([
  [{ c_url_identifier: 'a' }, false, 'go.example', { url: 'https://go.example/wdp/a' }],
  [{ c_url_identifier: 'a' }, false, 'http://localhost:1', { url: 'http://localhost:1/wdp/a' }],
  [{}, false, 'go.example', {}],
  [onRequest, true, '', { url: 'form.test' }],
  [onRequest, false, '', { refusal: 'Only premium members are allowed to make joining request' }],
])('where the button of %j leads', (event, isPremium, host, destination) => {
  expect(destinationOf(event, isPremium, host)).toEqual(destination);
});

test.each([
  [500000, 'Price: ₹ 5,00,000'],
  ['1234.567', 'Price: ₹ 1,234.57'],
  [0, undefined],
  ['', undefined],
])('the price %j', (price, text) => expect(priceText({ price })).toBe(text));
