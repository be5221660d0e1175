import { createSignal } from '@/lib/signal';
import { queryClient } from '@/state/queries';
import { queryKeys } from '@/state/queryKeys';

/** Counts changes to events. The feed's strip lives in the store, where invalidating a query doesn't reach it. */
export const eventChanges = createSignal(0);

/** Refetches every list that shows events, after one was saved, deleted or registered for. */
export function refreshEvents() {
  eventChanges.set(eventChanges.get() + 1);
  for (const queryKey of [queryKeys.events, queryKeys.ownOfferings, queryKeys.purchases]) {
    void queryClient.invalidateQueries({ queryKey });
  }
}
