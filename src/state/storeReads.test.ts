import { MINUTE } from '@/lib/units';

import { session } from './auth/session';
import { readIntoStore, repeatFailedReads } from './storeReads';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const failing = () => jest.fn(async (): Promise<unknown> => Promise.reject(new Error('Offline')));

test('a failed read is repeated at once on return, and after growing waits, until it succeeds', async () => {
  const read = failing();
  await expect(readIntoStore('role', read)).rejects.toThrow('Offline');
  repeatFailedReads();
  repeatFailedReads();
  expect(read).toHaveBeenCalledTimes(2);
  await jest.advanceTimersByTimeAsync(5 * MINUTE);
  expect(read.mock.calls.length).toBeGreaterThan(4);
  expect(read.mock.calls.length).toBeLessThan(10);

  read.mockResolvedValue(true);
  repeatFailedReads();
  await jest.advanceTimersByTimeAsync(0);
  read.mockClear();
  await jest.advanceTimersByTimeAsync(60 * MINUTE);
  expect(read).not.toHaveBeenCalled();
});

test('only the newest read of a part may write, and none after a sign-out', async () => {
  const written: string[] = [];
  const read = (name: string) => async (isCurrent: () => boolean) => {
    await Promise.resolve();
    if (isCurrent()) written.push(name);
  };
  await Promise.all([readIntoStore('role', read('old')), readIntoStore('role', read('new'))]);
  expect(written).toEqual(['new']);

  const late = readIntoStore('role', read('late'));
  const other = failing();
  readIntoStore('tabs', other).catch(() => {});
  session.set({ member: null, commData: '' });
  await late;
  await jest.advanceTimersByTimeAsync(60 * MINUTE);
  expect(written).toEqual(['new']);
  expect(other).toHaveBeenCalledTimes(1);
});
