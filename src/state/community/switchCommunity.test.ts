import { tokenStorage } from '@/platform/tokenStorage';

import { session } from '../auth/session';
import { createCache, getCache, readCached } from '../cache';
import { queryClient } from '../queries';
import { setCommunityId } from '../slices/community';
import { store } from '../store';
import { switchCommunity } from './switchCommunity';

test("switching community clears the previous one's data", async () => {
  await createCache();
  await getCache()!.set('user', '{}');
  await tokenStorage.setToken('activeSpaceId', 'space');
  session.set({ member: 'me', commData: 'former' });
  store.dispatch(setCommunityId({ community_id: 'former' }));
  queryClient.setQueryData(['feed'], ['post']);

  await switchCommunity('other', { name: 'Other' });
  expect(session.get()).toEqual({ member: 'me', commData: 'other' });
  expect(await tokenStorage.fetchToken('commData')).toBe('other');
  expect(await tokenStorage.fetchToken('activeSpaceId')).toBeNull();
  expect(await readCached('user')).toBeUndefined();
  expect(store.getState().community).toMatchObject({ community_id: undefined, name: 'Other' });
  expect(queryClient.getQueryData(['feed'])).toBeUndefined();
});
