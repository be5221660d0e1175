import { getPermissionsAsync, requestPermissionsAsync } from 'expo-contacts';
import { Alert } from 'react-native';

import { hasAndroidPermission } from './phoneBook';

jest.mock('./os', () => ({ isIoS: false }));
jest.mock('expo-contacts', () => ({ getPermissionsAsync: jest.fn(), requestPermissionsAsync: jest.fn() }));

const asked = jest.mocked(requestPermissionsAsync);

test.each([
  ['is granted', { granted: true, canAskAgain: true }, undefined, { dialogs: 0, asked: 0, granted: true }],
  ['was refused for good', { granted: false, canAskAgain: false }, undefined, { dialogs: 0, asked: 0, granted: false }],
  ['may be asked for', { granted: false, canAskAgain: true }, 'Not now', { dialogs: 1, asked: 0, granted: false }],
  ['may be asked for', { granted: false, canAskAgain: true }, 'Accept', { dialogs: 1, asked: 1, granted: true }],
])('Android permission that %s: %j, pressing %s', async (_state, permission, answer, expected) => {
  jest.mocked(getPermissionsAsync).mockResolvedValue(permission as never);
  asked.mockReset().mockResolvedValue({ granted: true } as never);
  const dialog = jest.spyOn(Alert, 'alert').mockReset();
  dialog.mockImplementation((_title, message, buttons) => {
    expect(message).toMatch(/sends their names and phone numbers to its server/);
    expect(asked).not.toHaveBeenCalled();
    buttons!.find(({ text }) => text === answer)!.onPress!();
  });
  const granted = await hasAndroidPermission();
  expect({ dialogs: dialog.mock.calls.length, asked: asked.mock.calls.length, granted }).toEqual(expected);
});
