import { QueryObserver, type QueryObserverOptions } from '@tanstack/react-query';
import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';
import { AppState, type AppStateStatus } from 'react-native';

import { MINUTE } from '@/lib/units';

import { createScreenClient, followDevice, onReturn, queryClient, refreshInFront } from './queries';

beforeAll(() => queryClient.mount());
beforeEach(() => void jest.useFakeTimers());
afterEach(() => {
  queryClient.clear();
  jest.useRealTimers();
});

const forForm = { staleTime: Infinity };

test.each<[string, number, { minutes?: number; hasFailed?: true; isCovered?: true; options?: object }]>([
  ['fresh', 1, { minutes: 14 }],
  ['old', 2, { minutes: 16 }],
  ['failed', 2, { hasFailed: true }],
  ['old, below another screen', 1, { minutes: 16, isCovered: true }],
  ['the record of a form', 1, { minutes: 16, options: forForm }],
  ['the record of a form, failed', 2, { hasFailed: true, options: forForm }],
])('on return, a query that is %s has been read %i time(s)', async (_name, times, situation) => {
  const { minutes = 0, hasFailed, isCovered, options } = situation;
  const queryFn = jest.fn(async () => (hasFailed ? Promise.reject(new Error('Offline')) : true));
  const client = createScreenClient(() => !isCovered);
  const given = client.defaultQueryOptions({ queryKey: ['one'], queryFn, ...options } as QueryObserverOptions);
  const stop = new QueryObserver(client, given).subscribe(() => {});
  await jest.advanceTimersByTimeAsync(minutes * MINUTE);
  refreshInFront();
  await jest.advanceTimersByTimeAsync(0);
  expect(queryFn).toHaveBeenCalledTimes(times);
  stop();
});

test('returns are reported after a start without a network, and from the background', async () => {
  let setNetwork: (state: NetworkState) => void;
  let setApp: (state: AppStateStatus) => void;
  jest.mocked(getNetworkStateAsync).mockResolvedValueOnce({ isInternetReachable: false });
  jest.mocked(addNetworkStateListener).mockImplementationOnce((report) => ((setNetwork = report), { remove() {} }));
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_name, report) => {
    setApp = report as never;
    return { remove() {} } as never;
  });
  const returns = jest.fn();
  onReturn(returns);
  followDevice();
  await jest.advanceTimersByTimeAsync(0);
  expect(returns).not.toHaveBeenCalled();

  setNetwork!({ isInternetReachable: true });
  setNetwork!({ isInternetReachable: true });
  expect(returns).toHaveBeenCalledTimes(1);
  // For requests that were still on their way.
  await jest.advanceTimersByTimeAsync(MINUTE);
  expect(returns).toHaveBeenCalledTimes(2);

  setApp!('background');
  expect(returns).toHaveBeenCalledTimes(2);
  setApp!('active');
  expect(returns).toHaveBeenCalledTimes(3);
});
