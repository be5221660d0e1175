import { getNetworkStateAsync } from 'expo-network';

import type { Activity } from '@/api/records';
import { plainStorage } from '@/platform/plainStorage';

import {
  cacheInUser,
  clearCache,
  createCache,
  eventsCache,
  getCache,
  trackUserChanges,
  updateCache,
  updateCachedUser,
} from './cache';

const posts = Array.from({ length: 35 }, (_, index) => ({ foreign_id: `${index}` }) as Activity);
const owner = { user_id: 'u', community_id: 'c', space_id: 's' };
const kept = async (key: 'activities' | 'eventsList') => JSON.parse((await getCache()!.get(key)) ?? 'null');
const quietPeriod = () => jest.advanceTimersByTimeAsync(300);

beforeEach(async () => {
  jest.useFakeTimers();
  await createCache();
  await clearCache();
});
afterEach(() => jest.useRealTimers());

test('truncates the cached feed and debounces each writer separately', async () => {
  const write = jest.spyOn(plainStorage, 'setItem');
  updateCache(owner, posts, posts.slice(0, 2));
  eventsCache([], true);
  eventsCache([], false);
  eventsCache([{ id: 'e' } as never], true);
  await quietPeriod();
  expect(await kept('activities')).toEqual({
    ...owner,
    feed_data: { activities: posts.slice(0, 20) },
    pin_data: { activities: posts.slice(0, 2) },
  });
  expect(await kept('eventsList')).toEqual({ data: [{ id: 'e' }], hasNext: true });
  expect(write).toHaveBeenCalledTimes(2);
});

test('skips writes when offline, and writes requested before the cache was cleared', async () => {
  jest.mocked(getNetworkStateAsync).mockResolvedValueOnce({});
  updateCache(owner, posts);
  await quietPeriod();
  expect(await kept('activities')).toBeNull();

  updateCache(owner, posts);
  await clearCache();
  await quietPeriod();
  expect(await kept('activities')).toBeNull();

  // A write in progress: still waiting for the network check.
  let goOn: (state: object) => void;
  jest.mocked(getNetworkStateAsync).mockReturnValueOnce(new Promise((resolve) => (goOn = resolve)));
  updateCache(owner, posts);
  await quietPeriod();
  await clearCache();
  goOn!({ isInternetReachable: true });
  await jest.runAllTimersAsync();
  expect(await kept('activities')).toBeNull();
});

test('only what the member has changed is laid over a reply that was requested before', async () => {
  const withChanges = trackUserChanges();
  await cacheInUser(() => ({ bottom_tabs: [] }));
  await updateCachedUser(() => ({ e_m: 'new@x.test' }));
  expect(withChanges({})).toEqual({ e_m: 'new@x.test' });
});
