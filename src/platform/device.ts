import {
  applicationId,
  getAndroidId,
  getIosIdForVendorAsync,
  nativeApplicationVersion,
  nativeBuildVersion,
} from 'expo-application';
import * as Device from 'expo-device';

import { isIoS } from './os';
import type { DeviceInfo } from './types';

let vendorId = '';

export const device: DeviceInfo = {
  appVersion: nativeApplicationVersion ?? '',
  bundleId: applicationId ?? '',
  buildNumber: nativeBuildVersion ?? '',
  brand: Device.brand ?? '',
  name: Device.deviceName ?? '',
  osVersion: Device.osVersion ?? '',
  deviceId: (isIoS ? Device.modelId : Device.designName) ?? '',
  uniqueId: async () => (isIoS ? (vendorId ||= (await getIosIdForVendorAsync()) ?? '') : getAndroidId()),
};
