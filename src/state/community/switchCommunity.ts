import { tokenStorage } from '@/platform/tokenStorage';

import { clearCache } from '../cache';
import { setCommPicName } from '../slices/community';
import { showSnackbar } from '../snackbar';
import { session } from '../auth/session';
import { clearState, store } from '../store';

/** What shows of the community until it has been read. */
type Looks = { name: string; pic?: string };

/** Enters a community; nothing of the former one stays. */
export async function switchCommunity(id: string, looks?: Looks) {
  const current = session.get();
  if (!current || id === current.commData) return;
  // Requests take the community from there.
  if (!(await tokenStorage.setToken('commData', id))) return showSnackbar('Please try again!');
  if (session.get() !== current) return;
  // Late answers of the former community find it closed.
  session.set(undefined);
  await clearCache().catch(() => {});
  await tokenStorage.removeToken('activeSpaceId');
  clearState();
  if (session.get()) return;
  if (looks) store.dispatch(setCommPicName({ name: looks.name, community_pic: looks.pic }));
  session.set({ ...current, commData: id });
}
