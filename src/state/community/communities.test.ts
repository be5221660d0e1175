import { AxiosError, type AxiosResponse } from 'axios';

import { clients } from '@/api/clients';
import { navigate } from '@/navigation/rootNavigation';
import { tokenStorage } from '@/platform/tokenStorage';

import { session } from '../auth/session';
import { cleared, store } from '../store';
import { hasOtherCommunities, openCommunity, readCommunities } from './communities';

jest.mock('@/platform/push', () => ({ askToNotify: () => new Promise(() => {}) }));
jest.mock('@/navigation/rootNavigation', () => ({ navigate: jest.fn() }));

const pottery = { id: 'pottery', name: 'Clay & Kiln', pic: 'https://pictures.example/clay.jpg' };
const entry = (communityDetails: object) => ({ communityDetails, role_name: 'USER' });

type Reply = [status: number, data?: unknown];

/** Mocks backend responses by path suffix. Any other request gets an empty response. */
function answer(replies: Record<string, Reply>) {
  for (const client of [clients.apiClient, clients.multipartApiClient]) {
    client.defaults.adapter = async (config) => {
      const [, [status, data]] = Object.entries(replies).find(([path]) => config.url?.endsWith(path)) ?? [
        '',
        [200, {}],
      ];
      const response = { status, data, statusText: '', headers: {}, config } as AxiosResponse;
      if (status !== 200) throw new AxiosError('', '', config, {}, status ? response : undefined);
      return response;
    };
  }
}

const outcome = () => ({
  entered: session.get()?.commData,
  opened: jest.mocked(navigate).mock.calls[0],
  said: store.getState().optimizeSlice.snackBarText,
});

beforeEach(async () => {
  jest.clearAllMocks();
  store.dispatch(cleared());
  await tokenStorage.removeToken('showHome');
  session.set({ member: 'me', commData: '' });
});

const limit = { active_logins: 3, limit: 2 };
const limitScreen = ['LogoutAllInitialScreen', { loggedInDevicesCount: 3, limit: 2, community: pottery }];

test.each<[string, Reply, Partial<ReturnType<typeof outcome>>]>([
  ['lets the member in', [200, { status: true }], { entered: 'pottery' }],
  ['finds too many devices', [200, { status: false, ...limit }], { opened: limitScreen as never }],
  ['refuses by the limit alone', [403, limit], { opened: limitScreen as never }],
  ['fails with a message', [503, { message: 'Back soon' }], { said: 'Back soon' }],
  ['is not reached', [0], { said: 'Request failed. Please try again!' }],
  ['says nothing', [200, {}], { said: 'Request failed. Please try again!' }],
])('a device check that %s', async (_, reply, expected) => {
  answer({ create_session_for_my_community: [500], 'session/check': reply });
  await openCommunity(pottery);
  expect(outcome()).toEqual({ entered: '', opened: undefined, said: '', ...expected });
});

test.each([
  ['one community is entered', [pottery, { id: 'x', name: 'undefined' }], { entered: 'pottery' }, 'false'],
  ['several wait for the choice', [pottery, { id: 'chess', name: 'The Quiet Rook' }], {}, null],
  [
    'one that has moved leads to its app',
    [{ ...pottery, ios_redirect_url: 'https://apps.example' }],
    { opened: ['AppDownloadScreen', { ...pottery, ios_redirect_url: 'https://apps.example' }] },
    null,
  ],
])('%s, even if the notification permission prompt is unanswered', async (_, found, expected, showHome) => {
  answer({ allcommunity: [200, { data: found.map(entry) }], 'session/check': [200, { status: true }] });
  jest.useFakeTimers();
  const reading = readCommunities();
  await jest.advanceTimersByTimeAsync(5000);
  await reading;
  expect(outcome()).toEqual({ entered: '', opened: undefined, said: '', ...expected });
  expect(await tokenStorage.fetchToken('showHome')).toBe(showHome);
});

test('whoever joins a second community on the web gets the way to the list', async () => {
  await tokenStorage.setToken('showHome', 'false');
  session.set({ member: 'me', commData: 'pottery' });
  const joined = [entry(pottery)];
  answer({ allcommunity: [200, { data: joined }] });
  expect(await hasOtherCommunities()).toBe(false);
  joined.push(entry({ id: 'chess', name: 'The Quiet Rook' }));
  expect(await hasOtherCommunities()).toBe(true);

  // Removed from the open one.
  await tokenStorage.setToken('showHome', 'false');
  joined.shift();
  expect(await hasOtherCommunities()).toBe(true);
});
