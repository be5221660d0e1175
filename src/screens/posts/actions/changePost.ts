import type { ActivityRef } from '@/api/community/posts';
import type { Activity } from '@/api/records';
import { changeActivity, type PostChange } from '@/state/slices/feed';
import { store } from '@/state/store';

import { refOf } from '@/state/community/requests';

/** Changes some fields of a post wherever it shows: in the feed, pinned, bookmarked, re-shared, above its comments. */
export const changePost = (post: ActivityRef, change: PostChange) =>
  void store.dispatch(changeActivity({ post: refOf(post), change }));

/** The feed has a teaser of such a post; the whole of it is read when it is opened. */
export const isPremium = ({ tags }: Pick<Activity, 'tags'>) =>
  !!tags?.some((tag) => typeof tag === 'object' && tag.value === 'premium');
