import { tokenStorage } from '@/platform/tokenStorage';

import { session } from '../auth/session';
import { clearCache } from '../cache';
import { setCommPicName } from '../slices/community';
import { showSnackbar } from '../snackbar';
import { clearState, store } from '../store';

/** The name and picture to show until the community has loaded. */
type Looks = { name: string; pic?: string };

/** Switches to a community and clears the previous one's data. */
export async function switchCommunity(id: string, looks?: Looks) {
  const current = session.get();
  if (!current || id === current.commData) return;
  // Requests read the community id from storage.
  if (!(await tokenStorage.setToken('commData', id))) return showSnackbar('Please try again!');
  if (session.get() !== current) return;
  // Clear the session so that late responses for the previous community are ignored.
  session.set(undefined);
  await clearCache().catch(() => {});
  await tokenStorage.removeToken('activeSpaceId');
  clearState();
  if (session.get()) return;
  if (looks) store.dispatch(setCommPicName({ name: looks.name, community_pic: looks.pic }));
  session.set({ ...current, commData: id });
}
