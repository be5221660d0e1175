import { AFTER_FIRST_UNLOCK, deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

import type { KeyValueStorage } from './types';

/** Where session tokens lie. */
export const secrets: KeyValueStorage = {
  getItem: (key: string) => getItemAsync(key),
  // An iPhone starts the app for a push while it is locked, too.
  setItem: (key: string, value: string) => setItemAsync(key, value, { keychainAccessible: AFTER_FIRST_UNLOCK }),
  removeItem: (key: string) => deleteItemAsync(key),
};
