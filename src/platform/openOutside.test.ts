import { getCustomTabsSupportingBrowsersAsync, openBrowserAsync } from 'expo-web-browser';
import { Linking } from 'react-native';

import { buildSettings } from './buildValues';
import { onNoBrowser, openOutside } from './openOutside';
import * as system from './os';

jest.mock('expo-web-browser', () => ({ getCustomTabsSupportingBrowsersAsync: jest.fn(), openBrowserAsync: jest.fn() }));
jest.mock('./os', () => ({ __esModule: true, isIoS: false }));

const PAGE = 'https://Community.example/courses/a?authToken=t#plans';
const showInApp = jest.fn();
const openURL = jest.spyOn(Linking, 'openURL');

beforeEach(() => {
  jest.clearAllMocks();
  openURL.mockResolvedValue(true);
  Object.assign(buildSettings, { linkHost: 'community.example' });
  Object.assign(system, { isIoS: false });
  onNoBrowser(showInApp);
});

test.each([
  ['the default browser', 'org.browser', ['org.other', 'org.browser'], 'org.browser'],
  ['any browser, if none is the default', null, ['org.other'], 'org.other'],
  ['the app, without a browser', null, [], undefined],
])('on Android a page of the link host opens in %s', async (_where, defaultBrowserPackage, packages, opens) => {
  jest
    .mocked(getCustomTabsSupportingBrowsersAsync)
    .mockResolvedValue({ defaultBrowserPackage, browserPackages: packages } as never);
  expect(await openOutside(PAGE)).toBe(true);
  expect(jest.mocked(openBrowserAsync).mock.calls).toEqual(opens ? [[PAGE, { browserPackage: opens }]] : []);
  expect(showInApp.mock.calls).toEqual(opens ? [] : [[PAGE]]);
  expect(openURL).not.toHaveBeenCalled();
});

test.each([
  ['Android', 'https://pay.community.example/a'],
  ['Android', 'https://example.org/?from=https://community.example/a'],
  ['Android', 'mailto:me@community.example'],
  ['iOS', PAGE],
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
