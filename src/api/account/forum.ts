/*
 * Reads community activities page by page from two endpoints that share one request and one reply
 * type. The reply's `last_activity_id` is the cursor for the next request while `has_next` is
 * true.
 */
import type { Activity } from '../records';
import { type Data, read } from '../row';

type ForumRequest = {
  community_id: string;
  space_id?: string;
  limit: number;
  last_activity_id?: string;
  /** In lower case. */
  tag?: string;
};

type ForumPage = { activities: Activity[]; has_next: boolean; last_activity_id: string };

export const forumRows = {
  fetchForum: read<ForumRequest, Data<ForumPage>>('/api/community/get_feed/forum'),
  fetchForumV2: read<ForumRequest, Data<ForumPage>>('/api/community/v2/get_feed/forum'),
};
