import { requireRecord } from '@/api';
import type { Comment } from '@/api/records';
import { authorOf } from '@/state/community/author';
import { settle, spaceApi } from '@/state/community/requests';
import { store } from '@/state/store';

import { optimisticUpdate } from '../actions/optimisticUpdate';
import type { Draft, Target } from './drafts';
import {
  confirmed,
  type Entry,
  hasMoreReplies,
  idOf,
  withLike,
  withNew,
  without,
  withReplies,
  withReplySettled,
} from './entries';
import { loadReplies } from './replies';
import type { Thread } from './thread';

let written = 0;

/** Builds the optimistic entry that is shown until the backend responds. */
function localEntry(text: string) {
  const state = store.getState();
  const { userId = '', isOwner } = state.communityMetadata;
  return {
    localId: `local-${++written}`,
    user_id: userId,
    user_details: authorOf(state),
    created_at: new Date().toISOString(),
    metadata: { text: text.trim() },
    is_community_owner_reaction: isOwner,
  };
}

/** Fields shared by the requests that add, edit or delete a reply. */
export const onReplyTo = (thread: Thread, parent: Entry) =>
  ({ ...thread.ids(), comment_id: idOf(parent), reaction_type: 'comment', level: 1 }) as const;

function addComment(thread: Thread, draft: Draft) {
  const entry = localEntry(draft.commentInput);
  const uncount = thread.count(1);
  thread.changeList((list) => withNew(list, [entry]));
  return settle(spaceApi('addComment')({ ...thread.ids(), comment_text: draft.commentInput }), {
    done({ data }) {
      const comment = requireRecord(data, 'reaction_id');
      thread.changeList((list) => confirmed(list, entry.localId, comment));
      // The first page failed to load: refetch, so the new comment doesn't look like the only one.
      if (!thread.state.get().commentCursor) void thread.onRefresh();
    },
    undo() {
      thread.changeList((list) => without(list, entry.localId));
      uncount();
      thread.drafts.giveBack(draft);
    },
  });
}

function addReply(thread: Thread, draft: Draft, parent: Entry) {
  const entry = localEntry(draft.commentInput);
  const id = idOf(parent);
  thread.change(
    id,
    withReplies(({ list }) => ({ list: [entry, ...list], isShown: true })),
  );
  const request = spaceApi('actionChildComment')({
    ...onReplyTo(thread, parent),
    reaction_action_type: 'add',
    comment_text: entry.metadata.text,
  });
  return settle(request, {
    done({ data }) {
      const reply = requireRecord(data as Comment, 'sub_reaction_id', 'reaction_id');
      thread.change(
        id,
        withReplySettled(entry.localId, 1, (list) => confirmed(list, entry.localId, reply)),
      );
      const now = thread.find(id);
      if (now && !now.replies?.cursor && hasMoreReplies(now)) void loadReplies(thread, id);
    },
    undo() {
      thread.change(
        id,
        withReplies(({ list }) => ({ list: without(list, entry.localId) })),
      );
      thread.drafts.giveBack(draft);
    },
  });
}

/** Not optimistic: the old text is shown until the request succeeds. */
function editComment(thread: Thread, draft: Draft, { entry }: Target) {
  const request = spaceApi('editComment')({
    ...thread.ids(),
    reaction_id: idOf(entry),
    reaction_type: 'comment',
    comment_text: draft.commentInput,
  });
  return settle(request, {
    // Keep the local likes and reply count, which can be newer than those in the response.
    done: ({ data }) =>
      thread.change(idOf(entry), ({ own_reactions, sub_reaction_count }) => ({
        ...data,
        own_reactions,
        sub_reaction_count,
      })),
    undo: () => thread.drafts.giveBack(draft),
  });
}

function editReply(thread: Thread, draft: Draft, entry: Entry, parent: Entry) {
  const id = idOf(entry);
  optimisticUpdate({
    key: `text/${id}`,
    before: (thread.find(id) ?? entry).metadata.text,
    wanted: draft.commentInput,
    show: (text) => thread.change(id, ({ metadata }) => ({ metadata: { ...metadata, text } })),
    send: () =>
      spaceApi('actionChildComment')({
        ...onReplyTo(thread, parent),
        reaction_action_type: 'update',
        sub_reaction_id: id,
        comment_text: draft.commentInput,
      }).catch((reason: unknown) => {
        thread.drafts.giveBack(draft);
        throw reason;
      }),
  })();
}

/** Sends the current draft and returns it. A new comment or reply that is only whitespace is ignored. */
export function sendDraft(thread: Thread) {
  const draft = thread.drafts.shown.get();
  const { commentInput, edited, replyToObj } = draft;
  if (!edited && !commentInput.trim()) return undefined;
  thread.drafts.clear();
  if (edited?.parent) editReply(thread, draft, edited.entry, edited.parent);
  else if (edited) void editComment(thread, draft, edited);
  else if (replyToObj) void addReply(thread, draft, replyToObj);
  else void addComment(thread, draft);
  return draft;
}

/** Optimistically toggles the like on a comment or reply. Returns the function that sends the request. */
export function toggleLike(thread: Thread, { entry, parent }: Target) {
  const id = idOf(entry);
  const before = !!entry.own_reactions?.is_reacted;
  const like = { ...thread.ids(), comment_id: id, reaction_type: 'like' } as const;

  async function likeReply() {
    // Look the entry up again: the like's id may have arrived since the press.
    const { sub_reaction_id } = (thread.find(id) ?? entry).own_reactions ?? {};
    const { data } = await spaceApi('actionChildComment')({
      ...like,
      level: 2,
      ...(before ? { reaction_action_type: 'remove', sub_reaction_id } : { reaction_action_type: 'add' }),
    });
    thread.change(id, (now) => ({ own_reactions: { ...now.own_reactions, sub_reaction_id: data?.sub_reaction_id } }));
  }
  const likeComment = () => spaceApi('reactionOnComment')({ ...like, reaction_action_type: before ? 'remove' : 'add' });

  return optimisticUpdate({
    key: `like/${id}`,
    before,
    wanted: !before,
    show: (isLiked) => thread.change(id, withLike(isLiked)),
    send: parent ? likeReply : likeComment,
    isQuiet: true,
  });
}
