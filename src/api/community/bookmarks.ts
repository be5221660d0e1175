import type { Activity } from '../records';
import { type Data, type InSpace, post, read } from '../row';

type Bookmark = InSpace & { activity_id: string };

/** Each also has a `V2` form for communities with feed spaces. */
export const bookmarkPairs = {
  bookmarkPost: post<Bookmark>('/api/community/activity/post/bookmark/add', { changes: [], via: 'apiClient' }),
  bookmarkRemove: post<Bookmark>('/api/community/activity/post/bookmark/remove', { changes: [], via: 'apiClient' }),
  getBookmarkList: read<
    InSpace & { limit: number; last_activity_id?: string },
    Data<{ activities: Activity[]; has_next: boolean; last_activity_id: string }>
  >('/api/community/get_feed/bookmark', { via: 'apiClient' }),
  addBookmarkOfActivity: post<object, string>('/api/community/activity/post/bookmark/add', {
    changes: [],
    form: 'message',
  }),
};
