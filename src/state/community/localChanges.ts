import { orReadAgain, reportChange, requireRecord } from '@/api';
import type { Activity } from '@/api/records';
import type { Data } from '@/api/row';
import { createSignal } from '@/lib/signal';

import { addNewActivity, isSame, updateFeedReloadRequired } from '../slices/feed';
import { store } from '../store';

type Change = () => unknown;

const recordings = new Set<Change[]>();

/** Applies a change to the store now, and again on top of any page that is in flight. It must be idempotent. */
export function applyLocalChange(change: Change) {
  change();
  for (const changes of recordings) changes.push(change);
}

/** Records changes while a page is in flight, since the backend may have built the page before them. */
export function recordLocalChanges() {
  const changes: Change[] = [];
  recordings.add(changes);
  return {
    replay: () => changes.forEach((change) => change()),
    stop: () => void recordings.delete(changes),
  };
}

/** The post in a response. The feed is read again if nobody knows whether there is one. */
export const postOf = (reply: Promise<Data<Activity>>) =>
  orReadAgain(
    reply.then(({ data }) => requireRecord(data, 'activity_id')),
    () => reportChange(['feed']),
  );

/** How many posts the member has added since the app started. */
export const ownPostCount = createSignal(0);

/** Puts the member's new post at the top of the feed. If the feed hasn't loaded, reloads it instead. */
export function addOwnPost(post: Activity) {
  ownPostCount.set(ownPostCount.get() + 1);
  if (!store.getState().feed.shownChoice) return void store.dispatch(updateFeedReloadRequired(true));
  applyLocalChange(() => {
    // Avoid a duplicate: a refetched page may already have the post.
    if (!store.getState().feed.activities.some(isSame(post))) store.dispatch(addNewActivity(post));
  });
}
