import { withMovedFiles } from './movedFiles';
import { plainStorage } from './plainStorage';
import { secrets } from './secrets';

const SECRET_KEYS = ['authToken', 'chatToken'];

const storageOf = (key: string) => (SECRET_KEYS.includes(key) ? secrets : plainStorage);

/** Device storage that never throws: methods return false on failure, and a missing key reads as null. */
export const tokenStorage = {
  async fetchToken(key: string): Promise<string | null | false> {
    try {
      const text = await storageOf(key).getItem(key);
      return text && withMovedFiles(text);
    } catch {
      return false;
    }
  },

  /** Strings are stored unchanged, other values as JSON. */
  async setToken(key: string, value: unknown): Promise<boolean> {
    try {
      await storageOf(key).setItem(key, typeof value === 'string' ? value : JSON.stringify(value ?? null));
      return true;
    } catch {
      return false;
    }
  },

  async removeToken(key: string): Promise<boolean> {
    try {
      await storageOf(key).removeItem(key);
      return true;
    } catch {
      return false;
    }
  },
};

/** Clears secure and plain storage, `except` for some plain keys; a failure in one doesn't stop the other. */
export async function clearDeviceStorage(except?: string[]) {
  const results = await Promise.allSettled([
    ...SECRET_KEYS.map((key) => secrets.removeItem(key)),
    plainStorage.removeAll('', except),
  ]);
  return results.every((result) => result.status === 'fulfilled');
}

/** The iOS keychain survives an uninstall, so secrets without a stored member are from a previous install. */
export async function dropOrphanedSecrets() {
  if ((await tokenStorage.fetchToken('userToken')) === null) {
    await Promise.all(SECRET_KEYS.map((key) => tokenStorage.removeToken(key)));
  }
}
