/*
 * Types the discussion under a course lesson, with its posts, the replies to them and the likes on
 * both. In the row names a "comment" is mostly a post of the forum, and a "reply" is what the
 * paths call a comment. Posts and replies are paged separately, each reply from the backend giving
 * the marker for the next request along with `has_next`.
 */
import type { Activity, Comment } from '../records';
import { type Data, post, read } from '../row';
import type { ActivityRef } from './posts';

/**
 * One call both sets and clears a like, so the caller has to know the current state: with
 * `is_reacted` true the next tap sends "remove", otherwise "add".
 */
type AddOrRemove = { reaction_action_type: 'add' | 'remove' };

/** `is_owner` is set if the cohort's owner wrote it. */
type ForumEntry = { activity_id: string; is_owner?: boolean; own_reactions?: { is_reacted?: boolean } };

/**
 * A post keeps only the picked fields of `Activity`, whereas a reply keeps all of `Comment`; a
 * further post field has to be added to this list before it can be read.
 */
export type ForumPost = ForumEntry &
  Pick<Activity, 'foreign_id' | 'caption' | 'user_details' | 'created_at' | 'post_actions' | 'reaction_counts'>;
export type ForumReply = ForumEntry & Comment;

/** `offering_id` is the lesson. */
type LessonRef = { offering_id: string; offering_type: 'content' };

/**
 * Editing intersects this type with an `activity` that has an `id`. The nested objects merge, so
 * an edit sends the id together with the complete content, not just the changed text.
 */
type ForumPostRequest = LessonRef & {
  creator_id: string;
  /**
   * The course, not the lesson, which goes in `offering_id`; both are plain strings, so the
   * compiler does not notice a swap.
   */
  course_id: string;
  /** The text is both the caption and the only media item. */
  activity: { activity_type: 'POST'; caption: string; attachment_type: 'TEXT'; media: [{ text: string }] };
};

/**
 * A post is liked with "thumbs_up", a reply with "like" and its `comment_id`; the literals are not
 * interchangeable.
 */
export const lessonForumRows = {
  /** `last_activity_id` is empty for the first page, as `id_lt` below. */
  getCohortForum: read<
    LessonRef & { limit: number; last_activity_id: string },
    Data<{ activities: ForumPost[]; has_next: boolean; last_activity_id: string }>
  >('/api/course/feed'),
  addCommentForum: post<ForumPostRequest>('/api/course/discussion-forum/activity/create', { changes: [] }),
  addCommentLike: post<ActivityRef & AddOrRemove & { reaction_type: 'thumbs_up' }>(
    '/api/course/discussion-forum/like/update',
    { changes: [] },
  ),
  addCommentReply: post<ActivityRef & { comment_text: string }>('/api/course/discussion-forum/comment/add', {
    changes: [],
  }),
  getCommentReply: read<
    { activity_id: string; reaction_type: 'comment'; limit: number; id_lt: string },
    Data<{ reactions: ForumReply[]; has_next: boolean; id_lt: string }>
  >('/api/course/discussion-forum/comment/get'),
  /** Here and below, `foreign_id` of a reply is its `reaction_foreign_id`. */
  addReplyLike: post<ActivityRef & AddOrRemove & { reaction_type: 'like'; comment_id: string }>(
    '/api/course/discussion-forum/comment/add/reaction',
    { changes: [] },
  ),
  editCommentForum: post<ForumPostRequest & { activity: { id: string } }>(
    '/api/course/discussion-forum/activity/update',
    { changes: [] },
  ),
  editReplyForum: post<ActivityRef & { reaction_type: 'comment'; reaction_id: string; comment_text: string }>(
    '/api/course/discussion-forum/comment/edit',
    { changes: [] },
  ),
  delCommForum: post<LessonRef & { activity_id: string }>('/api/course/discussion-forum/activity/remove', {
    changes: [],
  }),
  delReplyForum: post<{ reaction_id: string; foreign_id: string }>('/api/course/discussion-forum/comment/remove', {
    changes: [],
  }),
};
