import { communityApi } from '@/api';
import { chatTypeOf } from '@/navigation/resolveTarget';
import { tokenStorage } from '@/platform/tokenStorage';
import { setSingleComunity } from '@/state/slices/community';
import { setCommunityMetadata } from '@/state/slices/communityMetadata';
import { setActiveSpace } from '@/state/slices/spaces';
import { store } from '@/state/store';

import { enterCommunity } from './entries';

jest.mock('@/state/auth/startUp', () => ({ reloadUserSettings: async () => {}, reopenSpaces: async () => {} }));

const former = {
  community_id: 'former',
  tags: [{ label: 'News', value: 'news' }],
  follower_roles: { name: 'ADMIN', can_view_member_list: true },
  meta_data: { profile_label_colors: ['#123456'] },
  isCommunityOwner: true,
};
const entry = {
  _id: 'row',
  name: 'Chess',
  communityDetails: { community_id: 'chess', name: 'Old', created_by: 'ann' },
};

beforeEach(async () => {
  jest.spyOn(communityApi, 'getCommunityDetails').mockRejectedValue('Not now');
  store.dispatch(setSingleComunity(former));
  store.dispatch(setActiveSpace({ activeSpace: { space_id: 'markets' } }));
  await tokenStorage.setToken('activeSpaceId', 'markets');
});

test('entering a community keeps nothing of the former one but the tabs, with the key for their pages', async () => {
  jest.spyOn(communityApi, 'getUserDetails').mockResolvedValue({ data: { follower_roles: { name: 'USER' } } });
  const tabs = { bottom_tabs: [{ value: 'external', label: 'Shop' }], toolsSecretKey: 'key' };
  store.dispatch(setCommunityMetadata({ userId: 'me', isOwner: true, userRole: 'ADMIN', ...tabs }));
  await enterCommunity(entry);
  const { community, communityMetadata, spaces } = store.getState();
  expect(communityMetadata).toEqual({ userId: 'me', isOwner: false, userRole: 'USER', ...tabs });
  expect(community).toMatchObject({ community_id: 'chess', name: 'Chess', created_by: 'ann', isCommunityOwner: false });
  expect([community.follower_roles, community.tags, community.meta_data]).toEqual([{ name: 'USER' }, undefined, {}]);
  expect(spaces.activeSpace).toEqual({});
  expect(await tokenStorage.fetchToken('activeSpaceId')).toBeNull();
});

test('a failed request leaves the former community open', async () => {
  jest.spyOn(communityApi, 'getUserDetails').mockRejectedValue('Not now');
  await expect(enterCommunity(entry)).rejects.toBe('Not now');
  expect(store.getState()).toMatchObject({ community: former, spaces: { activeSpace: { space_id: 'markets' } } });
});

test.each([
  ['host/jc/', 'BroadcastChannel'],
  ['host/jcp/', 'BroadcastChannelPaid'],
  ['jcp.example/jg/', 'Groups'],
  ['host/jgp/', 'GroupsPaid'],
  ['host/g/', undefined],
  [undefined, undefined],
])('a chat with the prefix %s has the type %s', (prefix, type) => {
  expect(chatTypeOf(prefix)).toBe(type);
});
