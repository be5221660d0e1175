import type { Query, QueryKey } from '@tanstack/react-query';

import type { Change } from '@/api/row';
import { createSignal } from '@/lib/signal';
import { sleep } from '@/lib/sleep';

import { session } from './auth/session';
import { reloadUserSettings } from './auth/startUp';
import { loadCommunityRecord } from './community/communityRecord';
import { isOld, queryClient } from './queries';
import { queryKeys } from './queryKeys';
import { store } from './store';
import { isUnfinished } from './storeReads';

/** Counts the times that the banners, events and cards of the feed became outdated. The feed's loader follows it. */
export const staleFeeds = createSignal(0);

/** Counts the times that somebody may have bought a chat. A paywall follows it while it is in front. */
export const stalePaywalls = createSignal(0);

const refreshPaywalls = () => stalePaywalls.set(stalePaywalls.get() + 1);

const refreshFeedSections = () => staleFeeds.set(staleFeeds.get() + 1);

let rightsReadAt = Date.now();

/** Reads the member's settings, tabs and role again. A failure keeps the old ones until a repeated read succeeds. */
function refreshRights() {
  rightsReadAt = Date.now();
  return Promise.allSettled([reloadUserSettings(), loadCommunityRecord()]);
}

export function refreshOldRights() {
  if (session.get()?.member && isOld(rightsReadAt) && !isUnfinished('start')) void refreshRights();
}

type Refresh = () => unknown;
type Outdated = { queries: readonly QueryKey[]; refresh?: Refresh | readonly Refresh[] };

const { purchases, ownOfferings, summary, offering, course, cohort, events } = queryKeys;

/** What each change makes outdated: queries by prefix, and parts of the store by the function that reads them again. */
const OUTDATED: Record<Change, Outdated> = {
  rights: { queries: [], refresh: refreshRights },
  feed: { queries: [], refresh: refreshFeedSections },
  purchases: {
    // A page inside the app can sell the membership of another community.
    queries: [purchases, ownOfferings, summary, offering, course, cohort, events, queryKeys.landingPage],
    refresh: [refreshFeedSections, refreshPaywalls],
  },
  products: { queries: [ownOfferings, summary, offering, course, cohort], refresh: refreshFeedSections },
  learning: { queries: [course, cohort, purchases, ownOfferings, summary] },
  chats: { queries: [queryKeys.chatRecord] },
  services: { queries: [queryKeys.services] },
  events: { queries: [events, ownOfferings, purchases, summary], refresh: refreshFeedSections },
  plugins: { queries: [queryKeys.plugins] },
  testimonials: { queries: [queryKeys.testimonials] },
  people: { queries: [queryKeys.profile, queryKeys.members, queryKeys.networkPeople] },
  network: { queries: [queryKeys.interestGroups, queryKeys.waves] },
  communities: { queries: [queryKeys.landingPage] },
  moderation: { queries: [queryKeys.moderation] },
};

let changed = new Set<Change>();
let removed = new Set<string>();
let refreshing: Promise<unknown> = Promise.resolve();
/** Reads that began before the latest change, and may have missed it. */
let earlierReads = new Set<Promise<unknown> | undefined>();

const isFetching = ({ state }: Query) => state.fetchStatus === 'fetching';

const fetches = () =>
  queryClient
    .getQueryCache()
    .findAll({ predicate: isFetching })
    .map(({ promise }) => promise);

/** The ids of what a query shows. A page that was opened by a link's code has its record's id only in the data. */
const idsIn = ({ queryKey, state }: Query) => [...queryKey, (state.data as { _id?: string } | undefined)?._id];

/** Also repeats a first request that is in flight, unless it began after the change. */
async function readAgain(queryKey: QueryKey, gone: Set<unknown>) {
  const isOutdated = (query: Query) => !isFetching(query) || earlierReads.has(query.promise);
  const isGone = (query: Query) => idsIn(query).some((id) => gone.has(id));
  const filters = { queryKey, predicate: (query: Query) => isOutdated(query) && !isGone(query) };
  await queryClient.cancelQueries(filters);
  await queryClient.invalidateQueries(filters);
}

async function refreshChanged() {
  const outdated = [...changed].map((change) => OUTDATED[change]);
  const gone = removed;
  changed = new Set();
  removed = new Set();
  const prefixes = new Set(outdated.flatMap(({ queries }) => queries));
  const queries = [...prefixes].map((queryKey) => readAgain(queryKey, gone));
  const refreshes = new Set(outdated.flatMap(({ refresh = [] }) => refresh));
  // Without feed spaces, the banners come with the member's settings.
  const hasSpaces = store.getState().communityMetadata.has_spaces;
  if (refreshes.has(refreshFeedSections) && !hasSpaces) refreshes.add(refreshRights);
  await Promise.all([...queries, ...[...refreshes].map((refresh) => refresh())]);
  // What follows a signal, such as a paywall, reads by itself.
  await Promise.allSettled(fetches());
  // The screens get the data in a task of its own.
  await sleep(0);
}

/**
 * Reads everything again that shows what has changed, once for all changes of one moment. Resolves once the screens
 * show it, or a read has failed.
 */
export function refreshAfter(changes: readonly Change[], removedId?: string) {
  if (removedId) removed.add(removedId);
  if (!changes.length) return refreshing;
  // The screen that made the change first finishes with it.
  if (!changed.size) refreshing = sleep(0).then(refreshChanged);
  changes.forEach((change) => changed.add(change));
  earlierReads = new Set(fetches());
  return refreshing;
}
