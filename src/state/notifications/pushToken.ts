import { accountApi } from '@/api';
import { device } from '@/platform/device';
import { os } from '@/platform/os';
import { askToNotify, fetchPushToken } from '@/platform/push';

/** Registers the push token with the backend, if the member allows notifications. */
export async function registerPushToken() {
  try {
    if (!(await askToNotify())) return;
    const token_value = await fetchPushToken();
    if (!token_value) return;
    await accountApi.updateFirebaseToken(
      {
        device_make: device.brand,
        device_model: device.name,
        device_id: await device.uniqueId(),
        imei: '',
        app_version: device.appVersion,
        os_name: os,
        os_version: device.osVersion,
        token_type: 'fcm',
        is_logged_in: true,
        token_value,
      },
      () => {},
    );
  } catch {
    // Retried on the next launch.
  }
}
