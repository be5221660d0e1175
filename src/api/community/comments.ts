import type { Comment } from '../records';
import { type Data, type InSpace, post, read } from '../row';
import type { ActivityRef } from './posts';

/** `level` is 1 for the reply itself, 2 for a like on it. */
type ReplyAction = InSpace &
  ActivityRef & {
    /** The parent comment; for likes, the reply. */
    comment_id: string;
  } & (
    | ({ reaction_type: 'comment'; level: 1 } & (
        | { reaction_action_type: 'add'; comment_text: string }
        | { reaction_action_type: 'update'; comment_text: string; sub_reaction_id: string }
        | { reaction_action_type: 'remove'; sub_reaction_id: string }
      ))
    | ({ reaction_type: 'like'; level: 2 } & (
        { reaction_action_type: 'add' } | { reaction_action_type: 'remove'; sub_reaction_id?: string }
      ))
  );

export type CommentsPage = { reactions: Comment[]; has_next: boolean; id_lt: string };

/** Each also has a `V2` form for communities with feed spaces. */
export const commentPairs = {
  /** Returns the new reply, or the id of the new like. */
  actionChildComment: post<ReplyAction, Data<Comment | { sub_reaction_id: string }>>(
    '/api/community/activity/reaction/comment/like/update',
    { changes: [] },
  ),
  /** `id_lt` is empty for the first page, then the previous response's. */
  fetchChildComments: read<
    InSpace & ActivityRef & { reaction_id: string; reaction_type: 'comment'; limit: number; id_lt: string },
    Data<CommentsPage>
  >('/api/community/activity/reaction/id/child/comment', { via: 'apiClient' }),
  /** `id_lt` is empty for the first page, then the previous response's. */
  fetchActivityComments: read<
    InSpace & { activity_id: string; reaction_type: 'comment'; limit: number; id_lt: string },
    Data<CommentsPage>
  >('/api/community/activity/reaction/type'),
  addComment: post<InSpace & ActivityRef & { comment_text: string }, Data<Comment>>(
    '/api/community/activity/reaction/comment/add',
    { changes: [] },
  ),
  removeComment: post<{ space_id?: string; reaction_id: string; foreign_id: string; reaction_type: 'comment' }>(
    '/api/community/activity/reaction/comment/remove',
    { changes: ['moderation'] },
  ),
  editComment: post<
    InSpace & ActivityRef & { reaction_id: string; reaction_type: 'comment'; comment_text: string },
    Data<Comment>
  >('/api/community/activity/reaction/comment/edit', { changes: [] }),
  reactionOnComment: post<
    InSpace & ActivityRef & { comment_id: string; reaction_type: 'like'; reaction_action_type: 'add' | 'remove' }
  >('/api/community/activity/reaction/comment/like/update', { changes: [] }),
  markAsBestAnswer: post<ActivityRef & { space_id?: string; reaction_id: string; mark_as_answer: boolean }>(
    '/api/community/activity/reaction/comment/mark_as_answer',
    { changes: [] },
  ),
};
