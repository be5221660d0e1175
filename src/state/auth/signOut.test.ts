import AsyncStorage from '@react-native-async-storage/async-storage';
import { AxiosError } from 'axios';

import { accountApi, asPromise } from '@/api';
import { clients } from '@/api/clients';
import { onTokenRefused } from '@/api/session';
import { plainStorage } from '@/platform/plainStorage';
import { tokenStorage } from '@/platform/tokenStorage';

import { createCache } from '../cache';
import { openKeptTexts } from '../keptTexts';
import { keepReport } from '../lessonReports';
import { queryClient } from '../queries';
import { setAppDump } from '../slices/appDump';
import { setCommunityId } from '../slices/community';
import { store } from '../store';
import { endSignIn } from './endSignIn';
import { session, signIn } from './session';
import { endSession, logoutUser, onSignOut } from './signOut';

const farewells: unknown[] = [];
let onFarewell = () => {};

onTokenRefused(logoutUser);

beforeEach(async () => {
  farewells.length = 0;
  for (const client of [clients.apiClient, clients.multipartApiClient]) {
    client.defaults.adapter = async (config) => {
      if (config.url?.includes('unregister')) {
        farewells.push([config.headers.get('Authorization'), config.data]);
        onFarewell();
      }
      const response = { status: 401, data: { message: 'expired' }, statusText: '', headers: {}, config };
      throw new AxiosError('refused', undefined, config, undefined, response);
    };
  }
  await tokenStorage.setToken('authToken', 'token');
  await signIn({ userID: 'me', chatToken: 'chat', userFn: 'Kabir' });
});
afterEach(() => jest.restoreAllMocks());

test('three concurrent unauthorized responses sign out once and clear all member data', async () => {
  store.dispatch(setAppDump({ app_name: 'Dravenholt' }));
  store.dispatch(setCommunityId({ community_id: 'c' }));
  queryClient.setQueryData(['feed'], ['post']);

  const farewell = new Promise<void>((resolve) => (onFarewell = resolve));
  await Promise.allSettled([1, 2, 3].map(() => asPromise(accountApi.fetchUserBalance, {})));
  await farewell;
  // Waits for the sign-out, if it is still under way.
  await logoutUser();

  expect(farewells).toEqual([['token', '{"device_id":"this-phone"}']]);
  expect(await AsyncStorage.getAllKeys()).toEqual([]);
  expect(await tokenStorage.fetchToken('authToken')).toBeNull();
  expect(store.getState()).toMatchObject({ appDump: { app_name: 'Dravenholt' }, community: { name: '' } });
  expect(store.getState().community.community_id).toBeUndefined();
  expect(queryClient.getQueryData(['feed'])).toBeUndefined();
});

test("a failing sign-out step doesn't stop the others", async () => {
  const step = jest.fn().mockRejectedValue(new Error('no analytics'));
  onSignOut(step);
  await createCache();
  jest.spyOn(plainStorage, 'removeAll').mockRejectedValueOnce(new Error('busy'));
  await logoutUser();
  expect(step).toHaveBeenCalledTimes(1);
  expect(await tokenStorage.fetchToken('authToken')).toBeNull();
  await logoutUser();
  expect(step).toHaveBeenCalledTimes(1);
});

test.each([
  ['the backend has ended the session', endSession, 'me', true],
  ['the backend has ended the session', endSession, 'somebody else', false],
  ['the member has signed out', logoutUser, 'me', false],
  ['a refused token has ended the sign-out', () => Promise.all([logoutUser(), endSession()]), 'me', false],
])('after %s, what was unsent is there for %3$s: %4$s', async (_, leave, next, isThere) => {
  const texts = openKeptTexts();
  for (const text of ['H', 'Half a post']) texts.keep('post', text);
  await keepReport({
    courseId: 'c',
    lessonId: 'l',
    type: 'video',
    status: 'COMPLETED',
    currentProgress: 9,
    lessonDuration: 9,
  });
  await leave();
  expect(session.get()).toMatchObject({ member: null, hasEnded: leave === endSession });

  await endSignIn({ status: 200, data: { authtoken: 'new', userID: next, chatToken: 'chat' } }, { failure: '' });
  expect(openKeptTexts().all().get('post')).toBe(isThere ? 'Half a post' : undefined);
  expect(!!(await AsyncStorage.getItem('app/keptTexts'))?.includes('Half a post')).toBe(isThere);
  expect(!!(await AsyncStorage.getItem('app/lessonReports'))).toBe(isThere);
});
