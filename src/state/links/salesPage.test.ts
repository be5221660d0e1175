import { sleep } from '@/lib/sleep';
import { SECOND } from '@/lib/units';
import { currentRouteKey } from '@/navigation/rootNavigation';
import { buildSettings } from '@/platform/buildValues';
import { openOutside } from '@/platform/openOutside';
import { tokenStorage } from '@/platform/tokenStorage';

import { setSingleComunity } from '../slices/community';
import { setCommunityMetadata } from '../slices/communityMetadata';
import { store } from '../store';
import { expectPurchase, findPurchase } from './purchases';
import { openAddress, openMasterSubscriptionURL, openPackagePage, openSalesPage, openUrl } from './salesPage';

jest.mock('@/platform/openOutside', () => ({ openOutside: jest.fn(async () => true) }));
jest.mock('@/navigation/rootNavigation', () => ({
  ...jest.requireActual('@/navigation/rootNavigation'),
  currentRouteKey: jest.fn(),
}));
jest.mock('./purchases', () => ({
  ...jest.requireActual('./purchases'),
  expectPurchase: jest.fn(),
  findPurchase: jest.fn(),
}));

const fetchToken = jest.spyOn(tokenStorage, 'fetchToken');

const opened = () => jest.mocked(openOutside).mock.lastCall![0];

beforeEach(() => jest.clearAllMocks());

test.each<[string, string | false | null, string, string?]>([
  ['https://offers.example/a?code=&ref=', 'a+b/c=', 'https://pay.example/a?code=&ref=&authToken=a+b/c=&autopay=1'],
  ['https://own.example/a', 't', 'https://own.example/a?authToken=t&autopay=1'],
  ['https://offers.example/a?ref=offers.example', null, 'https://pay.example/a?ref=offers.example&autopay=1'],
  ['http://own.example/a', 't', 'http://own.example/a?autopay=1'],
  ['https://offers.example/a', false, 'https://pay.example/a?autopay=1'],
  ['https://offers.example/a', null, 'http://127.0.0.1:1/b/a?autopay=1', 'http://127.0.0.1:1/b'],
])('the checkout %s with the token %p opens %s', async (url, token, expected, paymentHost = 'pay.example') => {
  Object.assign(buildSettings, { offeringHost: 'offers.example', paymentHost });
  fetchToken.mockResolvedValue(token);
  openUrl(url, () => false);
  expect(await opened()).toBe(expected);
});

test("the membership's page gets the member's details", async () => {
  const package_url = 'https://shop.test/all?lang=en';
  const userDetails = { e_m: 'k@x.test', fn: 'Kabir' };
  store.dispatch(setCommunityMetadata({ package_url, p_n: '+915550000003', userDetails }));
  await openMasterSubscriptionURL();
  expect(await opened()).toBe(`${package_url}&phone=%2B915550000003&email=k%40x.test&name=Kabir%20`);
});

test("a package's page gets the token", async () => {
  store.dispatch(setSingleComunity({ domain: 'host' }));
  fetchToken.mockResolvedValue(null);
  await openPackagePage('gold');
  expect(await opened()).toBe('https://host/pick-package/gold');
  fetchToken.mockResolvedValue('a b');
  await openPackagePage('gold');
  expect(await opened()).toBe('https://host/pick-package/gold?authToken=a%20b');
});

test.each([
  ['https://offers.example/pick-package/gold', true],
  ['https://Community.example', true],
  ['https://media.community.example/a.pdf', false],
  ['https://offers.example.org/', false],
  ['mailto:me@community.example', false],
])('a link to %s may lead to a purchase: %s', async (address, may) => {
  store.dispatch(setSingleComunity({ domain: 'community.example' }));
  await openAddress(address);
  expect(jest.mocked(expectPurchase).mock.calls).toHaveLength(may ? 1 : 0);
});

test.each<[string, () => unknown, string | undefined]>([
  ['waits', () => {}, 'https://shop.test/a'],
  ['presses something else', () => openSalesPage('https://shop.test/b'), undefined],
  ['leaves the screen', () => jest.mocked(currentRouteKey).mockReturnValue('next'), undefined],
])('whoever %s during a long look for purchases', async (_what, act, address) => {
  jest.useFakeTimers();
  const isShown = () => store.getState().optimizeSlice.showSnackBar;
  jest.mocked(currentRouteKey).mockReturnValue('page');
  jest.mocked(findPurchase).mockReturnValueOnce(sleep(2 * SECOND).then(() => false));
  const press = openSalesPage('https://shop.test/a', [() => false]);
  const [page] = jest.mocked(openOutside).mock.lastCall!;
  await jest.advanceTimersByTimeAsync(SECOND - 1);
  expect(isShown()).toBe(false);
  act();
  await jest.advanceTimersByTimeAsync(1);
  expect(isShown()).toBe(!!address);
  await jest.advanceTimersByTimeAsync(SECOND);
  expect([await page, await press, isShown()]).toEqual([address, false, false]);
  jest.useRealTimers();
});

test.each([
  [true, undefined],
  [false, 'https://shop.test/a'],
])('with an expected purchase that has arrived: %s, the browser gets %p', async (isPaid, address) => {
  jest.mocked(findPurchase).mockResolvedValueOnce(isPaid);
  jest.mocked(openOutside).mockImplementationOnce(async (promised) => !!(await promised));
  expect(await openSalesPage('https://shop.test/a', [() => isPaid])).toBe(isPaid);
  expect(await opened()).toBe(address);
  expect(store.getState().optimizeSlice.showSnackBar).toBe(false);
});
