import type { CommentsPage } from '@/api/community/comments';
import type { Comment } from '@/api/records';
import { formatCount } from '@/lib/format/numbers';
import { fullName, pluralize, truncate } from '@/lib/format/words';

/** The loaded replies of one comment, with the member's new ones first. */
export type CommentReplies = {
  list: Entry[];
  isShown?: boolean;
  isLoading?: boolean;
  /** Cursor of the next page; undefined until the first page has loaded. */
  cursor?: Cursor;
};

export type Cursor = { id_lt: string; hasNext: boolean };

/** A comment or reply on the screen. */
export type Entry = Comment & {
  /** Temporary id of an optimistic entry, used until the backend assigns one. */
  localId?: string;
  /** Set on a reply while its delete request is in flight. */
  isLeaving?: boolean;
  replies?: CommentReplies;
};

/** A comment, or with `parent` a reply. */
export type Target = { entry: Entry; parent?: Entry };

export const isConfirmed = (entry: Entry) => !!(entry.reaction_id || entry.sub_reaction_id);

export const idOf = (entry: Entry) => entry.reaction_id || entry.sub_reaction_id || entry.localId || '';

export const cursorOf = ({ id_lt, has_next }: CommentsPage): Cursor => ({ id_lt, hasNext: has_next });

export const findEntry = (list: Entry[], id: string) =>
  list.flatMap((entry) => [entry, ...(entry.replies?.list ?? [])]).find((entry) => idOf(entry) === id);

export type EntryChange = (entry: Entry) => Partial<Entry>;

/** Updates one comment or reply. Unaffected rows keep their object identity. */
export const changed = (list: Entry[], id: string, change: EntryChange): Entry[] =>
  list.map((entry) => {
    const { replies } = entry;
    if (idOf(entry) === id) return { ...entry, ...change(entry) };
    if (!replies || !findEntry(replies.list, id)) return entry;
    return { ...entry, replies: { ...replies, list: changed(replies.list, id, change) } };
  });

export const without = (list: Entry[], id: string) => list.filter((entry) => idOf(entry) !== id);

/** Appends a page, skipping duplicates. */
export const appended = (list: Entry[], page: Entry[]) => [
  ...list,
  ...page.filter((e) => e && !findEntry(list, idOf(e))),
];

/**
 * A fresh first page, followed by the further comments that were loaded already. Undefined if so many are new that the
 * two don't meet.
 */
export function joined(page: Entry[], list: Entry[]) {
  const last = page.at(-1);
  const end = last ? list.findIndex((entry) => idOf(entry) === idOf(last)) : -1;
  return end < 0 ? undefined : [...page, ...list.slice(end + 1)];
}

/** As the backend counts them. */
const repliesTo = ({ sub_reaction_count }: Entry) => sub_reaction_count?.comment ?? 0;

/** Fresh comments with the replies that are loaded already. "View more replies" reads those that have come since. */
export const withKnownReplies = (page: Entry[], list: Entry[]) =>
  page.map((entry) => {
    const known = list.find((former) => idOf(former) === idOf(entry));
    const added = known ? repliesTo(entry) - repliesTo(known) : -1;
    if (!known?.replies || added < 0) return entry;
    return { ...entry, replies: added ? { ...known.replies, cursor: undefined } : known.replies };
  });

/** Inserts new comments at the top, below the best answer. */
export function withNew(list: Entry[], entries: Entry[]) {
  const start = list[0]?.is_answer ? 1 : 0;
  return [...list.slice(0, start), ...entries, ...list.slice(start)];
}

/** Replaces an optimistic entry with the backend's copy, or removes it if a loaded page already has that copy. */
export const confirmed = (list: Entry[], localId: string, stored: Comment) =>
  findEntry(list, idOf(stored)) ? without(list, localId) : changed(list, localId, () => stored);

export const withReplies =
  (change: (replies: CommentReplies) => Partial<CommentReplies>): EntryChange =>
  ({ replies = { list: [] } }) => ({ replies: { ...replies, ...change(replies) } });

/** Applies a confirmed add (1) or delete (-1) of a reply. No-op after a refresh, whose count already includes it. */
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

/** The reply count, adjusted for pending adds and deletes. */
export const replyCount = (entry: Entry) =>
  (entry.replies?.list ?? []).reduce(
    (count, reply) => count + (reply.isLeaving ? -1 : isConfirmed(reply) ? 0 : 1),
    repliesTo(entry),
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

/** Moves the chosen comment to the top, collapses its replies and unmarks any other best answer. */
export function withBestAnswer(list: Entry[], id: string, mark: boolean) {
  const chosen = list.filter((entry) => idOf(entry) === id);
  return [
    ...chosen.map((entry) => ({ ...asAnswer(entry, mark), ...withReplies(() => ({ isShown: false }))(entry) })),
    ...without(list, id).map((entry) => (entry.is_answer ? asAnswer(entry, false) : entry)),
  ];
}

/** Truncates a long name to leave room for the label beside it. */
export function shownName({ user_details }: Entry) {
  const name = fullName(user_details);
  return user_details?.label ? truncate(name, 25, 24) : name;
}

export function likesText({ own_reactions, sub_reaction_count }: Entry, isQuestion: boolean) {
  const count = Math.max(sub_reaction_count?.like ?? 0, own_reactions?.is_reacted ? 1 : 0);
  return count ? `${formatCount(count)} ${pluralize(isQuestion ? 'upvote' : 'like', count)}` : '';
}
