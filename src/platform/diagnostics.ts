import * as Device from 'expo-device';
import { getNetworkStateAsync } from 'expo-network';

import { isIoS } from './os';

/** For error reports, whose readers expect these exact keys. */
export const getDeviceDetails = (): object => ({
  deviceName: Device.deviceName ?? undefined,
  deviceManuFacturer: Device.manufacturer ?? undefined,
  deviceModel: Device.modelName ?? undefined,
  androidVersion: (!isIoS && Device.osVersion) || undefined,
});

export const getNetworkDetails = (): Promise<object> => getNetworkStateAsync().catch(() => ({}));
