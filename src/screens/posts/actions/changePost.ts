import type { ActivityRef } from '@/api/community/posts';
import type { Activity } from '@/api/records';
import { addNewActivity, changeActivity, isSame, type PostChange, updateFeedReloadRequired } from '@/state/slices/feed';
import { store } from '@/state/store';

import { refOf } from '@/state/community/requests';
import { applyLocalChange } from './localChanges';

/**
 * Updates fields on every copy of a post: feed, pinned, bookmarks, re-shares and the comments screen. `change` must be
 * idempotent: it runs again when a page that was in flight arrives.
 */
export const changePost = (post: ActivityRef, change: PostChange) =>
  applyLocalChange(() => store.dispatch(changeActivity({ post: refOf(post), change })));

/** Puts the member's new post at the top of the feed. If the feed hasn't loaded, reloads it instead. */
export function addOwnPost(post: Activity) {
  if (!store.getState().feed.shownChoice) return void store.dispatch(updateFeedReloadRequired(true));
  applyLocalChange(() => {
    // Avoid a duplicate: a refetched page may already have the post.
    if (!store.getState().feed.activities.some(isSame(post))) store.dispatch(addNewActivity(post));
  });
}

/** The feed only has a teaser of a premium post; the full post is fetched when it is opened. */
export const isPremium = ({ tags }: Pick<Activity, 'tags'>) =>
  !!tags?.some((tag) => typeof tag === 'object' && tag.value === 'premium');
