import { BatteryState, getPowerStateAsync } from 'expo-battery';
import { getCarrierNameAsync } from 'expo-cellular';
import * as Device from 'expo-device';
import { getNetworkStateAsync } from 'expo-network';

import { isIoS } from './os';

/** Undefined if the value can't be read. */
const read = async <T>(query: () => T) => {
  try {
    return (await query()) || undefined;
  } catch {
    return undefined;
  }
};

async function powerState() {
  const { batteryLevel, batteryState, lowPowerMode } = await getPowerStateAsync();
  return { batteryLevel, batteryState: BatteryState[batteryState]?.toLowerCase(), lowPowerMode };
}

/** Only the script's share: no package that the app uses can read the rest. */
const usedMemory = () => (performance as { memory?: { usedJSHeapSize: number } }).memory?.usedJSHeapSize;

/** For error reports, whose readers expect these exact keys. */
export const getDeviceDetails = async (): Promise<object> => ({
  deviceName: Device.deviceName ?? undefined,
  deviceManuFacturer: Device.manufacturer ?? undefined,
  powerState: await read(powerState),
  carrierName: await read(getCarrierNameAsync),
  usedMemory: await read(usedMemory),
  deviceModel: Device.modelName ?? undefined,
  androidVersion: (!isIoS && Device.osVersion) || undefined,
});

export const getNetworkDetails = (): Promise<object> => getNetworkStateAsync().catch(() => ({}));
