import { clients } from '@/api/clients';
import * as build from '@/config/build';
import { hasStoreUpdate } from '@/platform/storeUpdate';
import { tokenStorage } from '@/platform/tokenStorage';

import { createCache, getCache, readCached } from '../cache';
import { loadCommunityDetails, loadCommunityRecord } from '../community/communityRecord';
import { switchFeed } from '../community/switchFeed';
import { setUserDetails } from '../slices/communityMetadata';
import { setActiveSpace } from '../slices/spaces';
import { cleared, store } from '../store';
import { storeProfileNames } from './memberNames';
import { session } from './session';
import { reloadUserSettings, startUp } from './startUp';

jest.mock('@/platform/storeUpdate', () => ({ hasStoreUpdate: jest.fn(async () => false) }));
jest.mock('@/platform/push', () => ({ askToNotify: async () => false }));

const member = { first_name: 'Kabir' };
const metadata = { user_id: 'me', is_owner: false, user_profile: member };
const settings = { p_n: '+91', bottom_tabs: [{ value: 'feed', label: 'Feed' }], comm_metadata: metadata };

/** Mock responses, keyed by path suffix. */
let replies: Record<string, unknown>;

beforeEach(async () => {
  replies = { 'session/check': { status: true }, fetchusersettings: settings };
  for (const client of [clients.apiClient, clients.multipartApiClient]) {
    client.defaults.adapter = async (config) => {
      const name = Object.keys(replies).find((path) => config.url?.endsWith(path));
      const data = await replies[name ?? ''];
      if (!data) throw new Error('Not reached');
      return { status: 200, data, statusText: '', headers: {}, config };
    };
  }
  store.dispatch(cleared());
  await createCache();
  await getCache()!.set('user', '');
});

const start = async () => {
  const open = jest.fn();
  await startUp(open).catch(() => {});
  return open.mock.calls.map(([opening]) => opening.firstName);
};

test('opens the home from the cache, then refreshes; a later failure changes nothing', async () => {
  expect(await start()).toEqual(['Kabir']);
  replies.fetchusersettings = { ...settings, comm_metadata: { ...metadata, user_profile: { first_name: 'Asha' } } };
  expect(await start()).toEqual(['Kabir', 'Asha']);
  delete replies.fetchusersettings;
  expect(await start()).toEqual(['Asha']);
  expect(store.getState().communityMetadata.userDetails?.fn).toBe('Asha');
});

test('without a connection, the home opens only for a member who has answered the questions', async () => {
  const keep = (is_verified: boolean) => {
    const kyc_details = { is_required: true, data: [], is_verified };
    return getCache()!.set('user', JSON.stringify({ ...settings, comm_metadata: { ...metadata, kyc_details } }));
  };
  delete replies.fetchusersettings;
  await keep(true);
  expect(await start()).toEqual(['Kabir']);
  await keep(false);
  await expect(startUp(() => {})).rejects.toMatchObject({ data: 'Request failed. Please try again!' });
});

test('the user record survives clearing the cache for an update', async () => {
  jest.mocked(hasStoreUpdate).mockResolvedValue(true);
  replies.fetchusersettings = { ...settings, comm_metadata: { ...metadata, optional_update: true } };
  await start();
  expect(store.getState().communityMetadata).toMatchObject({ doUpdate: false, optionalUpdate: true });
  expect(await readCached('user')).toMatchObject({ p_n: '+91' });
});

test("a community without a link for Super Thanks doesn't keep the former one's", async () => {
  await tokenStorage.setToken('super_thanks_url', 'https://thanks.example');
  await start();
  await new Promise(setImmediate);
  expect(await tokenStorage.fetchToken('super_thanks_url')).toBeNull();
});

test('ignores a response that arrives after sign-out', async () => {
  replies.fetchusersettings = Promise.resolve(settings).then((reply) => {
    session.set({ member: null, commData: '' });
    return reply;
  });
  expect(await start()).toEqual([]);
  expect(await readCached('user')).toBeUndefined();
});

test('a later community record keeps the fields from the details response', async () => {
  replies['community/get'] = {
    data: { meta_data: { profile_label_colors: ['#fff'], is_company_needed_explicitly: true } },
  };
  replies['role/get'] = { data: { name: 'Markets', meta_data: { guidelines: 'Be kind' } } };
  await loadCommunityDetails();
  await loadCommunityRecord();
  expect(store.getState().community).toMatchObject({
    name: 'Markets',
    meta_data: { guidelines: 'Be kind', profile_label_colors: ['#fff'], is_company_needed: true },
  });
});

test('ignores the role for a feed space that is no longer active', async () => {
  store.dispatch(setActiveSpace({ activeSpace: { space_id: 'first' } }));
  replies['role/get'] = Promise.resolve({ data: { name: 'First' } }).then((reply) => {
    store.dispatch(setActiveSpace({ activeSpace: { space_id: 'second' } }));
    return reply;
  });
  await loadCommunityRecord();
  expect(store.getState().community.name).toBe('');
});

test('a repeated start keeps the feed space that the member has switched to', async () => {
  const [first, second] = [{ space_id: 'first' }, { space_id: 'second' }];
  replies['get_all_spaces'] = { data: { all_spaces: [first, second], pinned_space: first } };
  replies['space/bottom_tabs'] = { data: settings.bottom_tabs };
  replies.fetchusersettings = { ...settings, comm_metadata: { ...metadata, has_spaces: true } };
  await start();
  expect(store.getState().spaces.activeSpace).toEqual(first);
  await switchFeed(second);
  await start();
  expect(store.getState().spaces.activeSpace).toEqual(second);
});

test('what changes while the settings reload is kept', async () => {
  replies.fetchusersettings = Promise.resolve(settings).then((reply) => {
    store.dispatch(setUserDetails({ fn: 'Asha' }));
    return reply;
  });
  await reloadUserSettings();
  expect(store.getState().communityMetadata).toMatchObject({ userId: 'me', userDetails: { fn: 'Asha' } });
});

test.each([
  ['start', start],
  ['reload of the settings', reloadUserSettings],
])('a name saved during the %s is kept, also for the next launch', async (_read, read) => {
  await getCache()!.set('user', JSON.stringify(settings));
  const saved = { first_name: 'Asha', last_name: 'Rao' };
  Object.defineProperty(replies, 'fetchusersettings', { get: () => storeProfileNames(saved).then(() => settings) });
  await read();
  expect(store.getState().communityMetadata.userDetails).toMatchObject({ fn: 'Asha', ln: 'Rao' });
  expect(await readCached('user')).toMatchObject({ f_n: 'Asha', l_n: 'Rao', comm_metadata: { user_profile: saved } });
});

test('over the device limit, a multi-community build returns to the community picker', async () => {
  const isMultiCommunity = jest.replaceProperty(build, 'isMultiCommunity', true);
  session.set({ member: 'me', commData: 'c' });
  replies['session/check'] = { status: false, active_logins: 3, limit: 2 };
  expect(await start()).toEqual([]);
  expect(session.get()?.commData).toBe('');
  expect(store.getState().optimizeSlice.snackBarText).toContain('too many devices');
  isMultiCommunity.restore();
});
