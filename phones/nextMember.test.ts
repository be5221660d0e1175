import { requireNativeModule } from 'expo';
import { NativeModules, Platform } from 'react-native';

import { logoutUser } from '@/state/auth/signOut';

import { backend, until } from './screen';
import { phoneTest, startAt, untilOn } from './walk';

const log: string[] = [];

/** Logs the calls of a native method. The first `failures` of them fail. */
function watch(module: Record<string, unknown>, method: string, result?: unknown, failures = 0) {
  module[method] = async () => {
    const hasFailed = failures-- > 0;
    log.push(hasFailed ? `${method} failed` : method);
    if (hasFailed) throw new Error('offline');
    return result;
  };
}

phoneTest('a member who signs out offline leaves no push, notification or cookie to the next one', async () => {
  await startAt({ navigator: 'main', as: 'reader' });
  await until('the first registration', () => backend.callsOf('updateFirebaseToken').length);

  const tokens = requireNativeModule('ExpoPushTokenManager');
  watch(tokens, 'unregisterForNotificationsAsync', undefined, 1);
  watch(tokens, 'getDevicePushTokenAsync', 'd1d1');
  const [tray, clearTray] =
    Platform.OS === 'ios'
      ? [requireNativeModule('ExpoNotificationPresenter'), 'dismissAllNotificationsAsync']
      : [NativeModules.NotifeeApiModule, 'cancelAllNotifications'];
  watch(tray, clearTray);
  watch(requireNativeModule('WebData'), 'clear');
  backend.next('logoutUser', { status: 503 });
  await logoutUser();
  await untilOn('SignInInputNumber');
  expect(log.sort()).toEqual([clearTray, 'clear', 'unregisterForNotificationsAsync failed'].sort());

  log.length = 0;
  await startAt({ navigator: 'main', as: 'moderator' });
  await until('the second registration', () => backend.callsOf('updateFirebaseToken').length);
  expect(log).toEqual(['unregisterForNotificationsAsync', 'getDevicePushTokenAsync']);
});
