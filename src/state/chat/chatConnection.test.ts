import type { ConnectionListener, ServiceFor } from '@/platform/chat/service';

/** The calls made to the service, and by which member. */
let log: string[];
let isRefusing: boolean;
let listeners: Record<string, ConnectionListener>;

const service: ServiceFor = (id, token) => ({
  async open(given) {
    log.push(`open ${token}`);
    if (isRefusing) throw new Error('Away');
    listeners[id] = given;
    return { user: { id, pinned: [], total_unread_count: 0 }, mutes: [], at: '' };
  },
  pause() {},
  close: async () => void log.push(`close ${token}`),
  call: async (name, body) => void log.push(`${name} ${Object.values(body).join()}`) as never,
  upload: jest.fn(),
});

/** Reloads the modules with these build settings. */
function start(settings = {}) {
  jest.resetModules();
  Object.assign(process.env, { CHAT_KEY: '', LOCAL_CHAT: 'true' }, settings);
  jest.doMock('@/platform/chat/local', () => ({ localService: () => service }));
  jest.doMock('expo-network', () => ({ addNetworkStateListener: () => ({ remove() {} }) }));
  const { signIn } = require('../auth/session') as typeof import('../auth/session');
  const connection = require('./chatConnection') as typeof import('./chatConnection');
  const { logoutUser, onSignOut } = require('../auth/signOut') as typeof import('../auth/signOut');
  onSignOut(connection.leaveChat);
  return {
    ...connection,
    connects: () =>
      connection.connectedClient().then(
        () => true,
        () => false,
      ),
    logoutUser,
    ...(require('@/platform/tokenStorage') as typeof import('@/platform/tokenStorage')),
    enter: (userID: string) => signIn({ userID, chatToken: `${userID}'s token` }),
  };
}

let warn: jest.SpyInstance;

beforeEach(() => {
  [log, isRefusing, listeners] = [[], false, {}];
  warn = jest.spyOn(console, 'warn').mockImplementation();
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

test('the next caller retries a refused connection, and concurrent callers share one', async () => {
  const { enter, connects } = start();
  await enter('ann');
  isRefusing = true;
  expect(await Promise.all([connects(), connects()])).toEqual([false, false]);
  [log, isRefusing] = [[], false];
  expect(await Promise.all([1, 2, 3, 4, 5].map(connects))).toEqual(Array(5).fill(true));
  expect(log).toEqual(["open ann's token"]);
});

test('reconnects with backoff: 1, 2, 4 … at most 30 seconds', async () => {
  const { enter, connects } = start();
  await enter('ann');
  await connects();
  [log, isRefusing] = [[], true];
  listeners.ann!.onDisconnect();
  for (const [tries, seconds] of [1, 2, 4, 8, 16, 30, 30].entries()) {
    await jest.advanceTimersByTimeAsync(seconds * 1000 - 1);
    expect(log).toHaveLength(tries);
    await jest.advanceTimersByTimeAsync(1);
  }
});

test('signing out stops pushes even if no chat was opened', async () => {
  const { enter, logoutUser, tokenStorage } = start();
  await enter('ann');
  await tokenStorage.setToken('token_value_v2', 'this phone');
  await logoutUser();
  await jest.advanceTimersByTimeAsync(0);
  expect(log).toEqual(["open ann's token", 'removeDevice ann,this phone', "close ann's token"]);
});

test.each(['after a sign-out', 'without one'])('the next member, %s, gets a clean state', async (way) => {
  const { enter, connects, getChatClient, logoutUser } = start();
  await enter('ann');
  await connects();
  const formerChannel = getChatClient()!.channel('Groups', 'g');
  const listener = jest.fn();
  getChatClient()!.on(listener);

  if (way === 'after a sign-out') await logoutUser();
  await enter('bob');
  expect(getChatClient()).toBeUndefined();
  await connects();
  listeners.ann!.onEvent('', { name: 'notification.mark_read', total_unread_count: 7 });

  expect(log).toEqual(["open ann's token", "close ann's token", "open bob's token"]);
  expect(getChatClient()!.user).toMatchObject({ id: 'bob', total_unread_count: 0 });
  expect(getChatClient()!.channel('Groups', 'g')).not.toBe(formerChannel);
  expect(listener).not.toHaveBeenCalled();
  await expect(formerChannel.sendMessage({ text: 'Late' })).rejects.toThrow();
});

test.each([
  [{ CHAT_KEY: 'key' }, 'stream-chat'],
  [{ LOCAL_CHAT: '' }, 'LOCAL_CHAT'],
])('a build with %j has no chat, and logs why', async (settings, missing) => {
  jest.doMock(
    'stream-chat',
    () => {
      throw new Error('Not installed');
    },
    { virtual: true },
  );
  const { enter, connects } = start(settings);
  await enter('ann');
  expect(await connects()).toBe(false);
  expect(log).toEqual([]);
  expect(warn.mock.lastCall.join()).toContain(missing);
});
