import {
  AndroidImportance,
  getDevicePushTokenAsync,
  IosAuthorizationStatus,
  type NotificationPermissionsRequest,
  requestPermissionsAsync,
  setNotificationChannelAsync,
} from 'expo-notifications';

import { isIoS } from './os';

async function ask(ios: NotificationPermissionsRequest['ios']) {
  // Android 13 asks only an app that has a channel.
  if (!isIoS) {
    await setNotificationChannelAsync('critical', {
      name: 'Notifications',
      importance: AndroidImportance.HIGH,
      enableVibrate: true,
    });
  }
  const answer = await requestPermissionsAsync({ ios });
  return answer.granted || answer.ios?.status === IosAuthorizationStatus.PROVISIONAL;
}

/** Whether the phone lets the app notify; it asks the member the first time. iOS may allow it quietly, unasked. */
export const askToNotify = () =>
  ask({ allowAlert: true, allowSound: true, allowCriticalAlerts: true, allowProvisional: true });

/** Asks for notifications that the member sees and hears. */
export const askToAlert = () => ask({ allowAlert: true, allowSound: true });

/** Where the push service finds this phone. An iPhone's own token means nothing to it. */
export const fetchPushToken = async (): Promise<string> => (isIoS ? '' : (await getDevicePushTokenAsync()).data);
