import type { Query, QueryKey } from '@tanstack/react-query';

import type { Change } from '@/api/row';
import { createSignal } from '@/lib/signal';

import { session } from './auth/session';
import { reloadUserSettings } from './auth/startUp';
import { loadCommunityRecord } from './community/communityRecord';
import { isOld, queryClient } from './queries';
import { queryKeys } from './queryKeys';
import { isUnfinished } from './storeReads';

/** Counts the times that the banners, events and cards of the feed became outdated. The feed's loader follows it. */
export const staleFeeds = createSignal(0);

const refreshFeedSections = () => staleFeeds.set(staleFeeds.get() + 1);

let rightsReadAt = Date.now();

/** Reads the member's settings, tabs and role again. A failure keeps the old ones until a repeated read succeeds. */
function refreshRights() {
  rightsReadAt = Date.now();
  const ignore = () => {};
  reloadUserSettings().catch(ignore);
  loadCommunityRecord().catch(ignore);
}

export function refreshOldRights() {
  if (session.get()?.member && isOld(rightsReadAt) && !isUnfinished('start')) refreshRights();
}

type Outdated = { queries: readonly QueryKey[]; refresh?: () => void };

const { purchases, ownOfferings, summary, offering, course, cohort } = queryKeys;

/** What each change makes outdated: queries by prefix, and parts of the store by the function that reads them again. */
const OUTDATED: Record<Change, Outdated> = {
  rights: { queries: [], refresh: refreshRights },
  feed: { queries: [], refresh: refreshFeedSections },
  purchases: { queries: [purchases, ownOfferings, summary, offering, course, cohort], refresh: refreshFeedSections },
  products: { queries: [ownOfferings, summary, offering, course, cohort], refresh: refreshFeedSections },
  learning: { queries: [course, cohort, purchases, ownOfferings] },
  chats: { queries: [queryKeys.chatRecord] },
  services: { queries: [queryKeys.services] },
  events: { queries: [queryKeys.events, ownOfferings, purchases], refresh: refreshFeedSections },
  plugins: { queries: [] },
  testimonials: { queries: [queryKeys.testimonials] },
  people: { queries: [queryKeys.profile, queryKeys.networkPeople] },
  network: { queries: [queryKeys.interestGroups, queryKeys.waves] },
  moderation: { queries: [] },
};

let changed = new Set<Change>();
let removed = new Set<string>();
/** Reads that began before the latest change, and may have missed it. */
let earlierReads = new Set<Promise<unknown> | undefined>();

const isFetching = ({ state }: Query) => state.fetchStatus === 'fetching';

function refreshChanged() {
  const outdated = [...changed].map((change) => OUTDATED[change]);
  const gone = removed;
  changed = new Set();
  removed = new Set();
  const prefixes = new Set(outdated.flatMap(({ queries }) => queries));
  for (const queryKey of prefixes) {
    void queryClient.invalidateQueries({
      queryKey,
      predicate: (query) =>
        !query.queryKey.some((part) => gone.has(part as string)) &&
        // The screen that made the change may be reading it again already.
        !(isFetching(query) && !earlierReads.has(query.promise)),
    });
  }
  new Set(outdated.map(({ refresh }) => refresh)).forEach((refresh) => refresh?.());
}

/** Reads everything again that shows what has changed, once for all changes of one moment. */
export function refreshAfter(changes: readonly Change[], removedId?: string) {
  if (removedId) removed.add(removedId);
  if (!changes.length) return;
  // The screen that made the change first finishes with it.
  if (!changed.size) setTimeout(refreshChanged);
  changes.forEach((change) => changed.add(change));
  earlierReads = new Set(
    queryClient
      .getQueryCache()
      .findAll({ predicate: isFetching })
      .map(({ promise }) => promise),
  );
}
