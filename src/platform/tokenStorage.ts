import { plainStorage } from './plainStorage';
import { secrets } from './secrets';

const SECRET_KEYS = ['authToken', 'chatToken'];

const storageOf = (key: string) => (SECRET_KEYS.includes(key) ? secrets : plainStorage);

/** Device storage. Nothing here throws: a failing device yields false, a key never written null. */
export const tokenStorage = {
  async fetchToken(key: string): Promise<string | null | false> {
    try {
      return await storageOf(key).getItem(key);
    } catch {
      return false;
    }
  },

  /** Text is stored as it is, anything else as JSON. */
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

/** Each part is cleared even when another fails. */
export async function clearDeviceStorage() {
  const results = await Promise.allSettled([
    ...SECRET_KEYS.map((key) => secrets.removeItem(key)),
    plainStorage.removeAll(),
  ]);
  return results.every((result) => result.status === 'fulfilled');
}

/** iOS keeps secrets when the app is removed: without a member they belong to a former installation. */
export async function dropOrphanedSecrets() {
  if ((await tokenStorage.fetchToken('userToken')) === null) {
    await Promise.all(SECRET_KEYS.map((key) => tokenStorage.removeToken(key)));
  }
}
