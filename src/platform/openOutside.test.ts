import { getCustomTabsSupportingBrowsersAsync, openBrowserAsync } from 'expo-web-browser';
import { Linking } from 'react-native';

import { buildSettings } from './buildValues';
import { onNoBrowser, openOutside } from './openOutside';
import * as system from './os';

jest.mock('expo-web-browser', () => ({ getCustomTabsSupportingBrowsersAsync: jest.fn(), openBrowserAsync: jest.fn() }));
jest.mock('./os', () => ({ __esModule: true, isIoS: false }));

const PAGE = 'https://Community.example/courses/a#plans';
const CHECKOUT = 'https://pay.example/plans/a?authToken=t&autopay=1';
const PARTNER = 'https://partner.example/?id=1&scrt_tkn=t';
const showInApp = jest.fn();
const openURL = jest.spyOn(Linking, 'openURL');

beforeEach(() => {
  jest.clearAllMocks();
  openURL.mockResolvedValue();
  Object.assign(buildSettings, { linkHost: 'community.example' });
  Object.assign(system, { isIoS: false });
  onNoBrowser(showInApp);
});

test.each([
  [PAGE, 'the default browser', 'org.browser', ['org.other', 'org.browser'], 'org.browser'],
  [PAGE, 'any browser, if none is the default', null, ['org.other'], 'org.other'],
  [PAGE, 'the app, without a browser', null, [], undefined],
  [CHECKOUT, 'the default browser', 'org.browser', ['org.browser'], 'org.browser'],
  [PARTNER, 'the default browser', 'org.browser', ['org.browser'], 'org.browser'],
])('on Android %s opens in %s', async (address, _where, defaultBrowserPackage, packages, opens) => {
  jest
    .mocked(getCustomTabsSupportingBrowsersAsync)
    .mockResolvedValue({ defaultBrowserPackage, browserPackages: packages } as never);
  expect(await openOutside(address)).toBe(true);
  expect(jest.mocked(openBrowserAsync).mock.calls).toEqual(opens ? [[address, { browserPackage: opens }]] : []);
  expect(showInApp.mock.calls).toEqual(opens ? [] : [[address]]);
  expect(openURL).not.toHaveBeenCalled();
});

test.each([
  ['Android', 'https://pay.community.example/a'],
  ['Android', 'https://example.org/?from=https://community.example/a'],
  ['Android', 'mailto:me@community.example'],
  ['iOS', PAGE],
  ['iOS', CHECKOUT],
])('%s decides what opens %s', async (os, address) => {
  Object.assign(system, { isIoS: os === 'iOS' });
  expect(await openOutside(Promise.resolve(` ${address}`))).toBe(true);
  expect(openURL.mock.calls).toEqual([[address]]);
  expect(openBrowserAsync).not.toHaveBeenCalled();
});

test.each(['javascript:alert(1)', '', undefined])('%p is not opened', async (address) => {
  expect(await openOutside(Promise.resolve(address))).toBe(false);
  expect(openURL).not.toHaveBeenCalled();
});
