import { settle, spaceApi } from '@/state/community/requests';

import { appended, cursorOf, type Entry, idOf, showsReplies, visibleReplies, withReplies } from './entries';
import type { Thread } from './thread';

const PAGE = 5;
const QUIET = 2000;

const lastPresses = new WeakMap<Thread, Map<string, number>>();

/** Leading-edge debounce: true if the same control was last pressed less than `QUIET` ms ago. */
function isRepeated(thread: Thread, control: string) {
  const presses = lastPresses.get(thread) ?? new Map<string, number>();
  const last = presses.get(control);
  lastPresses.set(thread, presses.set(control, Date.now()));
  return last !== undefined && Date.now() - last < QUIET;
}

/** Loads the next page of a comment's replies (the first if none are visible) and expands them. */
export async function loadReplies(thread: Thread, id: string) {
  const comment = thread.find(id);
  if (!comment || comment.replies?.isLoading) return;
  const id_lt = (visibleReplies(comment).length && comment.replies?.cursor?.id_lt) || '';
  thread.change(
    id,
    withReplies(() => ({ isLoading: true, isShown: true })),
  );
  const request = spaceApi('fetchChildComments')({
    ...thread.ids(),
    reaction_id: id,
    reaction_type: 'comment',
    limit: PAGE,
    id_lt,
  });
  await settle(request, {
    done: ({ data }) =>
      thread.change(
        id,
        // A refresh clears the replies and `isLoading`; the response is then stale and ignored.
        withReplies(({ list, isLoading }) =>
          isLoading ? { list: appended(list, data.reactions), cursor: cursorOf(data), isLoading: false } : {},
        ),
      ),
    undo: () =>
      thread.change(
        id,
        withReplies(() => ({ isLoading: false })),
      ),
  });
}

/** Expands or collapses a comment's replies. They are fetched only once. */
export function fetchChildComments(thread: Thread, comment: Entry) {
  const id = idOf(comment);
  if (isRepeated(thread, `toggle/${id}`)) return;
  const areShown = showsReplies(comment);
  const areKnown = comment.replies?.cursor && visibleReplies(comment).length > 0;
  if (areShown || areKnown)
    thread.change(
      id,
      withReplies(() => ({ isShown: !areShown })),
    );
  else void loadReplies(thread, id);
}

export function fetchMoreChildComments(thread: Thread, comment: Entry) {
  if (!isRepeated(thread, `more/${idOf(comment)}`)) void loadReplies(thread, idOf(comment));
}
