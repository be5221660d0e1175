import { useForm } from '@/components/forms/useForm';
import { fullName } from '@/lib/format/words';
import { useSignal } from '@/lib/signal';

import { type Entry, idOf, type Target } from './entries';
import type { Thread } from './thread';
import { countOf, type Draft, sendDraft } from './writing';

const BLANK: Draft = { text: '' };

/** What the input bar holds, and what fills it. What fails comes back, after what is typed by then. */
export function useComment(thread: Thread, activity_id: string) {
  const { commentsList } = useSignal(thread.state);
  const { values, loaded, latest, change, accept, restart, interrupt, save, close } = useForm({
    subject: 'Comment',
    id: undefined,
    about: activity_id,
    empties: true,
    load: () => BLANK,
    send: (draft) => sendDraft(thread, draft),
    done: (_reply, { edited }) => ({ ifLeft: `Comment ${edited ? 'updated' : 'posted'}`, next: 'stay' }),
    shownIn: { isRead: !!commentsList, countOf: (draft) => countOf(thread, draft) },
  });

  // Without the draft, or each key would render the whole thread.
  const actions = {
    setText: (text: string) => change({ text }),
    /** Text that is already typed becomes the reply, unless it is an edit. */
    replyTo(comment: Entry) {
      const replyTo = { id: idOf(comment), name: fullName(comment.user_details) };
      if (latest().edited) interrupt({ text: '', replyTo });
      else accept({ replyTo });
    },

    edit({ entry, parent }: Target) {
      const id = idOf(entry);
      if (latest().edited?.id === id) return;
      interrupt({ text: entry.metadata?.text ?? '', edited: { id, parentId: parent && idOf(parent) } });
    },

    /** Call when a comment or reply is deleted: drops an edit of it, but keeps the text of a reply to it. */
    forget(id: string) {
      const { edited, replyTo } = latest();
      if (edited?.id === id || edited?.parentId === id) restart(BLANK);
      else if (replyTo?.id === id) accept({ replyTo: undefined });
    },
  };

  /** Returns whether it was sent: a new comment or reply that is only whitespace is ignored. */
  function send() {
    const isWorthSending = !!values.edited || !!values.text.trim();
    if (isWorthSending) save();
    return isWorthSending;
  }

  function cancel() {
    // A reply that came back keeps its text, since its comment may be gone.
    if (values.replyTo && !loaded.replyTo) accept({ replyTo: undefined });
    else restart(BLANK);
  }
  return { draft: values, actions, send, cancel, close };
}

export type CommentForm = ReturnType<typeof useComment>;
export type CommentActions = CommentForm['actions'];
