import { hasStoreUpdate, startStoreUpdate } from '@/platform/storeUpdate';

import { clearCache } from './cache';

/** Whether an update that the backend asks for is to be had; the new version then starts with an empty cache. */
export async function needsUpdate(isAskedFor: boolean | undefined) {
  if (!isAskedFor || !(await hasStoreUpdate())) return false;
  await clearCache();
  return true;
}

/** Leaves for the store's own update, if there is one. */
export async function updateApp() {
  try {
    if (!(await hasStoreUpdate())) return;
    await clearCache();
    await startStoreUpdate();
  } catch (reason) {
    console.warn('The store answered no update', reason);
  }
}
