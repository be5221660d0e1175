import { errorMessage } from '@/api';
import type { Activity } from '@/api/records';
import type { InSpace } from '@/api/row';
import { settle, spaceApi } from '@/state/community/requests';
import { isSame, removeFromBookmarksList, setBookmarksFeed } from '@/state/slices/feed';
import { showReadError } from '@/state/snackbar';
import { store } from '@/state/store';

import { changePost } from '../actions/changePost';
import type { Source } from '../feed/pager';

export type BookmarkPage = { activities?: Activity[]; has_next?: boolean; last_activity_id?: string };

const listed = () => store.getState().feed.bookmarks;

export const bookmarksIn = (place: InSpace): Source<BookmarkPage> => ({
  async read(last) {
    const { data } = await spaceApi('getBookmarkList')({
      ...place,
      limit: 10,
      last_activity_id: last?.last_activity_id,
    });
    return data ?? {};
  },
  hasNext: ({ has_next }) => !!has_next,
  show({ activities = [] }, isFirst) {
    const earlier = isFirst ? [] : listed();
    const further = activities.filter((post) => !earlier.some(isSame(post)));
    store.dispatch(setBookmarksFeed([...earlier, ...further.map((post) => ({ ...post, is_bookmarked: true }))]));
  },
  fail(reason) {
    if (listed().length) showReadError(errorMessage(reason));
  },
});

/** Removes the bookmark optimistically; on failure, restores it after the post that it followed. */
export function removeBookmark(post: Activity, place: InSpace) {
  const index = listed().findIndex(isSame(post));
  const above = listed().slice(0, Math.max(0, index));
  store.dispatch(removeFromBookmarksList(post.foreign_id));
  return settle(spaceApi('bookmarkRemove')({ ...place, activity_id: post.activity_id }), {
    done() {
      store.dispatch(removeFromBookmarksList(post.foreign_id));
      changePost(post, () => ({ is_bookmarked: false }));
      return 'Removed from the bookmarks list.';
    },
    undo() {
      const others = listed().filter((other) => !isSame(post)(other));
      const back = others.findLastIndex((other) => above.some(isSame(other))) + 1;
      store.dispatch(setBookmarksFeed([...others.slice(0, back), post, ...others.slice(back)]));
    },
    otherwise: 'Something went wrong, please try again.',
  });
}
