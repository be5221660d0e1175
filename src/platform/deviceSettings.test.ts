import { AppState, Linking } from 'react-native';

import { deviceSettings } from './deviceSettings';

jest.mock('./os', () => ({ isIoS: false }));
jest.mock('./device', () => ({ device: { brand: 'Xiaomi' } }));
jest.mock('react-native-notify-kit', () => ({
  __esModule: true,
  default: { openPowerManagerSettings: async () => {} },
}));

test.each([
  ['opens', 0],
  ['is missing', 1],
])("if the maker's page %s, the app's settings open %i times", async (page, times) => {
  jest.useFakeTimers();
  AppState.currentState = 'active';
  const listen = jest.spyOn(AppState, 'addEventListener');
  const open = jest.spyOn(Linking, 'openSettings').mockClear();
  void deviceSettings.autostart!();
  if (page === 'opens') for (const [, hear] of listen.mock.calls) hear('background');
  await jest.runAllTimersAsync();
  expect(open).toHaveBeenCalledTimes(times);
});
