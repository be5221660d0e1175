import { accountApi } from '@/api';
import { HOUR, SECOND } from '@/lib/units';
import { navigate, replace } from '@/navigation/rootNavigation';
import { buildSettings } from '@/platform/buildValues';
import { openOutside } from '@/platform/openOutside';

import { setCommunityMetadata } from '../slices/communityMetadata';
import { store } from '../store';
import { redirectToPackagePage, redirectToScreenFromNotification, redirectToScreenFromURL } from './offeringLinks';

jest.mock('@/navigation/rootNavigation', () => ({
  ...jest.requireActual('@/navigation/rootNavigation'),
  navigate: jest.fn(),
  replace: jest.fn(),
}));
jest.mock('@/platform/openOutside', () => ({ openOutside: jest.fn() }));

const PACKAGE = 'https://shop.test/all';
const getCourse = jest.spyOn(accountApi, 'getCourseFromRefcodev2');
const opened = () => jest.mocked(navigate).mock.calls;
const openedOutside = () => Promise.all(jest.mocked(openOutside).mock.calls.map(([page]) => page));

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers({ now: Date.now() + HOUR });
  store.dispatch(setCommunityMetadata({ isOwner: true }));
});

test.each([
  ['host/jgp/abc', {}, 'GroupChat', { refID: 'abc', channelType: 'GroupsPaid' }],
  ['host/jc/abc', { channelID: '7' }, 'ChannelChat', { channelID: '7', channelType: 'BroadcastChannel' }],
  ['host/lg/abc', {}, 'SingleFreeProduct', { ref_code: 'abc' }],
  ['host/coach/service/abc', { id: '9' }, 'SingleDetailedService', { id: '9' }],
  ['host/g/abc', {}, 'AutomationGroupSingleDetailedPage', {}],
])('the offering link %s with %j', async (link, params, name, read) => {
  await redirectToScreenFromURL(`https://${link}`, params);
  expect(opened()).toEqual([[name, { refCode: 'abc', ...read }]]);
});

test('only the owner has a screen for a service; members book on its web page', async () => {
  store.dispatch(setCommunityMetadata({ isOwner: false }));
  jest.mocked(openOutside).mockResolvedValue(true);
  await redirectToScreenFromURL('https://host/coach/service/abc', { id: '9' });
  await jest.advanceTimersByTimeAsync(SECOND);
  await redirectToScreenFromNotification('host/coach/service/', { slug: 'abc', offering_id: '42' });
  expect(await openedOutside()).toEqual(['https://host/coach/service/abc', 'https://host/coach/service/abc']);
  expect(opened()).toEqual([]);
});

test.each(['xyz', 'post', 'profile', 'a', 'toString'])('%s is not an offering type', async (type) => {
  await redirectToScreenFromURL(`https://host/${type}/abc`);
  await redirectToScreenFromNotification(`host/${type}/`, { slug: 'abc' });
  expect(opened()).toEqual([]);
});

const course = 'https://host/courses/intro';
const OWN = 'https://own.test';
const own = { linked_master_sub_url: OWN };
const exempt = { ignore_from_master_subscription: true };
const included = { state: { free_for_premium_users: true } };
const premiumOnly = { state: { only_for_premium_members: true } };
const visitor = { package_url: PACKAGE };
const holder = { ...visitor, user_purchased_master_package: true };
const owner = { ...visitor, isOwner: true };

const NO = { status: 200, data: { purchasedFlag: false } };
const YES = { status: 200, data: { purchasedFlag: true } };
const LATE = undefined;

/** Where a press on a course's card leads, given what the course's record says when it is asked. */
test.each([
  // Not asked.
  ['the owner', owner, own, NO, 'course', 0],
  ['a holder whose membership includes it', holder, { ...included, ...own }, NO, 'course', 0],
  ['a holder, if only they may come', holder, premiumOnly, NO, 'course', 0],
  ["a holder whose membership doesn't include it", holder, {}, NO, 'course', 0],
  ['a visitor, if it is free', visitor, { is_free: true, ...own }, NO, 'course', 0],
  ['a visitor, if it is sold apart', visitor, { ...exempt, ...own, ...premiumOnly }, NO, 'course', 0],
  ['a visitor, if its lessons sell it', visitor, { open_master_sub_on_lesson_click: true, ...own }, NO, 'course', 0],
  ['a visitor, if nothing else sells it', {}, {}, NO, 'course', 0],
  // Not bought.
  ['a visitor', visitor, included, NO, PACKAGE, 1],
  ['a visitor, if only holders may come', visitor, premiumOnly, NO, PACKAGE, 1],
  ['a visitor, if it has a package of its own', visitor, own, NO, OWN, 1],
  ['the same without a membership on sale', {}, own, NO, OWN, 1],
  ['a holder, if another package has it', holder, own, NO, OWN, 1],
  ['a visitor, if the record lacks the flag', visitor, {}, { status: 200, data: {} }, PACKAGE, 1],
  // Bought, or no answer that says otherwise.
  ['a buyer', visitor, {}, YES, 'course', 1],
  ['a buyer of its own package', {}, own, YES, 'course', 1],
  ['a buyer on too many devices', visitor, own, { status: 403, data: {} }, 'course', 1],
  ['anybody while the backend is down', visitor, {}, { status: 503, data: '' }, 'course', 1],
  ['anybody on a slow line', visitor, {}, LATE, PACKAGE, 1],
  ['anybody on a slow line, if it has a package of its own', visitor, own, LATE, OWN, 1],
])('a card for %s', async (_who, member, item, answer, outcome, questions) => {
  store.dispatch(setCommunityMetadata(member));
  getCourse.mockImplementation((_body, done) => answer && done(answer as never));
  jest.mocked(openOutside).mockResolvedValue(true);
  const press = redirectToScreenFromURL(course, {}, item);
  await jest.advanceTimersByTimeAsync(3 * SECOND);
  await press;
  const [address] = await openedOutside();
  expect(address?.split('?')[0] ?? (opened().length ? 'course' : 'nothing')).toBe(outcome);
  expect(getCourse).toHaveBeenCalledTimes(questions);
});

/** Where a press leads, once the disclaimer has been accepted. */
test.each([
  ['the membership', visitor, {}, PACKAGE, 1],
  ["the course's own package", visitor, own, OWN, 1],
  ['a course whose lessons sell the membership', visitor, { open_master_sub_on_lesson_click: true }, PACKAGE, 1],
  ['a course that is sold apart', visitor, exempt, 'course', 1],
  ['nothing that is free', visitor, { is_free: true }, 'course', 0],
  ['nothing that a holder opens', holder, {}, 'course', 0],
  ['nothing that a holder buys', holder, own, OWN, 0],
])('a disclaimer comes before %s', async (_what, member, item, outcome, times) => {
  const showDisclaimer = jest.fn((sell: () => Promise<boolean>) => sell());
  const press = () => redirectToScreenFromURL(course, {}, item, false, showDisclaimer);
  store.dispatch(setCommunityMetadata(member));
  getCourse.mockImplementation((_body, done) => done(YES as never));
  await press();
  expect([opened().length, showDisclaimer.mock.calls.length]).toEqual([1, 0]);

  await jest.advanceTimersByTimeAsync(SECOND);
  jest.mocked(navigate).mockClear();
  jest.mocked(openOutside).mockClear();
  getCourse.mockImplementation((_body, done) => done(NO as never));
  await press();
  const [address] = await openedOutside();
  expect(address ?? (opened().length ? 'course' : 'nothing')).toBe(outcome);
  expect(showDisclaimer).toHaveBeenCalledTimes(times);
});

test('skips the package gate for a purchased offering', async () => {
  await redirectToScreenFromURL(course, {}, undefined, true);
  expect(opened()).toEqual([['CoursePreview', { refCode: 'intro' }]]);
});

test('a push opens its target regardless of purchases', async () => {
  Object.assign(buildSettings, { meetingHost: 'meet.test', offeringHost: 'host' });
  const payload = { slug: 'abc', offering_id: '42', is_community: 'true' };
  const sent = { ...payload, refCode: 'abc', _id: '42' };
  const cases: [string, string, object][] = [
    ['host/jcp/', 'ChannelChat', { ...sent, channelID: '42', channelType: 'BroadcastChannelPaid' }],
    ['host/jg/', 'GroupChat', { ...sent, refID: 'abc', channelType: 'Groups' }],
    ['host/coach/service/', 'SingleDetailedService', { ...sent, id: '42' }],
    ['host/courses/', 'CoursePreview', sent],
    ['host/events/', 'SingleEvent', { ...sent, itemId: '42' }],
    ['host/ship/', 'CustomWebView', { auth: true, sells: true, uri: 'https://host/pick-package/abc' }],
    ['https://meet.test/', 'CustomWebView', { auth: true, sells: false, uri: 'https://meet.test/abc' }],
    ['eu.meet.test:8443/', 'CustomWebView', { auth: true, sells: false, uri: 'https://eu.meet.test:8443/abc' }],
  ];
  for (const [prefix] of cases) await redirectToScreenFromNotification(prefix, payload);
  const lookalikes = [
    'meet.test.evil.example/',
    'xmeet.test/',
    'evil.example#.meet.test/',
    'meet.test:1@evil.example/',
  ];
  for (const prefix of lookalikes) await redirectToScreenFromNotification(prefix, payload);
  await redirectToScreenFromNotification('meet.test', { slug: '.evil.example' });
  await redirectToScreenFromNotification(undefined, payload);
  expect(opened()).toEqual(cases.map(([, ...target]) => target));

  expect(openOutside).not.toHaveBeenCalled();
  await redirectToScreenFromNotification('evil.example/ship/', payload);
  expect(await openedOutside()).toEqual(['https://evil.example/pick-package/abc']);
  expect(opened()).toHaveLength(cases.length);
});

test('an offering that is sold in a package gives way to its page', async () => {
  await redirectToPackagePage({ url_prefix: 'host/ship/', slug: 'gold' });
  expect(replace).toHaveBeenCalledWith('CustomWebView', { auth: true, sells: true, uri: 'https://host/ship/gold' });
});
