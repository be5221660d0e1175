import {
  AndroidImportance,
  getDevicePushTokenAsync,
  IosAuthorizationStatus,
  requestPermissionsAsync,
  setNotificationChannelAsync,
} from 'expo-notifications';

import { isIoS } from './os';

/** Whether the phone lets the app notify; it asks the member the first time. */
export async function askToNotify() {
  // Android 13 asks only an app that has a channel.
  if (!isIoS) {
    await setNotificationChannelAsync('critical', { name: 'Notifications', importance: AndroidImportance.HIGH });
  }
  const { granted, ios } = await requestPermissionsAsync({
    ios: { allowAlert: true, allowSound: true, allowCriticalAlerts: true, allowProvisional: true },
  });
  return granted || ios?.status === IosAuthorizationStatus.PROVISIONAL;
}

/** Where the push service finds this phone. */
export const fetchPushToken = async (): Promise<string> => (await getDevicePushTokenAsync()).data;
