import { clients } from '@/api/clients';
import { hasAndroidPermission, readPhoneBook } from '@/platform/phoneBook';
import { tokenStorage } from '@/platform/tokenStorage';

import { session } from '../auth/session';
import { getContactList, syncedContacts, syncOnce } from './contactList';
import { numbersOf } from './numbers';

jest.mock('@/platform/phoneBook', () => ({ hasAndroidPermission: jest.fn(), readPhoneBook: jest.fn() }));
jest.mock('expo-localization', () => ({ getLocales: () => [{ regionCode: 'IN' }] }));

const phones = (...numbers: (string | undefined)[]) => numbers.map((number) => ({ number }));
const book = [
  { id: '1', fullName: 'Zoya', phones: phones('98765 43210', undefined, 'ask her', '+44 20 7946 0958') },
  { id: '2', fullName: 'Zoya at work', phones: phones('+919876543210', '121', '+49 30 1234567890123') },
  { id: '3', givenName: 'Anil', familyName: 'Rao', phones: phones('09123456780') },
  { phones: phones('9000000001') },
];
const numbers = [
  { displayName: 'Zoya', recordID: '1', phonenumber: '+919876543210' },
  { displayName: 'Zoya', recordID: '1', phonenumber: '+442079460958' },
  { displayName: 'Anil Rao', recordID: '3', phonenumber: '+919123456780' },
  { displayName: null, recordID: null, phonenumber: '+919000000001' },
];
const members = ['Anil', 'Meera', 'Zoya'].map((displayName) => ({ displayName, onDorvesk: true }));

const request = jest.spyOn(clients.apiClient, 'request');
const stored = async () => JSON.parse((await tokenStorage.fetchToken('contactList')) || 'null');

beforeEach(async () => {
  session.set({ member: 'me', commData: '' });
  await tokenStorage.removeToken('contactList');
  jest.mocked(hasAndroidPermission).mockResolvedValue(true);
  jest.mocked(readPhoneBook).mockReset().mockResolvedValue(book);
  request.mockReset().mockResolvedValue({ status: 200, data: { contactData: [...members].reverse() } });
});

test('concurrent syncs send each number once, in E.164 format, and store the result by name', async () => {
  await Promise.all([getContactList(), getContactList()]);
  expect(request.mock.calls.map(([{ data }]) => data)).toEqual([{ contactData: numbers }]);
  expect(await stored()).toEqual(members);

  await getContactList();
  expect(readPhoneBook).toHaveBeenCalledTimes(1);
});

test.each([
  ["the member's calling code", { callingCode: '+91', phoneCountry: 'US' }, numbers],
  ["the phone's country without one", { callingCode: '', phoneCountry: 'IN' }, numbers],
  ['nothing without either', {}, []],
])('numbers without a country get %s', (_, origin, found) => expect(numbersOf(book, origin)).toEqual(found));

test('a failed forced sync keeps the stored members', async () => {
  await getContactList();
  request.mockRejectedValue(new Error('Network Error'));
  expect(await getContactList(true)).toBe(false);
  expect(request).toHaveBeenCalledTimes(2);
  expect(await stored()).toEqual(members);
});

test('without permission nothing is read', async () => {
  jest.mocked(hasAndroidPermission).mockResolvedValue(false);
  await getContactList(true);
  expect(readPhoneBook).not.toHaveBeenCalled();
});

test('discards a response that arrives after sign-out', async () => {
  request.mockImplementation(async () => {
    session.set({ member: null, commData: '' });
    return { status: 200, data: { contactData: members } };
  });
  await getContactList();
  expect(await stored()).toBeNull();
});

test('a picker waits for a late first sync, and gets an error if it fails', async () => {
  request.mockRejectedValueOnce(new Error('Network Error'));
  await expect(syncedContacts()).rejects.toThrow();

  void getContactList();
  expect(await syncedContacts()).toEqual(members);
  expect(request).toHaveBeenCalledTimes(2);
});

test('a picker shows the stored contacts at once, and syncs them once in each run of the app', async () => {
  session.set({ member: 'somebody who signed in earlier', commData: '' });
  await tokenStorage.setToken('contactList', members);
  expect(await syncedContacts()).toEqual(members);
  expect(request).not.toHaveBeenCalled();

  request.mockRejectedValueOnce(new Error('Network Error'));
  const joined = { displayName: 'Bela', onDorvesk: true };
  request.mockResolvedValue({ status: 200, data: { contactData: [joined] } });
  for (let openings = 3; openings > 0; openings--) await syncOnce();
  expect(request).toHaveBeenCalledTimes(2);
  expect(await syncedContacts()).toEqual([joined]);
});
