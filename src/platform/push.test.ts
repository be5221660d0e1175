import { getToken, setAPNSToken } from '@react-native-firebase/messaging';
import { Platform, TurboModuleRegistry } from 'react-native';

import { fetchPushToken } from './push';

jest.mock('expo-notifications', () => ({ getDevicePushTokenAsync: async () => ({ data: 'device-token' }) }));
jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging: () => 'messaging',
  setAPNSToken: jest.fn(),
  getToken: jest.fn(),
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
