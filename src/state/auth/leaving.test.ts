import AsyncStorage from '@react-native-async-storage/async-storage';

import { clients } from '@/api/clients';
import { tokenStorage } from '@/platform/tokenStorage';

import { createCache } from '../cache';
import { signIn } from './session';
import { logoutUser } from './signOut';
import { startUp } from './startUp';

jest.mock('@/platform/push', () => ({ askToNotify: async () => false }));
jest.mock('@/platform/storeUpdate', () => ({ hasStoreUpdate: async () => false }));

/** Waits for turns of the event loop. Storage needs one for each operation. */
const turns = async (count: number) => {
  for (let turn = 0; turn < count; turn++) await new Promise(setImmediate);
};

// Like a phone's storage, this mock is slow and runs operations in sequence.
jest.mock('@react-native-async-storage/async-storage', () => {
  const entries = new Map<string, string>();
  let last: Promise<unknown> = Promise.resolve();
  const slow =
    <Args extends unknown[], T>(work: (...args: Args) => T) =>
    (...args: Args) => {
      const result = last.then(() => new Promise(setImmediate)).then(() => work(...args));
      last = result;
      return result;
    };
  return {
    getItem: slow((key: string) => entries.get(key) ?? null),
    setItem: slow((key: string, value: string) => void entries.set(key, value)),
    removeItem: slow((key: string) => void entries.delete(key)),
    getAllKeys: slow(() => [...entries.keys()]),
    multiRemove: slow((keys: string[]) => keys.forEach((key) => entries.delete(key))),
  };
});

const settings = { f_n: 'Kabir', p_n: '+91', comm_metadata: { user_id: 'me', user_profile: { first_name: 'Kabir' } } };

test.each([0, 2, 4, 6])(
  'settings that arrive %i storage operations after the sign-out leave nothing of the member',
  async (delay) => {
    let answer: (reply: object) => void;
    const asked = new Promise<void>((isAsked) => {
      clients.apiClient.defaults.adapter = async (config) => {
        const isLate = config.url?.endsWith('fetchusersettings');
        const data = isLate ? await new Promise((reply) => ((answer = reply), isAsked())) : {};
        return { status: 200, data, statusText: '', headers: {}, config };
      };
    });
    await createCache();
    await tokenStorage.setToken('authToken', 'token');
    await signIn({ userID: 'me', chatToken: 'chat' });
    const start = startUp(() => {});

    await asked;
    const leaving = logoutUser();
    await turns(delay);
    answer!(settings);
    await Promise.all([leaving, start]);
    await turns(50);
    expect(await AsyncStorage.getAllKeys()).toEqual([]);
  },
);
