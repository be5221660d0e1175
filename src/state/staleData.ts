import type { Query, QueryKey } from '@tanstack/react-query';

import type { Change } from '@/api/row';
import { createSignal } from '@/lib/signal';

import { session } from './auth/session';
import { reloadUserSettings } from './auth/startUp';
import { loadCommunityRecord } from './community/communityRecord';
import { isOld, queryClient } from './queries';
import { queryKeys } from './queryKeys';
import { store } from './store';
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

const { purchases, ownOfferings, offering, course, cohort, chatRecord, events, plugins, testimonials } = queryKeys;
const { profile, members, moderation } = queryKeys;

/** What each change makes outdated: queries by prefix, and parts of the store by the function that reads them again. */
const OUTDATED: Record<Change, Outdated> = {
  rights: { queries: [], refresh: refreshRights },
  feed: { queries: [], refresh: refreshFeedSections },
  purchases: { queries: [purchases, ownOfferings, offering, course, cohort, events], refresh: refreshFeedSections },
  products: { queries: [ownOfferings, offering, course, cohort], refresh: refreshFeedSections },
  learning: { queries: [course, cohort, purchases, ownOfferings] },
  chats: { queries: [chatRecord] },
  services: { queries: [offering] },
  events: { queries: [events, ownOfferings, purchases], refresh: refreshFeedSections },
  plugins: { queries: [plugins] },
  testimonials: { queries: [testimonials] },
  people: { queries: [profile, members] },
  network: { queries: [] },
  moderation: { queries: [moderation] },
};

let changed = new Set<Change>();
let removed = new Set<string>();

/** The ids of what a query shows. A page that was opened by a link's code has its record's id only in the data. */
const idsIn = ({ queryKey, state }: Query) => [...queryKey, (state.data as { _id?: string } | undefined)?._id];

/** Also repeats a first request that is in flight: its response may have been built before the change. */
async function readAgain(queryKey: QueryKey, gone: Set<unknown>) {
  const filters = { queryKey, predicate: (query: Query) => !idsIn(query).some((id) => gone.has(id)) };
  await queryClient.cancelQueries(filters);
  await queryClient.invalidateQueries(filters);
}

function refreshChanged() {
  const outdated = [...changed].map((change) => OUTDATED[change]);
  const gone = removed;
  changed = new Set();
  removed = new Set();
  const prefixes = new Set(outdated.flatMap(({ queries }) => queries));
  prefixes.forEach((queryKey) => void readAgain(queryKey, gone));
  const refreshes = new Set(outdated.map(({ refresh }) => refresh));
  // Without feed spaces, the banners come with the member's settings.
  const hasSpaces = store.getState().communityMetadata.has_spaces;
  if (refreshes.has(refreshFeedSections) && !hasSpaces) refreshes.add(refreshRights);
  refreshes.forEach((refresh) => refresh?.());
}

/** Reads everything again that shows what has changed, once for all changes of one moment. */
export function refreshAfter(changes: readonly Change[], removedId?: string) {
  if (removedId) removed.add(removedId);
  if (!changes.length) return;
  // The screen that made the change first finishes with it.
  if (!changed.size) setTimeout(refreshChanged);
  changes.forEach((change) => changed.add(change));
}
