import { AFTER_FIRST_UNLOCK, deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

import type { KeyValueStorage } from './types';

/** Secure storage for session tokens. */
export const secrets: KeyValueStorage = {
  getItem: (key: string) => getItemAsync(key),
  // iOS can launch the app for a push while the phone is locked.
  setItem: (key: string, value: string) => setItemAsync(key, value, { keychainAccessible: AFTER_FIRST_UNLOCK }),
  removeItem: (key: string) => deleteItemAsync(key),
};
