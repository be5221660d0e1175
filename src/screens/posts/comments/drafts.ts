import { createSignal } from '@/lib/signal';

import { type Entry, idOf } from './entries';

/** A comment, or with `parent` a reply. */
export type Target = { entry: Entry; parent?: Entry };

/** What stands in the input bar: a new comment, an answer to `replyToObj`, or the new text of `edited`. */
export type Draft = { commentInput: string; replyToObj?: Entry; edited?: Target };

const BLANK: Draft = { commentInput: '' };

const isBlank = ({ commentInput, replyToObj, edited }: Draft) => !commentInput && !replyToObj && !edited;

const isUnsaved = ({ commentInput, edited }: Draft) => !!commentInput && commentInput !== edited?.entry.metadata.text;

/** The input bar of one comments screen. A text that can't stand there now waits until the bar is empty. */
export function createDrafts() {
  const shown = createSignal(BLANK);
  let waiting: Draft[] = [];

  const show = (draft: Draft) => shown.set((isBlank(draft) && waiting.shift()) || draft);

  function makeRoomFor(draft: Draft) {
    if (isUnsaved(shown.get())) waiting.unshift(shown.get());
    show(draft);
  }

  return {
    shown,
    hasUnsaved: () => [shown.get(), ...waiting].some(isUnsaved),
    setCommentInput: (commentInput: string) => show({ ...shown.get(), commentInput }),
    clear: () => show(BLANK),

    /** What is typed already becomes the reply, unless it is an edit. */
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

    /** The backend has refused it. */
    giveBack(draft: Draft) {
      waiting.push(draft);
      show(shown.get());
    },

    /** A comment or reply is gone: its edit goes with it, an answer to it keeps its text. */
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
