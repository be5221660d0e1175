import { checkForUpdateAsync, fetchUpdateAsync } from 'expo-updates';
import { Alert } from 'react-native';

import { fetchScriptUpdate } from './scriptUpdate';

jest.mock('expo-updates', () => ({ isEnabled: true, checkForUpdateAsync: jest.fn(), fetchUpdateAsync: jest.fn() }));

test.each([
  ['an update is downloaded once the member agrees', { isAvailable: true }, { questions: 1, downloads: 1 }],
  ['an update that is taken back goes without asking', { isRollBackToEmbedded: true }, { questions: 0, downloads: 1 }],
  ['no update', {}, { questions: 0, downloads: 0 }],
])('%s', async (_title, answer, expected) => {
  jest.mocked(checkForUpdateAsync).mockResolvedValue({ isAvailable: false, ...answer } as never);
  const fetched = jest.mocked(fetchUpdateAsync).mockClear();
  const alert = jest.spyOn(Alert, 'alert').mockReset();
  alert.mockImplementation((_text, _message, buttons) => {
    expect(fetched).not.toHaveBeenCalled();
    buttons?.[1]?.onPress?.();
  });
  await fetchScriptUpdate(() => {});
  expect({ questions: alert.mock.calls.length, downloads: fetched.mock.calls.length }).toEqual(expected);
});
