import { createSignal } from '@/lib/signal';
import { clearings } from '@/state/store';

/** The entries of forms that were left before their save failed. The next form with the same key takes them. */
const kept = createSignal<Record<string, object>>({});
clearings.subscribe(() => kept.set({}));

export const keepEntries = (key: string, entries: object) => kept.set({ ...kept.get(), [key]: entries });

/** Gives the entries to `accept`, now or when they arrive, and keeps them if it returns false. Returns the cleanup function. */
export function takeEntries(key: string, accept: (entries: object) => boolean) {
  function offer() {
    const { [key]: entries, ...others } = kept.get();
    if (entries && accept(entries)) kept.set(others);
  }
  offer();
  return kept.subscribe(offer);
}
