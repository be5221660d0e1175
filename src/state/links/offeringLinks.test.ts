import { navigate, replace } from '@/navigation/rootNavigation';
import { buildSettings } from '@/platform/buildValues';
import { openOutside } from '@/platform/openOutside';

import { createCache, getCache } from '../cache';
import { setCommunityMetadata } from '../slices/communityMetadata';
import { store } from '../store';
import { redirectToPackagePage, redirectToScreenFromNotification, redirectToScreenFromURL } from './offeringLinks';

jest.mock('@/navigation/rootNavigation', () => ({
  ...jest.requireActual('@/navigation/rootNavigation'),
  navigate: jest.fn(),
  replace: jest.fn(),
}));
jest.mock('@/platform/openOutside', () => ({ openOutside: jest.fn() }));

const PACKAGE = 'https://shop.test/all?lang=en';
const member = { p_n: '+915550000003', e_m: 'k@x.test', f_n: 'Kabir' };
const keep = (user: object) => getCache()!.set('user', JSON.stringify(user));
const opened = () => jest.mocked(navigate).mock.calls;

beforeEach(async () => {
  jest.clearAllMocks();
  store.dispatch(setCommunityMetadata({ isOwner: true }));
  await createCache();
  await keep({ ...member, comm_metadata: { package_url: PACKAGE } });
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
const withPackage = { comm_metadata: { package_url: PACKAGE, user_purchased_master_package: true } };

test.each([
  ['nobody is known', {}, { is_free: true }, 'nothing'],
  ['the package is lacking', undefined, {}, 'package'],
  ['it has a package of its own', undefined, { linked_master_sub_url: 'https://own.test' }, 'https://own.test'],
  ['it is exempt', undefined, { ignore_from_master_subscription: true }, 'course'],
  ['the package is bought, but does not hold it', withPackage, {}, 'course'],
  ['another package holds it', withPackage, { linked_master_sub_url: 'https://own.test' }, 'https://own.test'],
  ['the package holds it', withPackage, { state: { free_for_premium_users: true } }, 'course'],
  [
    'it is for package holders alone',
    withPackage,
    { state: { only_for_premium_members: true }, linked_master_sub_url: 'https://own.test' },
    'course',
  ],
  ['the member owns the community', { comm_metadata: { package_url: PACKAGE, is_owner: true } }, {}, 'course'],
  ['there is no package', { comm_metadata: {} }, {}, 'course'],
])('a course when %s', async (_case, user, item, outcome) => {
  if (user) await keep(user);
  await redirectToScreenFromURL(course, {}, item);
  const outside = await Promise.all(jest.mocked(openOutside).mock.calls.map(([address]) => address));
  const found = outside[0]?.startsWith(PACKAGE) ? 'package' : outside[0];
  expect(found ?? (opened().length ? 'course' : 'nothing')).toBe(outcome);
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
