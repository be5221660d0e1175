import { tokenStorage } from '@/platform/tokenStorage';

import { clearCache } from './cache';
import { queryClient } from './queries';
import { joinComm, session } from './session';
import { cleared, store } from './store';

/** Enters another community; nothing of the former one stays. */
export async function switchCommunity(id: string) {
  if (id === session.get()?.commData) return;
  await clearCache();
  await tokenStorage.removeToken('activeSpaceId');
  await tokenStorage.setToken('commData', id);
  store.dispatch(cleared());
  queryClient.clear();
  joinComm(id);
}
