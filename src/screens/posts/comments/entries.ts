import type { CommentsPage } from '@/api/community/comments';
import type { Comment } from '@/api/records';
import { formatCount } from '@/lib/format/numbers';
import { fullName, pluralize } from '@/lib/format/words';

/** The replies of one comment as far as they are known, the member's new ones first. */
export type CommentReplies = {
  list: Entry[];
  isShown?: boolean;
  isLoading?: boolean;
  /** Where the next page begins; absent until the first has come. */
  cursor?: Cursor;
};

export type Cursor = { id_lt: string; hasNext: boolean };

/** A comment or reply on the screen. */
export type Entry = Comment & {
  /** Of one that was written here: stands for it until the backend gives an id. */
  localId?: string;
  /** A reply whose deletion the backend has yet to confirm. */
  isLeaving?: boolean;
  replies?: CommentReplies;
};

export const isConfirmed = (entry: Entry) => !!(entry.reaction_id || entry.sub_reaction_id);

export const idOf = (entry: Entry) => entry.reaction_id || entry.sub_reaction_id || entry.localId || '';

export const cursorOf = ({ id_lt, has_next }: CommentsPage): Cursor => ({ id_lt, hasNext: has_next });

export const findEntry = (list: Entry[], id: string) =>
  list.flatMap((entry) => [entry, ...(entry.replies?.list ?? [])]).find((entry) => idOf(entry) === id);

export type EntryChange = (entry: Entry) => Partial<Entry>;

/** Changes one comment or reply. Rows that it doesn't concern stay the same objects. */
export const changed = (list: Entry[], id: string, change: EntryChange): Entry[] =>
  list.map((entry) => {
    const { replies } = entry;
    if (idOf(entry) === id) return { ...entry, ...change(entry) };
    if (!replies || !findEntry(replies.list, id)) return entry;
    return { ...entry, replies: { ...replies, list: changed(replies.list, id, change) } };
  });

export const without = (list: Entry[], id: string) => list.filter((entry) => idOf(entry) !== id);

/** A further page; what stands there already doesn't come twice. */
export const appended = (list: Entry[], page: Entry[]) => [...list, ...page.filter((e) => !findEntry(list, idOf(e)))];

/** New comments stand first, below the best answer. */
export function withNew(list: Entry[], entries: Entry[]) {
  const start = list[0]?.is_answer ? 1 : 0;
  return [...list.slice(0, start), ...entries, ...list.slice(start)];
}

/** The backend's copy takes the place of the one that was shown for it, unless a page has brought it meanwhile. */
export const confirmed = (list: Entry[], localId: string, stored: Comment) =>
  findEntry(list, idOf(stored)) ? without(list, localId) : changed(list, localId, () => stored);

export const withReplies =
  (change: (replies: CommentReplies) => Partial<CommentReplies>): EntryChange =>
  ({ replies = { list: [] } }) => ({ replies: { ...replies, ...change(replies) } });

/** The backend has confirmed that a reply came (1) or went (-1). After a refresh its count has that already. */
export const withReplySettled =
  (id: string, step: 1 | -1, change: (list: Entry[]) => Entry[]): EntryChange =>
  ({ replies, sub_reaction_count: counts }) =>
    replies && findEntry(replies.list, id)
      ? {
          replies: { ...replies, list: change(replies.list) },
          sub_reaction_count: { ...counts, comment: Math.max(0, (counts?.comment ?? 0) + step) },
        }
      : {};

export const visibleReplies = ({ replies }: Entry) => replies?.list.filter(({ isLeaving }) => !isLeaving) ?? [];

export const showsReplies = (entry: Entry) => !!entry.replies?.isShown && visibleReplies(entry).length > 0;

/** With those that are on their way in or out. */
export const replyCount = ({ replies, sub_reaction_count }: Entry) =>
  (replies?.list ?? []).reduce(
    (count, reply) => count + (reply.isLeaving ? -1 : isConfirmed(reply) ? 0 : 1),
    sub_reaction_count?.comment ?? 0,
  );

export const hasMoreReplies = (entry: Entry) =>
  entry.replies?.cursor?.hasNext ?? replyCount(entry) > visibleReplies(entry).length;

export const withLike =
  (isLiked: boolean): EntryChange =>
  ({ own_reactions: own, sub_reaction_count: counts }) =>
    !!own?.is_reacted === isLiked
      ? {}
      : {
          own_reactions: { ...own, is_reacted: isLiked },
          sub_reaction_count: { ...counts, like: Math.max(0, (counts?.like ?? 0) + (isLiked ? 1 : -1)) },
        };

const MARK = { type: 'mark_answer', name: 'Mark As Best Answer' };
const UNMARK = { type: 'unmark_answer', name: 'Unmark As Best Answer' };

function asAnswer(entry: Entry, is_answer: boolean): Entry {
  const [from, to] = is_answer ? [MARK, UNMARK] : [UNMARK, MARK];
  const comment_actions = entry.comment_actions?.map((action) => (action.type === from.type ? to : action));
  return { ...entry, is_answer, comment_actions };
}

/** The chosen comment moves to the top with its replies closed; no other is the answer any more. */
export function withBestAnswer(list: Entry[], id: string, mark: boolean) {
  const chosen = list.filter((entry) => idOf(entry) === id);
  return [
    ...chosen.map((entry) => ({ ...asAnswer(entry, mark), ...withReplies(() => ({ isShown: false }))(entry) })),
    ...without(list, id).map((entry) => (entry.is_answer ? asAnswer(entry, false) : entry)),
  ];
}

/** A long name leaves room for the label beside it. */
export function shownName({ user_details }: Entry) {
  const name = fullName(user_details);
  return user_details?.label && name.length > 25 ? `${name.slice(0, 24)}...` : name;
}

export function likesText({ own_reactions, sub_reaction_count }: Entry, isQuestion: boolean) {
  const count = Math.max(sub_reaction_count?.like ?? 0, own_reactions?.is_reacted ? 1 : 0);
  return count ? `${formatCount(count)} ${pluralize(isQuestion ? 'upvote' : 'like', count)}` : '';
}
