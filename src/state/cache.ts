import type { FeedBanner } from '@/api/community/banners';
import type { FeedPage } from '@/api/community/feedPages';
import type { UpcomingEvent } from '@/api/community/packages';
import type { Activity } from '@/api/records';
import { buildConfig } from '@/config/build';
import { isOnline } from '@/platform/network';
import { plainStorage } from '@/platform/plainStorage';

import { debounce } from './debounce';

type FeedItem = FeedPage['feed_data']['activities'][number];

/** What screens paint at once on the next visit; every value is JSON text. */
export type CacheKey = 'user' | 'community' | 'activities' | 'v2banners' | 'eventsList' | 'notifications';

const NAMESPACE = `${buildConfig.applicationId}/`;

const cache = {
  get: (key: CacheKey) => plainStorage.getItem(NAMESPACE + key),
  /** A device that is full goes without. */
  set: (key: CacheKey, text: string) => plainStorage.setItem(NAMESPACE + key, text).catch(() => {}),
};

let cacheRef: typeof cache | undefined;

export async function createCache() {
  cacheRef = cache;
}

export const getCache = () => cacheRef;

function parse<T>(text: string | null | undefined): T | undefined {
  try {
    return JSON.parse(text ?? '') ?? undefined;
  } catch {
    return undefined;
  }
}

/** An entry as it was stored; one that can't be read counts as missing. */
export const readCached = async <T>(key: CacheKey) => parse<T>(await cacheRef?.get(key).catch(() => null));

// A snapshot belongs to the cache as it was when it was asked for: after clearing it writes nothing more.
let clearings = 0;

export async function clearCache() {
  clearings++;
  if (cacheRef) await plainStorage.removeAll(NAMESPACE);
}

const SNAPSHOT_DELAY = 300;

function snapshotWriter<Args extends unknown[]>(key: CacheKey, take: (...args: Args) => object | Promise<object>) {
  async function write(asked: number, args: Args) {
    if (!cacheRef || !(await isOnline())) return;
    const snapshot = await take(...args);
    if (asked === clearings) await cache.set(key, JSON.stringify(snapshot));
  }

  // A snapshot that fails is missed by nobody: the next one replaces it.
  const writeLater = debounce((asked: number, args: Args) => write(asked, args).catch(() => {}), SNAPSHOT_DELAY);
  return (...args: Args) => writeLater(clearings, args);
}

export const updateCache = snapshotWriter('activities', async (activities?: FeedItem[], pins?: Activity[]) => {
  const feed = parse<{ feed_data?: object; pin_data?: object }>(await cache.get('activities'));
  return {
    ...feed,
    feed_data: { ...feed?.feed_data, activities: activities?.slice(0, 20) },
    pin_data: { ...feed?.pin_data, activities: pins },
  };
});

export const v2bannersCache = snapshotWriter('v2banners', (banners: FeedBanner[] = []) => banners);

export const eventsCache = snapshotWriter('eventsList', (data: UpcomingEvent[] = [], hasNext = false) => ({
  data,
  hasNext,
}));
