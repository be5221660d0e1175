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
  // Android 13 shows the permission prompt only once the app has a notification channel.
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

/** Requests the notification permission and returns whether it is granted. iOS may grant it provisionally. */
export const askToNotify = () =>
  ask({ allowAlert: true, allowSound: true, allowCriticalAlerts: true, allowProvisional: true });

/** Requests permission for notifications with alerts and sound. */
export const askToAlert = () => ask({ allowAlert: true, allowSound: true });

/** The device's push token. Empty on iOS, whose native token the push service can't use. */
export const fetchPushToken = async (): Promise<string> => (isIoS ? '' : (await getDevicePushTokenAsync()).data);
