import type { QueryKey } from '@tanstack/react-query';

import type { Change } from '@/api/row';
import { createSignal } from '@/lib/signal';

import { reloadUserSettings } from './auth/startUp';
import { loadCommunityRecord } from './community/communityRecord';
import { queryClient } from './queries';
import { queryKeys } from './queryKeys';
import { store } from './store';

/** Counts the times that the banners, events and cards of the feed became outdated. The feed's loader follows it. */
export const staleFeeds = createSignal(0);

const refreshFeedSections = () => staleFeeds.set(staleFeeds.get() + 1);

/** A failure keeps what is there: the next reconnect or return to the app tries again. */
function refreshRights() {
  const ignore = () => {};
  reloadUserSettings().catch(ignore);
  loadCommunityRecord(store.getState().spaces.activeSpace?.space_id).catch(ignore);
}

type Outdated = { queries: readonly QueryKey[]; refresh?: () => void };

const { purchases, ownOfferings, offering, course, cohort, chatRecord, events, testimonials, profile } = queryKeys;

/** What each change makes outdated: queries by prefix, and parts of the store by the function that reads them again. */
const OUTDATED: Record<Change, Outdated> = {
  rights: { queries: [], refresh: refreshRights },
  feed: { queries: [], refresh: refreshFeedSections },
  purchases: { queries: [purchases, ownOfferings, offering, course, cohort], refresh: refreshFeedSections },
  products: { queries: [ownOfferings, offering, course, cohort], refresh: refreshFeedSections },
  learning: { queries: [course, cohort, purchases, ownOfferings] },
  chats: { queries: [chatRecord] },
  services: { queries: [offering] },
  events: { queries: [events, ownOfferings, purchases], refresh: refreshFeedSections },
  plugins: { queries: [] },
  testimonials: { queries: [testimonials] },
  people: { queries: [profile] },
  network: { queries: [] },
  moderation: { queries: [] },
};

let changed = new Set<Change>();
let removed = new Set<string>();

function refreshChanged() {
  const outdated = [...changed].map((change) => OUTDATED[change]);
  const gone = removed;
  changed = new Set();
  removed = new Set();
  const prefixes = new Set(outdated.flatMap(({ queries }) => queries));
  for (const queryKey of prefixes) {
    void queryClient.invalidateQueries({
      queryKey,
      predicate: (query) => !query.queryKey.some((part) => gone.has(part as string)),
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
}
