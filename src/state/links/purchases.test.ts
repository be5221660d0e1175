import { AppState } from 'react-native';

import { readAgain } from '@/api';
import { DAY, MINUTE, SECOND } from '@/lib/units';

import { setHasMasterPackage } from '../slices/communityMetadata';
import { clearState, store } from '../store';
import { expectPurchase, findPurchase, isDoublePress, lookForPurchase, membership } from './purchases';

jest.mock('@/api', () => ({ readAgain: jest.fn() }));

const listeners = new Set<(state: string) => void>();
jest.spyOn(AppState, 'addEventListener').mockImplementation((_type, listener) => {
  listeners.add(listener as never);
  return { remove: () => void listeners.delete(listener as never) } as never;
});

const comeBack = () => [...listeners].forEach((listener) => listener('active'));

/** The seconds, from now on, at which purchases are read. */
function readsWithin(time: number) {
  const start = Date.now();
  const reads: number[] = [];
  jest.mocked(readAgain).mockImplementation(async () => void reads.push((Date.now() - start) / SECOND));
  jest.advanceTimersByTime(time);
  return reads;
}

const SERIES = [0, 3, 10, 30, 60, 120, 300];

beforeEach(() => {
  jest.useFakeTimers();
  clearState();
});

test('a missing purchase is read on each return and a few times after it, until the time to pay is over', () => {
  comeBack();
  expect(readsWithin(MINUTE)).toEqual([]);

  expectPurchase();
  expect(readsWithin(MINUTE)).toEqual([]);
  comeBack();
  expect(readsWithin(5 * SECOND)).toEqual([0, 3]);
  comeBack();
  expect(readsWithin(10 * MINUTE)).toEqual(SERIES);

  jest.advanceTimersByTime(15 * MINUTE);
  comeBack();
  expect(readsWithin(10 * MINUTE)).toEqual(SERIES);
  comeBack();
  expect(readsWithin(10 * MINUTE)).toEqual([]);
});

test('it ends with the purchase, except on a page that sells more', () => {
  expectPurchase([membership]);
  comeBack();
  expect(readsWithin(5 * SECOND)).toEqual([0, 3]);
  store.dispatch(setHasMasterPackage(true));
  expect(readsWithin(MINUTE)).toEqual([]);
  comeBack();
  expect(readsWithin(MINUTE)).toEqual([]);

  let end = 'March';
  let isOpen = false;
  expectPurchase([() => end, () => isOpen]);
  end = 'April';
  lookForPurchase();
  expect(readsWithin(5 * SECOND)).toEqual([0, 3]);
  isOpen = true;
  expect(readsWithin(MINUTE)).toEqual([]);

  expectPurchase();
  comeBack();
  expect(readsWithin(MINUTE)).not.toEqual([]);
  comeBack();
  expect(readsWithin(MINUTE)).not.toEqual([]);
});

test('nothing is read after signing out', () => {
  expectPurchase();
  comeBack();
  clearState();
  comeBack();
  lookForPurchase();
  expect(readsWithin(MINUTE)).toEqual([]);
});

test('a press waits for the latest purchases only while one is expected, and three seconds at most', async () => {
  let isBought = false;
  const receipts = [() => isBought];
  expect(findPurchase(receipts)).toBeUndefined();

  expectPurchase(receipts);
  jest.mocked(readAgain).mockResolvedValueOnce(undefined);
  expect(await findPurchase(receipts)).toBe(false);

  jest.mocked(readAgain).mockReturnValueOnce(new Promise(() => {}));
  const late = findPurchase(receipts);
  await jest.advanceTimersByTimeAsync(3 * SECOND);
  expect(await late).toBe(false);

  // The read above is still under way.
  const found = findPurchase(receipts);
  isBought = true;
  await jest.advanceTimersByTimeAsync(3 * SECOND);
  expect(await found).toBe(true);
  expect(findPurchase(receipts)).toBeUndefined();
});

test.each([
  ['a purchase', [() => false], DAY],
  ["a shop's page", undefined, 15 * MINUTE],
])('a press looks for %s that is still missing after a while', (_what, receipts, time) => {
  expectPurchase(receipts);
  jest.advanceTimersByTime(time - 1);
  expect(findPurchase([() => false])).toBeDefined();
  jest.advanceTimersByTime(1);
  expect(findPurchase([() => false])).toBeUndefined();
});

test('a second press counts after a second, or after a return', () => {
  expectPurchase();
  expect(isDoublePress()).toBe(true);
  jest.advanceTimersByTime(SECOND);
  expect(isDoublePress()).toBe(false);
  expectPurchase();
  comeBack();
  expect(isDoublePress()).toBe(false);
});
