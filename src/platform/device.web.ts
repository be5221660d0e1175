import Constants from 'expo-constants';

import { buildDefaults } from './buildValues';
import type { DeviceInfo } from './types';

/** A random id generated once per browser. Survives clearing the member's data. */
function browserId(name: string) {
  const key = `browser.${name}`;
  let id = localStorage.getItem(key);
  if (!id) {
    id = Array.from(crypto.getRandomValues(new Uint8Array(8)), (byte) => byte.toString(16).padStart(2, '0')).join('');
    localStorage.setItem(key, id);
  }
  return id;
}

export const device: DeviceInfo = {
  appVersion: Constants.expoConfig?.version ?? '',
  // Expo strips the `ios` and `android` sections from the browser's config.
  bundleId: buildDefaults.applicationId ?? '',
  buildNumber: buildDefaults.versionCode ?? '',
  brand: '',
  name: '',
  osVersion: '',
  deviceId: browserId('deviceId'),
  uniqueId: async () => browserId('uniqueId'),
};
