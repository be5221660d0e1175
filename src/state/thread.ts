import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { Comment } from '@/api/records';

import { fieldSetter } from './fieldSetter';

export type CommentLikes = {
  /** The id of the member's own like. */
  reactionId?: string;
  liked: boolean;
  count: number;
  /** How many replies there are. */
  replies: number;
};

/** The loaded replies to one comment, newest of the member first, and where the next page begins. */
type Replies = { list: Comment[]; id_lt?: string; hasNext?: boolean };

type ReplyRef = { commentId: string; replyId: string };

/**
 * The comments of one post. Likes, replies and flags lie under their comment's `reaction_id`;
 * a comment or reply has an id of the app's own until the backend's copy comes.
 */
export type Thread = {
  commentsList: Comment[];
  commentLikes: Record<string, CommentLikes>;
  childCommentsList: Record<string, Replies>;
  /** Whose replies are open. */
  childShowArray: Record<string, boolean>;
  commentInput: string;
  replyToObj?: Comment;
  /** The reply whose menu is open. */
  activeReply?: ReplyRef;
  /** The reply that is being edited, deleted, reported or blocked. */
  inActionReply?: ReplyRef;
};

export const emptyThread: Thread = {
  commentsList: [],
  commentLikes: {},
  childCommentsList: {},
  childShowArray: {},
  commentInput: '',
};

const hasId = (id: string) => (comment: Comment) => comment.reaction_id === id;

function replaceIn(list: Comment[] | undefined, id: string, item: Comment) {
  const index = list?.findIndex(hasId(id)) ?? -1;
  if (index >= 0) list![index] = item;
}

const replaceReply = (state: Thread, { payload }: PayloadAction<ReplyRef & { item: Comment }>) =>
  replaceIn(state.childCommentsList[payload.commentId]?.list, payload.replyId, payload.item);

const set = fieldSetter<Thread>();

const thread = createSlice({
  name: 'thread',
  initialState: emptyThread,
  reducers: {
    /** A list that the payload lacks stays as it is. */
    setCommentsList: (state, { payload }: PayloadAction<Partial<Pick<Thread, 'commentsList' | 'commentLikes'>>>) => {
      if (payload.commentsList) state.commentsList = payload.commentsList;
      if (payload.commentLikes) state.commentLikes = payload.commentLikes;
    },
    /** The backend's copy of a posted comment takes over all that hangs on the local one. */
    updateLatestAddedComment: (
      state,
      { payload: { commentId, item } }: PayloadAction<{ commentId: string; item: Comment }>,
    ) => {
      replaceIn(state.commentsList, commentId, item);
      if (state.replyToObj && hasId(commentId)(state.replyToObj)) state.replyToObj = item;
      for (const reply of [state.activeReply, state.inActionReply]) {
        if (reply?.commentId === commentId) reply.commentId = item.reaction_id;
      }
      for (const entries of [state.commentLikes, state.childCommentsList, state.childShowArray] as Record<
        string,
        unknown
      >[]) {
        if (!(commentId in entries)) continue;
        const entry = entries[commentId];
        delete entries[commentId];
        entries[item.reaction_id] = entry;
      }
    },
    setCommentsLikes: (state, { payload }: PayloadAction<{ commentId: string; data: CommentLikes }>) => {
      state.commentLikes[payload.commentId] = payload.data;
    },

    setCommentInput: set('commentInput'),
    setReplyToObj: set('replyToObj'),
    setActiveReply: set('activeReply'),
    setInActionReply: set('inActionReply'),

    setChildCommentsList: set('childCommentsList'),
    fillChildCommentList: (
      state,
      { payload: { commentId, ...page } }: PayloadAction<{ commentId: string } & Replies>,
    ) => {
      state.childCommentsList[commentId] = page;
    },
    fillMoreChildCommentList: (
      state,
      { payload: { commentId, list, ...next } }: PayloadAction<{ commentId: string } & Replies>,
    ) => {
      const replies = state.childCommentsList[commentId];
      if (replies) Object.assign(replies, next, { list: [...replies.list, ...list] });
    },
    addToChildCommentList: (state, { payload }: PayloadAction<{ commentId: string; item: Comment }>) => {
      (state.childCommentsList[payload.commentId] ??= { list: [] }).list.unshift(payload.item);
    },
    /** `replyId` is the local id of the reply that `item` is the backend's copy of. */
    updateLatestAddedChildComment: (state, action: PayloadAction<ReplyRef & { item: Comment }>) => {
      replaceReply(state, action);
      for (const reply of [state.activeReply, state.inActionReply]) {
        if (reply?.replyId === action.payload.replyId) reply.replyId = action.payload.item.reaction_id;
      }
    },
    editChildCommentList: replaceReply,
    deleteOneChildComment: (state, { payload: { commentId, replyId } }: PayloadAction<ReplyRef>) => {
      const replies = state.childCommentsList[commentId];
      if (replies) replies.list = replies.list.filter((reply) => !hasId(replyId)(reply));
    },
    deleteChildCommentList: (state, { payload: { commentId } }: PayloadAction<{ commentId: string }>) => {
      delete state.childCommentsList[commentId];
      delete state.childShowArray[commentId];
    },

    setChildShowArray: set('childShowArray'),
    updateChildShowArray: (state, { payload: commentId }: PayloadAction<string>) => {
      state.childShowArray[commentId] = !state.childShowArray[commentId];
    },
    changeChildShowArray: (state, { payload }: PayloadAction<{ commentId: string; state: boolean }>) => {
      state.childShowArray[payload.commentId] = payload.state;
    },
  },
});

/** For `useReducer`: each open post has a thread of its own. */
export const threadReducer = thread.reducer;
export const threadActions = thread.actions;
