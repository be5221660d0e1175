import { createSignal } from '@/lib/signal';
import { clearings } from '@/state/store';

import { type Entry, idOf } from './entries';

/** A comment, or with `parent` a reply. */
export type Target = { entry: Entry; parent?: Entry };

/** The input bar's content: a new comment, a reply to `replyToObj`, or the new text of `edited`. */
export type Draft = { commentInput: string; replyToObj?: Entry; edited?: Target };

const BLANK: Draft = { commentInput: '' };

const isBlank = ({ commentInput, replyToObj, edited }: Draft) => !commentInput && !replyToObj && !edited;

const isUnsaved = ({ commentInput, edited }: Draft) => !!commentInput && commentInput !== edited?.entry.metadata.text;

/** Drafts whose request failed after their screen was closed. */
const orphans = createSignal<{ key: string; draft: Draft }[]>([]);

clearings.subscribe(() => orphans.set([]));

/**
 * Draft state of one comments screen; `key` identifies the member and the post. Drafts that can't be shown yet are
 * queued until the input is empty.
 */
export function createDrafts(key: string) {
  let isClosed = false;
  const shown = createSignal(BLANK);
  let waiting: Draft[] = [];

  const show = (draft: Draft) => shown.set((isBlank(draft) && waiting.shift()) || draft);

  function makeRoomFor(draft: Draft) {
    if (isUnsaved(shown.get())) waiting.unshift(shown.get());
    show(draft);
  }

  /** Restores a draft whose request failed, on this screen or the next one that shows the post. */
  function giveBack(draft: Draft) {
    if (isClosed) return orphans.set([...orphans.get(), { key, draft }]);
    waiting.push(draft);
    show(shown.get());
  }

  function adoptOrphans() {
    const own = orphans.get().filter((orphan) => orphan.key === key);
    if (!own.length) return;
    orphans.set(orphans.get().filter((orphan) => orphan.key !== key));
    for (const { draft } of own) giveBack(draft);
  }

  return {
    shown,
    giveBack,
    hasUnsaved: () => [shown.get(), ...waiting].some(isUnsaved),
    setCommentInput: (commentInput: string) => show({ ...shown.get(), commentInput }),
    clear: () => show(BLANK),

    /** Text that is already typed becomes the reply, unless it is an edit. */
    replyTo(replyToObj: Entry) {
      const { edited, commentInput } = shown.get();
      if (edited) makeRoomFor({ ...BLANK, replyToObj });
      else show({ commentInput, replyToObj });
    },

    edit(edited: Target) {
      const former = shown.get().edited;
      if (former && idOf(former.entry) === idOf(edited.entry)) return;
      makeRoomFor({ commentInput: edited.entry.metadata.text, edited });
    },

    /** Call on mount. Returns the cleanup function. */
    open() {
      isClosed = false;
      adoptOrphans();
      const unsubscribe = orphans.subscribe(adoptOrphans);
      return () => {
        isClosed = true;
        unsubscribe();
      };
    },

    /** Call when a comment or reply is deleted: drops an edit of it, but keeps the text of a reply to it. */
    forget(id: string) {
      const isGone = (entry?: Entry) => !!entry && idOf(entry) === id;
      const rest = (draft: Draft): Draft => {
        if (isGone(draft.edited?.entry) || isGone(draft.edited?.parent)) return BLANK;
        return isGone(draft.replyToObj) ? { commentInput: draft.commentInput } : draft;
      };
      waiting = waiting.map(rest).filter((draft) => !isBlank(draft));
      show(rest(shown.get()));
    },
  };
}

export type Drafts = ReturnType<typeof createDrafts>;
