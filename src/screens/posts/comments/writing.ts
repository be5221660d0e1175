import { orReadAgain, requireRecord } from '@/api';
import type { Comment } from '@/api/records';
import { withoutGaps } from '@/platform/dictation';
import { authorOf } from '@/state/community/author';
import { spaceApi } from '@/state/community/requests';
import { store } from '@/state/store';

import { optimisticUpdate } from '../actions/optimisticUpdate';
import {
  confirmed,
  hasMoreReplies,
  idOf,
  type Target,
  withLike,
  withNew,
  without,
  withReplies,
  withReplySettled,
} from './entries';
import { loadReplies } from './replies';
import type { Thread } from './thread';

/** A new comment, a reply to the comment `replyTo`, or the new text of `edited`. */
export type Draft = {
  text: string;
  replyTo?: { id: string; name: string };
  /** With `parentId` it is a reply. */
  edited?: { id: string; parentId?: string };
};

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

/** Fields shared by the requests that add, edit or delete a reply to the comment `comment_id`. */
export const onReplyTo = (thread: Thread, comment_id: string) =>
  ({ ...thread.ids(), comment_id, reaction_type: 'comment', level: 1 }) as const;

/** Takes an optimistic change back if its request fails. What may have arrived is read before. */
async function orUndo<Reply>(thread: Thread, request: Promise<Reply>, undo: () => void) {
  try {
    return await orReadAgain(request, thread.readAgain);
  } catch (reason) {
    undo();
    throw reason;
  }
}

function addComment(thread: Thread, comment_text: string) {
  const entry = localEntry(comment_text);
  const uncount = thread.count(1);
  thread.changeList((list) => withNew(list, [entry]));

  async function add() {
    const { data } = await spaceApi('addComment')({ ...thread.ids(), comment_text });
    const comment = requireRecord(data, 'reaction_id');
    thread.changeList((list) => confirmed(list, entry.localId, comment));
    // The first page failed to load: refetch, so the new comment doesn't look like the only one.
    if (!thread.state.get().commentCursor) void thread.onRefresh();
  }
  return orUndo(thread, add(), () => {
    thread.changeList((list) => without(list, entry.localId));
    uncount();
  });
}

function addReply(thread: Thread, text: string, id: string) {
  const entry = localEntry(text);
  thread.change(
    id,
    withReplies(({ list }) => ({ list: [entry, ...list], isShown: true })),
  );

  async function add() {
    const { data } = await spaceApi('actionChildComment')({
      ...onReplyTo(thread, id),
      reaction_action_type: 'add',
      comment_text: entry.metadata.text,
    });
    const reply = requireRecord(data as Comment, 'sub_reaction_id', 'reaction_id');
    thread.change(
      id,
      withReplySettled(entry.localId, 1, (list) => confirmed(list, entry.localId, reply)),
    );
    const now = thread.find(id);
    if (now && !now.replies?.cursor && hasMoreReplies(now)) void loadReplies(thread, id);
  }
  return orUndo(thread, add(), () =>
    thread.change(
      id,
      withReplies(({ list }) => ({ list: without(list, entry.localId) })),
    ),
  );
}

/** Not optimistic: the old text is shown until the request succeeds. */
async function editComment(thread: Thread, comment_text: string, id: string) {
  const { data } = await spaceApi('editComment')({
    ...thread.ids(),
    reaction_id: id,
    reaction_type: 'comment',
    comment_text,
  });
  // Keep the local likes and reply count, which can be newer than those in the response.
  thread.change(id, ({ own_reactions, sub_reaction_count }) => ({ ...data, own_reactions, sub_reaction_count }));
}

const editReply = (thread: Thread, comment_text: string, id: string, parentId: string) =>
  new Promise<void>((done, fail) => {
    const request = () =>
      spaceApi('actionChildComment')({
        ...onReplyTo(thread, parentId),
        reaction_action_type: 'update',
        sub_reaction_id: id,
        comment_text,
      });
    optimisticUpdate({
      key: `text/${id}`,
      before: thread.find(id)?.metadata?.text ?? comment_text,
      wanted: comment_text,
      show: (text) => thread.change(id, ({ metadata }) => ({ metadata: { ...metadata, text } })),
      send: () => request().then(() => done()),
      showError: fail,
    })();
  });

/** Sends a new comment or reply, or the new text of one. */
export function sendDraft(thread: Thread, { text, edited, replyTo }: Draft): Promise<void> {
  if (edited?.parentId) return editReply(thread, text, edited.id, edited.parentId);
  if (edited) return orReadAgain(editComment(thread, text, edited.id), thread.readAgain);
  return replyTo ? addReply(thread, text, replyTo.id) : addComment(thread, text);
}

/** How many comments or replies the thread has that this one would look like. */
export function countOf(thread: Thread, { text: written, edited, replyTo }: Draft) {
  const text = withoutGaps(written);
  if (edited) return Number(thread.find(edited.id)?.metadata?.text === text);
  const { userId } = store.getState().communityMetadata;
  const list = (replyTo ? thread.find(replyTo.id)?.replies?.list : thread.state.get().commentsList) ?? [];
  return list.filter(({ user_id, metadata }) => user_id === userId && metadata?.text?.trim() === text.trim()).length;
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
