import { tokenStorage } from '@/platform/tokenStorage';

import { clearCache } from './cache';
import { queryClient } from './queries';
import { session } from './session';
import { cleared, store } from './store';

/** Enters another community; nothing of the former one stays. */
export async function switchCommunity(id: string) {
  const current = session.get();
  if (!current || id === current.commData) return;
  // Late answers of the former community find it closed.
  session.set(undefined);
  await clearCache();
  await tokenStorage.removeToken('activeSpaceId');
  await tokenStorage.setToken('commData', id);
  store.dispatch(cleared());
  queryClient.clear();
  if (!session.get()) session.set({ ...current, commData: id });
}
