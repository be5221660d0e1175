import { reportChange } from '@/api';
import type { SheetAction } from '@/components/overlays/ActionSheet';
import { settle, spaceApi } from '@/state/community/requests';

import { BLOCKED, blocking, deleting, reporting, reportOn } from '../actions/moderation';
import { type Entry, idOf, type Target, withBestAnswer, without, withReplySettled } from './entries';
import type { Thread } from './thread';
import type { CommentActions } from './useComment';
import { onReplyTo } from './writing';

const DELETED = 'Comment deleted successfully';

function onMarkAnswer(thread: Thread, reaction_id: string, mark_as_answer: boolean) {
  const { space_id, activity_id, foreign_id } = thread.ids();
  void settle(spaceApi('markAsBestAnswer')({ space_id, activity_id, foreign_id, reaction_id, mark_as_answer }), {
    done() {
      thread.changeList((list) => withBestAnswer(list, reaction_id, mark_as_answer));
      return `Comment ${mark_as_answer ? 'marked' : 'removed'} as best answer`;
    },
  });
}

/** The comment stays in the list until the request succeeds. */
function onDelete(thread: Thread, comment: CommentActions, reaction_id: string) {
  const { space_id, foreign_id } = thread.ids();
  const undo = thread.count(-1);
  void settle(spaceApi('removeComment')({ space_id, reaction_id, foreign_id, reaction_type: 'comment' }), {
    done() {
      thread.changeList((list) => without(list, reaction_id));
      comment.forget(reaction_id);
      return DELETED;
    },
    undo,
  });
}

function onDeleteReply(thread: Thread, comment: CommentActions, id: string, parent: Entry) {
  thread.change(id, () => ({ isLeaving: true }));
  const body = { ...onReplyTo(thread, idOf(parent)), reaction_action_type: 'remove', sub_reaction_id: id } as const;
  void settle(spaceApi('actionChildComment')(body), {
    done() {
      thread.change(
        idOf(parent),
        withReplySettled(id, -1, (list) => without(list, id)),
      );
      comment.forget(id);
      // The endpoint can't say it: likes and new replies go there too.
      reportChange(['moderation']);
      return DELETED;
    },
    undo: () => thread.change(id, () => ({ isLeaving: false })),
  });
}

function onReport(thread: Thread, reaction_id: string) {
  const report = { ...reportOn(thread.post(), thread.place()), reported_type: 'COMMENT', reaction_id } as const;
  void settle(spaceApi('reportPost')(report), { done: () => 'Comment reported successfully' });
}

function onBlock(thread: Thread, { entry, parent }: Target) {
  const request = spaceApi('blockUser')({
    ...thread.place(),
    user_id: entry.user_id,
    to_delete: {
      comment_id: parent && idOf(parent),
      reaction_id: idOf(entry),
      reaction_type: 'comment',
      foreign_id: thread.post().foreign_id,
    },
  });
  void settle(request, { done: () => BLOCKED });
}

/**
 * The actions that the backend allows on a comment or reply, in the app's own order and wording. Without `onEdit`, a
 * member who can't write isn't offered to edit.
 */
export function actionsOn(
  thread: Thread,
  comment: CommentActions,
  target: Target,
  onEdit: (() => void) | undefined,
): SheetAction[] {
  const { entry, parent } = target;
  const id = idOf(entry);
  const name = entry.user_details?.first_name ?? '';
  const offers = (type: string) => !!entry.comment_actions?.some((action) => action.type === type);
  const offersComment = (type: string) => !parent && offers(type);
  const rows: [isOffered: boolean, SheetAction][] = [
    [
      offersComment('mark_answer'),
      { label: 'Mark as best answer', icon: 'star-outline', run: () => onMarkAnswer(thread, id, true) },
    ],
    [
      offersComment('unmark_answer'),
      { label: 'Remove as best answer', icon: 'star-outline', run: () => onMarkAnswer(thread, id, false) },
    ],
    [!!onEdit && offers('edit'), { label: 'Edit', icon: 'pencil-outline', run: onEdit }],
    [
      offers('delete'),
      {
        label: 'Delete comment',
        ...deleting('the comment'),
        run: () => (parent ? onDeleteReply(thread, comment, id, parent) : onDelete(thread, comment, id)),
      },
    ],
    [
      offers('report') || offersComment('reported'),
      { label: 'Report comment', ...reporting(name, 'comment'), run: () => onReport(thread, id) },
    ],
    [offers('block'), { label: 'Block User', ...blocking(name), run: () => onBlock(thread, target) }],
  ];
  return rows.filter(([isOffered]) => isOffered).map(([, action]) => action);
}
