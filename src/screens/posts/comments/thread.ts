import { errorMessage } from '@/api';
import type { Activity } from '@/api/records';
import { createSignal } from '@/lib/signal';
import type { PostParams } from '@/navigation/params/posts';
import { spaceApi, spaceScopeOf, WENT_WRONG } from '@/state/community/requests';
import { isOld, onReturn } from '@/state/queries';
import { changeActivity, deleteActivity, editActivity, setOpenPost } from '@/state/slices/feed';
import { showSnackbar } from '@/state/snackbar';
import { store } from '@/state/store';

import { isPremium } from '../actions/changePost';
import {
  appended,
  changed,
  type Cursor,
  cursorOf,
  type Entry,
  type EntryChange,
  findEntry,
  idOf,
  isConfirmed,
  joined,
  withKnownReplies,
  withNew,
} from './entries';

const PAGE = 15;

type State = {
  /** Undefined until the first page has loaded. */
  commentsList?: Entry[];
  commentCursor?: Cursor;
  /** The first page is loading. */
  isLoading: boolean;
  loadingMore?: boolean;
  /** The most recent error. */
  problem?: { of: 'post' | 'comments' | 'more'; text: string };
};

/**
 * State of one open comments screen: the post and its comments. The post is kept in the store under `key`,
 * so that the footer, the menu and the editors can update it.
 */
export function createThread(key: string, activity_id: string, params: PostParams) {
  const { currentItem, notifSpaceId, fromReport, fromForum, fromBookmark } = params;
  const isTeaser = !!currentItem && isPremium(currentItem);
  const needsReading = fromReport || fromForum || fromBookmark || isTeaser || !currentItem?.activity_type;
  const given = needsReading ? undefined : (currentItem as Activity);

  const state = createSignal<State>({ isLoading: true });
  const set = (fields: Partial<State>) => state.set({ ...state.get(), ...fields });
  const list = () => state.get().commentsList ?? [];
  const place = () => spaceScopeOf(store.getState(), notifSpaceId);

  let isMounted = false;
  // Fallback for requests that are sent while the screen unmounts and still need the post.
  let lastRead = given;
  const post = () => store.getState().feed.openPosts[key] ?? lastRead;
  /** When the first page of comments was last read. */
  let readAt = Date.now();
  // Request counters, used to ignore stale responses.
  const turns = { post: 0, comments: 0 };

  // Not `changePost`: replaying this on a page that already has the comment would count it twice.
  const setCount = (counted: Activity, next: (count: number) => number) =>
    void store.dispatch(
      changeActivity({
        post: counted,
        change: ({ reaction_counts: counts }) => ({
          reaction_counts: { ...counts, comment: Math.max(0, next(counts?.comment ?? 0)) },
        }),
      }),
    );

  /** Corrects the post's comment count, which can be older than the loaded comments. */
  function fitCount() {
    const { commentCursor } = state.get();
    const shown = post();
    if (!isMounted || !shown?.comment_state || !commentCursor) return;
    const count = shown.reaction_counts?.comment ?? 0;
    const { length } = list();
    const fitting = commentCursor.hasNext ? Math.max(count, length) : length;
    if (fitting !== count) setCount(shown, () => fitting);
  }

  /** Shows the error in a snackbar if there is content, otherwise inline on the screen. */
  function fail(of: 'post' | 'comments', reason: unknown, hasContent: boolean) {
    const text = errorMessage(reason, WENT_WRONG);
    if (hasContent) showSnackbar(text);
    else set({ problem: { of, text } });
  }

  async function getItem() {
    const turn = ++turns.post;
    const isWanted = () => isMounted && turn === turns.post;
    if (!post()) set({ problem: undefined });
    try {
      const { data } = await spaceApi('getSingleActivity')({ space_id: place().space_id, activity_id });
      if (!isWanted()) return;
      const fresh = data.activity_data;
      if (fresh.is_deleted) store.dispatch(deleteActivity(fresh));
      else if (!isTeaser && !isPremium(fresh)) store.dispatch(editActivity(fresh));
      store.dispatch(setOpenPost({ key, post: fresh }));
      lastRead = fresh;
    } catch (reason) {
      if (isWanted()) fail('post', reason, !!post());
    }
  }

  const readPage = async (id_lt: string) =>
    (await spaceApi('fetchActivityComments')({ ...place(), activity_id, reaction_type: 'comment', limit: PAGE, id_lt }))
      .data;

  /** With `keepsPlace`, further pages and open replies stay. */
  async function fetchComments(keepsPlace = false) {
    const turn = ++turns.comments;
    const isWanted = () => isMounted && turn === turns.comments;
    const former = new Set(list().filter(isConfirmed).map(idOf));
    set({ isLoading: true, loadingMore: false, problem: undefined });
    try {
      const page = await readPage('');
      if (!isWanted()) return;
      readAt = Date.now();
      const fresh = keepsPlace ? withKnownReplies(page.reactions ?? [], list()) : (page.reactions ?? []);
      const longer = keepsPlace ? joined(fresh, list()) : undefined;
      const own = list().filter((entry) => !former.has(idOf(entry)) && !findEntry(longer ?? fresh, idOf(entry)));
      const commentCursor = longer ? state.get().commentCursor : cursorOf(page);
      set({ isLoading: false, commentsList: withNew(longer ?? fresh, own), commentCursor });
      fitCount();
    } catch (reason) {
      if (!isWanted()) return;
      set({ isLoading: false });
      fail('comments', reason, list().length > 0);
    }
  }

  async function fetchMoreComments() {
    const { commentCursor, isLoading, loadingMore } = state.get();
    if (!commentCursor?.hasNext || isLoading || loadingMore) return;
    const turn = turns.comments;
    set({ loadingMore: true, problem: undefined });
    const outcome = await readPage(commentCursor.id_lt)
      .then((page): Partial<State> => ({
        commentsList: appended(list(), page.reactions),
        commentCursor: cursorOf(page),
      }))
      .catch((reason): Partial<State> => ({ problem: { of: 'more', text: errorMessage(reason, WENT_WRONG) } }));
    if (turn !== turns.comments) return;
    set({ ...outcome, loadingMore: false });
    fitCount();
  }

  async function refresh(keepsPlace?: boolean) {
    const commentsWereOn = post()?.comment_state;
    await Promise.all([getItem(), commentsWereOn && fetchComments(keepsPlace)]);
    const isDue = post()?.comment_state ? !commentsWereOn : !state.get().commentsList;
    if (isMounted && post() && isDue) await fetchComments();
  }

  const onRefresh = () => refresh();
  const readAgain = () => refresh(true);

  function refreshOnReturn() {
    const repeated = { post: onRefresh, comments: () => fetchComments(), more: fetchMoreComments };
    const { problem, isLoading } = state.get();
    if (problem) void repeated[problem.of]();
    else if (isOld(readAt) && !isLoading) void readAgain();
  }

  return {
    state,
    /** The post from the route params, if it doesn't need to be fetched. */
    given,
    onRefresh,
    /** Keeps the member's place. */
    readAgain,
    fetchMoreComments,
    place,

    /** Call on mount. Returns the cleanup function. */
    open() {
      isMounted = true;
      store.dispatch(setOpenPost({ key, post: given }));
      void (given ? fetchComments() : onRefresh());
      const stopRepeating = onReturn(refreshOnReturn);
      return () => {
        isMounted = false;
        stopRepeating();
        store.dispatch(setOpenPost({ key }));
      };
    },

    /** For comment actions only: comments render only once the post has loaded. */
    post: () => post()!,
    ids: () => ({ ...place(), activity_id, foreign_id: post()!.foreign_id }),
    find: (id: string) => findEntry(list(), id),
    changeList(change: (list: Entry[]) => Entry[]) {
      set({ commentsList: change(list()) });
      fitCount();
    },
    change: (id: string, change: EntryChange) => set({ commentsList: changed(list(), id, change) }),

    /** Changes the post's comment count ahead of the list. Returns a rollback, unless the post is refetched first. */
    count(step: 1 | -1) {
      const counted = post()!;
      const reading = lastRead;
      const amount = step < 0 && !counted.reaction_counts?.comment ? 0 : step;
      setCount(counted, (count) => count + amount);
      return () => {
        if (reading === lastRead) setCount(counted, (count) => count - amount);
        fitCount();
      };
    },
  };
}

export type Thread = ReturnType<typeof createThread>;
