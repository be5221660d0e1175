import { AppState } from 'react-native';

import { reportChange } from '@/api';
import { MINUTE, SECOND } from '@/lib/units';

import { setHasMasterPackage } from '../slices/communityMetadata';
import { clearState, store } from '../store';
import { expectPurchase, lookForPurchase } from './purchases';

jest.mock('@/api', () => ({ reportChange: jest.fn() }));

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
  jest.mocked(reportChange).mockImplementation(() => void reads.push((Date.now() - start) / SECOND));
  jest.advanceTimersByTime(time);
  return reads;
}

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
  expect(readsWithin(MINUTE)).toEqual([0, 3, 10, 30]);

  jest.advanceTimersByTime(15 * MINUTE);
  comeBack();
  expect(readsWithin(MINUTE)).toEqual([0, 3, 10, 30]);
  comeBack();
  expect(readsWithin(MINUTE)).toEqual([]);
});

test('it ends with the purchase, of the membership by default', () => {
  expectPurchase();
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
});

test('nothing is read after signing out', () => {
  expectPurchase();
  comeBack();
  clearState();
  comeBack();
  lookForPurchase();
  expect(readsWithin(MINUTE)).toEqual([]);
});
