import { Paths } from 'expo-file-system';

import { DAY } from '@/lib/units';
import { deleteLeftCopies } from '@/platform/pickedCopies';
import { clearDeviceStorage, tokenStorage } from '@/platform/tokenStorage';

import { session } from './auth/session';
import { dropKeptTexts, loadKeptTexts, openKeptTexts } from './keptTexts';

jest.mock('@/platform/pickedCopies');

const signIn = (member: string, commData = 'here') => session.set({ member, commData });
const kept = (place?: string) => Object.fromEntries(openKeptTexts(place).all());

/** Ends the app after the longest pause between two writes, and starts it again. */
async function restart() {
  await jest.advanceTimersByTimeAsync(500);
  await loadKeptTexts();
}

beforeEach(async () => {
  jest.useFakeTimers();
  dropKeptTexts();
  await clearDeviceStorage();
  signIn('me');
});

test('texts outlive the app, for the member and the place they were written in', async () => {
  const { keep } = openKeptTexts();
  for (const text of ['H', 'He', 'Hello']) keep('post', { text });
  keep('comment', 'Sent');
  keep('comment', undefined);
  openKeptTexts('chats').keep('a', 'Hi');
  await restart();
  expect([kept(), kept('chats')]).toEqual([{ post: { text: 'Hello' } }, { a: 'Hi' }]);
  signIn('me', 'there');
  expect([kept(), kept('chats')]).toEqual([{}, { a: 'Hi' }]);
  signIn('somebody');
  expect([kept(), kept('chats')]).toEqual([{}, {}]);
});

test('they are dropped after 30 days without a change, unless they can wait', async () => {
  const { keep } = openKeptTexts();
  for (const key of ['old', 'edited']) keep(key, 1);
  openKeptTexts(undefined, { canWait: true }).keep('waiting', 3);
  jest.advanceTimersByTime(20 * DAY);
  keep('old', 1);
  keep('edited', 2);
  jest.advanceTimersByTime(11 * DAY);
  expect(kept()).toEqual({ edited: 2, waiting: 3 });
  await restart();
  expect(kept()).toEqual({ edited: 2, waiting: 3 });
});

test('a clock that is wrong for a while costs nothing', async () => {
  openKeptTexts().keep('post', 'Hello');
  await restart();
  const today = Date.now();
  jest.setSystemTime(today + 365 * DAY);
  await restart();
  openKeptTexts().keep('other', 1);
  await restart();
  expect(kept()).toEqual({ other: 1 });
  jest.setSystemTime(today);
  await restart();
  expect(kept()).toEqual({ post: 'Hello', other: 1 });
});

test("an update of the app moves its folder on iPhones, and the files' addresses with it", async () => {
  const recordingIn = (folder: string) =>
    `file:///var/mobile/Containers/Data/Application/${folder}/Library/Caches/a.m4a`;
  const elsewhere = 'file:///var/mobile/Media/DCIM/a.jpg';
  openKeptTexts().keep('message', { files: [recordingIn('BEFORE-1'), elsewhere] });
  jest.spyOn(Paths, 'cache', 'get').mockReturnValueOnce({ uri: recordingIn('AFTER-2') } as never);
  await restart();
  expect(kept()).toEqual({ message: { files: [recordingIn('AFTER-2'), elsewhere] } });
});

test('a change after sign-out is neither written nor given to the next member', async () => {
  const { keep } = openKeptTexts();
  for (const text of ['H', 'He']) keep('post', text);
  dropKeptTexts();
  await clearDeviceStorage();
  signIn('me');
  keep('post', 'Hello');
  await restart();
  expect(kept()).toEqual({});
});

test('a start names the picked files that are still needed, unless the texts cannot be read', async () => {
  openKeptTexts().keep('post', { photo: 'file:///a.jpg' });
  await restart();
  expect(deleteLeftCopies).toHaveBeenLastCalledWith(expect.stringContaining('file:///a.jpg'));
  jest.mocked(deleteLeftCopies).mockClear();
  jest.spyOn(tokenStorage, 'fetchToken').mockResolvedValueOnce(false);
  await restart();
  expect(deleteLeftCopies).not.toHaveBeenCalled();
});
