import Constants from 'expo-constants';

import { os } from './os';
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

const app = Constants.expoConfig;

export const device: DeviceInfo = {
  appVersion: app?.version ?? '',
  bundleId: (os === 'ios' ? app?.ios?.bundleIdentifier : app?.android?.package) ?? '',
  buildNumber: String((os === 'ios' ? app?.ios?.buildNumber : app?.android?.versionCode) ?? ''),
  brand: '',
  name: '',
  osVersion: '',
  deviceId: browserId('deviceId'),
  uniqueId: async () => browserId('uniqueId'),
};
