import { deleteToken, getToken, setAPNSToken } from '@react-native-firebase/messaging';
import { unregisterForNotificationsAsync } from 'expo-notifications';
import { Platform, TurboModuleRegistry } from 'react-native';

import { deletePushToken, fetchPushToken } from './push';
import { clearDeviceStorage } from './tokenStorage';

jest.mock('expo-notifications', () => ({
  getDevicePushTokenAsync: async () => ({ data: 'device-token' }),
  unregisterForNotificationsAsync: jest.fn(async () => {}),
}));
jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging: () => 'messaging',
  setAPNSToken: jest.fn(),
  getToken: jest.fn(),
  deleteToken: jest.fn(async () => {}),
}));

afterEach(() => jest.restoreAllMocks());

test("on iOS, Apple's token is exchanged for Firebase's", async () => {
  jest.spyOn(TurboModuleRegistry, 'get').mockReturnValue({});
  let appleToken = 'none';
  jest.mocked(setAPNSToken).mockImplementation(async (_, token) => void (appleToken = await token));
  jest.mocked(getToken).mockImplementation(async () => `firebase for ${appleToken}`);
  expect(Platform.OS).toBe('ios');
  expect(await fetchPushToken()).toBe('firebase for device-token');
});

test('an iOS build without Firebase has no token', async () => {
  expect(await fetchPushToken()).toBe('');
});

test("a member's token that can't be deleted offline is deleted before the next member gets one", async () => {
  jest.spyOn(TurboModuleRegistry, 'get').mockReturnValue({});
  const steps: string[] = [];
  const offline = new Error('offline');
  jest.mocked(deleteToken).mockImplementation(async () => void steps.push('deleted'));
  jest.mocked(deleteToken).mockRejectedValueOnce(offline).mockRejectedValueOnce(offline);
  jest.mocked(getToken).mockImplementation(async () => `token ${steps.push('fetched')}`);

  const leaving = deletePushToken();
  await clearDeviceStorage();
  // The next member signs in while the first attempt still waits for the network.
  await expect(Promise.all([fetchPushToken(), leaving.catch(() => {})])).rejects.toBe(offline);
  expect(unregisterForNotificationsAsync).toHaveBeenCalledTimes(2);
  expect(await fetchPushToken()).toBe('token 2');
  expect(steps).toEqual(['deleted', 'fetched']);
  await fetchPushToken();
  expect(steps).toEqual(['deleted', 'fetched', 'fetched']);
});
