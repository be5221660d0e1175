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
  jest.advanceTimersByTime(SECOND);
  await redirectToScreenFromNotification('host/coach/service/', { slug: 'abc', offering_id: '42' });
  expect(jest.mocked(openOutside).mock.calls).toEqual([
    ['https://host/coach/service/abc'],
    ['https://host/coach/service/abc'],
  ]);
  expect(opened()).toEqual([]);
});

test.each(['xyz', 'post', 'profile', 'a', 'toString'])('%s is not an offering type', async (type) => {
  await redirectToScreenFromURL(`https://host/${type}/abc`);
  await redirectToScreenFromNotification(`host/${type}/`, { slug: 'abc' });
  expect(opened()).toEqual([]);
});

const course = 'https://host/courses/intro';
const own = { linked_master_sub_url: 'https://own.test' };
const holder = { package_url: PACKAGE, user_purchased_master_package: true };

test.each([
  ['the package is lacking', { package_url: PACKAGE }, {}, PACKAGE],
  ['it has a package of its own', { package_url: PACKAGE }, own, 'https://own.test'],
  ['it is exempt', { package_url: PACKAGE }, { ...own, ignore_from_master_subscription: true }, 'course'],
  ['its lessons sell the package', { package_url: PACKAGE }, { open_master_sub_on_lesson_click: true }, 'course'],
  ['the package is bought, but does not hold it', holder, {}, 'course'],
  ['another package holds it', holder, own, 'https://own.test'],
  ['the package holds it', holder, { state: { free_for_premium_users: true } }, 'course'],
  ['it is for package holders alone', holder, { ...own, state: { only_for_premium_members: true } }, 'course'],
  ['the member owns the community', { package_url: PACKAGE, isOwner: true }, own, 'course'],
  ['there is no package', {}, {}, 'course'],
])('a course when %s', async (_case, member, item, outcome) => {
  store.dispatch(setCommunityMetadata(member));
  getCourse.mockImplementation((_body, done) => done({ status: 200, data: { purchasedFlag: false } } as never));
  jest.mocked(openOutside).mockResolvedValue(true);
  await redirectToScreenFromURL(course, {}, item);
  const [address] = await Promise.all(jest.mocked(openOutside).mock.calls.map(([page]) => page));
  expect(address?.split('?')[0] ?? (opened().length ? 'course' : 'nothing')).toBe(outcome);
});

test('a course whose own package has been bought opens', async () => {
  store.dispatch(setCommunityMetadata({ package_url: PACKAGE }));
  getCourse.mockImplementation((_body, done) => done({ status: 200, data: { purchasedFlag: true } } as never));
  await redirectToScreenFromURL(course, {}, own);
  expect(opened()).toEqual([['CoursePreview', { refCode: 'intro' }]]);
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
  expect(openOutside).toHaveBeenCalledWith('https://evil.example/pick-package/abc');
  expect(opened()).toHaveLength(cases.length);
});

test('an offering that is sold in a package gives way to its page', async () => {
  await redirectToPackagePage({ url_prefix: 'host/ship/', slug: 'gold' });
  expect(replace).toHaveBeenCalledWith('CustomWebView', { auth: true, sells: true, uri: 'https://host/ship/gold' });
});
