import type { CommMetadata, UserSettingsResponse } from '@/api/account/settings';
import type { FeedBanner } from '@/api/community/banners';
import type { UpcomingEvent } from '@/api/community/events';
import type { Activity } from '@/api/records';
import { dropNulls } from '@/api/replies';
import { buildConfig } from '@/config/build';
import { debounce } from '@/lib/debounce';
import { isOnline } from '@/platform/network';
import { plainStorage } from '@/platform/plainStorage';

import type { FeedChoice, FeedItem } from './slices/feed';

/** Data that screens render immediately on the next launch. Values are JSON strings. */
type CacheKey = 'user' | 'community' | 'activities' | 'v2banners' | 'eventsList' | 'notifications';

const NAMESPACE = `${buildConfig.applicationId}/`;

const cache = {
  get: (key: CacheKey) => plainStorage.getItem(NAMESPACE + key),
  /** Ignores write errors, such as full storage. */
  set: (key: CacheKey, text: string) => plainStorage.setItem(NAMESPACE + key, text).catch(() => {}),
};

let cacheRef: typeof cache | undefined;

export async function createCache() {
  cacheRef = cache;
}

export const getCache = () => cacheRef;

function parse<T>(text: string | null | undefined): T | undefined {
  try {
    const entry = JSON.parse(text ?? '') ?? undefined;
    dropNulls(entry);
    return entry;
  } catch {
    return undefined;
  }
}

/** Returns the parsed entry. An unreadable entry counts as missing. */
export const readCached = async <T>(key: CacheKey) => parse<T>(await cacheRef?.get(key).catch(() => null));

type UserChange = (user: UserSettingsResponse) => Partial<UserSettingsResponse>;

/** All changes to the member's cached record since the app started. */
const userChanges: UserChange[] = [];

/** Call it before requesting the member's record. The result adds to the response what has changed since. */
export function trackUserChanges() {
  const count = userChanges.length;
  return (reply: UserSettingsResponse) =>
    userChanges.slice(count).reduce((user, change) => ({ ...user, ...change(user) }), reply);
}

/** Changes only what the next launch opens with. */
export async function cacheInUser(change: UserChange) {
  const user = await readCached<UserSettingsResponse>('user');
  if (user?.comm_metadata) await cacheRef?.set('user', JSON.stringify({ ...user, ...change(user) }));
}

/** Changes the member's cached record. The next launch opens with it, and the membership's checkout gets it. */
export function updateCachedUser(change: UserChange) {
  userChanges.push(change);
  return cacheInUser(change);
}

export const updateCachedSettings = (change: (settings: CommMetadata) => Partial<CommMetadata>) =>
  updateCachedUser(({ comm_metadata }) => ({ comm_metadata: { ...comm_metadata!, ...change(comm_metadata!) } }));

// Incremented on each clear, so that snapshots requested earlier aren't written afterwards.
let clearings = 0;

export async function clearCache() {
  clearings++;
  if (cacheRef) await plainStorage.removeAll(NAMESPACE);
}

const SNAPSHOT_DELAY = 300;

function snapshotWriter<Args extends unknown[]>(key: CacheKey, take: (...args: Args) => object) {
  async function write(asked: number, args: Args) {
    if (!cacheRef || !(await isOnline())) return;
    if (asked === clearings) await cache.set(key, JSON.stringify(take(...args)));
  }

  // Ignore a failed write: the next snapshot replaces it.
  const writeLater = debounce((asked: number, args: Args) => write(asked, args).catch(() => {}), SNAPSHOT_DELAY);
  return (...args: Args) => writeLater(clearings, args);
}

type Owner = Pick<FeedChoice, 'user_id' | 'community_id' | 'space_id'> & { space_name?: string };

export type CachedFeed = Owner & { feed_data?: { activities?: FeedItem[] }; pin_data?: { activities?: Activity[] } };

export const updateCache = snapshotWriter(
  'activities',
  (
    { user_id, community_id, space_id, space_name }: Owner,
    activities: FeedItem[],
    pins: Activity[] = [],
  ): CachedFeed => ({
    user_id,
    community_id,
    space_id,
    space_name,
    feed_data: { activities: activities.slice(0, 20) },
    pin_data: { activities: pins },
  }),
);

export const v2bannersCache = snapshotWriter('v2banners', (banners: FeedBanner[] = []) => banners);

export const eventsCache = snapshotWriter('eventsList', (data: UpcomingEvent[] = [], hasNext = false) => ({
  data,
  hasNext,
}));
