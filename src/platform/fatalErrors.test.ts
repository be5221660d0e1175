import { captureException, init, setUser } from '@sentry/react-native';
import { fetchUpdateAsync, reloadAsync } from 'expo-updates';
import { Alert } from 'react-native';

import { startCrashReports } from './crashReports';
import { offerRestartOnFatalErrors } from './fatalErrors';

jest.mock('./buildValues', () => ({ buildSettings: { crashReportsUrl: 'https://crashes.test' } }));
jest.mock('@sentry/react-native', () => ({ init: jest.fn(), setUser: jest.fn(), captureException: jest.fn() }));
jest.mock('expo-updates', () => ({
  isEnabled: true,
  checkForUpdateAsync: async () => ({ isAvailable: true }),
  fetchUpdateAsync: jest.fn(),
  reloadAsync: jest.fn(async () => {}),
}));

const settle = () => new Promise((resolve) => setTimeout(resolve));

test('a fatal error before crash reporting has started is reported, and "Restart" applies an update', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  const setGlobalHandler = jest.fn();
  Object.assign(globalThis, { __DEV__: false, ErrorUtils: { setGlobalHandler } });
  offerRestartOnFatalErrors();

  const error = new Error('Crashed');
  setGlobalHandler.mock.calls[0][0](error, true);
  await settle();
  expect(captureException).toHaveBeenCalledWith(error);
  expect(fetchUpdateAsync).toHaveBeenCalled();

  alert.mock.calls[0]?.[2]?.[0]?.onPress?.();
  expect(reloadAsync).toHaveBeenCalled();

  startCrashReports('member');
  await settle();
  expect(init).toHaveBeenCalledTimes(1);
  expect(setUser).toHaveBeenLastCalledWith({ id: 'member' });
});
