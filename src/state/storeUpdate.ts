import { hasStoreUpdate, startStoreUpdate } from '@/platform/storeUpdate';

import { clearCache, getCache } from './cache';

/** A new version starts with an empty cache. The member's own record stays: offerings open by what it says. */
async function clearForUpdate() {
  const user = await getCache()?.get('user');
  await clearCache();
  if (user) await getCache()?.set('user', user);
}

/** Whether an update that the backend asks for is to be had; the cache is then emptied for it. */
export async function needsUpdate(isAskedFor: boolean | undefined) {
  if (!isAskedFor || !(await hasStoreUpdate())) return false;
  await clearForUpdate();
  return true;
}

/** Leaves for the store's own update, if there is one. */
export async function updateApp() {
  try {
    if (!(await hasStoreUpdate())) return;
    await clearForUpdate();
    await startStoreUpdate();
  } catch (reason) {
    console.warn('The store answered no update', reason);
  }
}
