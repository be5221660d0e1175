import { fileExists } from '@/platform/fileExists';
import { plainStorage } from '@/platform/plainStorage';

import { session } from './auth/session';
import { keepUnsent, readUnsent } from './unsent';

jest.mock('@/platform/fileExists', () => ({ fileExists: jest.fn((uri: string) => !uri.includes('lost')) }));

const DAYS = 24 * 60 * 60_000;

const signIn = (member: string | null) => session.set({ member, commData: '' });

/** Ends the app: what isn't on the device is gone. */
async function restart(member = 'asha') {
  await jest.advanceTimersByTimeAsync(2000);
  signIn(null);
  await readUnsent('');
  signIn(member);
}

beforeEach(async () => {
  jest.useFakeTimers();
  await plainStorage.removeAll();
  signIn(null);
  await readUnsent('');
  signIn('asha');
});
afterEach(() => jest.useRealTimers());

test('what was written is there after a restart, for its member alone and for 30 days', async () => {
  keepUnsent('chats/a', 'Hello');
  keepUnsent('chats/b', 'Sent meanwhile');
  keepUnsent('chats/b', undefined);
  keepUnsent('forms/a', 'A post');
  await restart('kabir');
  expect(await readUnsent('chats/')).toEqual([]);
  await restart();
  // Typed before the device's storage has been read.
  keepUnsent('chats/c', 'Bye');
  expect(await readUnsent('chats/')).toEqual([
    ['a', 'Hello'],
    ['c', 'Bye'],
  ]);
  jest.setSystemTime(Date.now() + 31 * DAYS);
  await restart();
  expect(await readUnsent('')).toEqual([]);
});

test('a sign-out cancels what is still to be written', async () => {
  keepUnsent('chats/a', 'Hello');
  session.set(undefined);
  await jest.advanceTimersByTimeAsync(2000);
  expect(await plainStorage.getItem('unsent')).toBeNull();
});

test('lost files are dropped, and the text around them is kept', async () => {
  const file = (name: string) => ({ uri: `file:///${name}`, name });
  const rest = { text: 'Look', link: 'lost.test', at: new Date(0) };
  keepUnsent('post', { ...rest, cover: 'file:///lost', photos: [file('lost'), file('there')] });
  await restart();
  expect(await readUnsent('')).toEqual([['post', { ...rest, photos: [file('there')] }]]);
  expect(fileExists).not.toHaveBeenCalledWith('lost.test');
});
