import { getPowerStateAsync } from 'expo-battery';
import { getCarrierNameAsync } from 'expo-cellular';

import { getDeviceDetails } from './diagnostics';

jest.mock('./os', () => ({ isIoS: false }));
jest.mock('expo-battery', () => ({
  BatteryState: { 2: 'CHARGING' },
  getPowerStateAsync: jest.fn(async () => ({ batteryLevel: 0.5, batteryState: 2, lowPowerMode: false })),
}));
jest.mock('expo-cellular', () => ({ getCarrierNameAsync: jest.fn(async () => 'Airtel') }));
jest.mock('expo-device', () => ({ deviceName: 'Asha', manufacturer: 'Xiaomi', modelName: 'A1', osVersion: '15' }));

test('the details name the device, its battery, carrier and memory, without what can not be read', async () => {
  Object.assign(performance, { memory: { usedJSHeapSize: 9 } });
  const others = { deviceName: 'Asha', deviceManuFacturer: 'Xiaomi', deviceModel: 'A1', androidVersion: '15' };
  const powerState = { batteryLevel: 0.5, batteryState: 'charging', lowPowerMode: false };
  expect(await getDeviceDetails()).toEqual({ ...others, powerState, carrierName: 'Airtel', usedMemory: 9 });

  Object.assign(performance, { memory: undefined });
  jest.mocked(getPowerStateAsync).mockRejectedValueOnce(new Error('no battery'));
  // No SIM card.
  jest.mocked(getCarrierNameAsync).mockResolvedValueOnce(null);
  expect(await getDeviceDetails()).toEqual(others);
});
