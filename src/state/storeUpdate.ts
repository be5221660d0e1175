import { hasStoreUpdate, startStoreUpdate } from '@/platform/storeUpdate';

import { clearCache, getCache } from './cache';

/** Clears the cache for a new version, except the user record, which is needed to open offerings. */
async function clearForUpdate() {
  const user = await getCache()?.get('user');
  await clearCache();
  if (user) await getCache()?.set('user', user);
}

/** True if the backend asks for an update and the app store has one. Also clears the cache in that case. */
export async function needsUpdate(isAskedFor: boolean | undefined) {
  if (!isAskedFor || !(await hasStoreUpdate())) return false;
  await clearForUpdate();
  return true;
}

/** Starts the app store update, if one is available. */
export async function updateApp() {
  try {
    if (!(await hasStoreUpdate())) return;
    await clearForUpdate();
    await startStoreUpdate();
  } catch (reason) {
    console.warn('The store answered no update', reason);
  }
}
