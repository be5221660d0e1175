import type { ActivityRef } from '@/api/community/posts';
import type { Activity } from '@/api/records';
import { applyLocalChange } from '@/state/community/localChanges';
import { refOf } from '@/state/community/requests';
import { changeActivity, type PostChange } from '@/state/slices/feed';
import { store } from '@/state/store';

/**
 * Updates fields on every copy of a post: feed, pinned, bookmarks, re-shares and the comments screen. `change` must be
 * idempotent: it runs again when a page that was in flight arrives.
 */
export const changePost = (post: ActivityRef, change: PostChange) =>
  applyLocalChange(() => store.dispatch(changeActivity({ post: refOf(post), change })));

/** The feed only has a teaser of a premium post; the full post is fetched when it is opened. */
export const isPremium = ({ tags }: Pick<Activity, 'tags'>) =>
  !!tags?.some((tag) => typeof tag === 'object' && tag.value === 'premium');
