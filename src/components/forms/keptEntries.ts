import { createSignal } from '@/lib/signal';
import { clearings } from '@/state/store';

/** What couldn't be saved after its form had closed, or was in use again. The next form with the same key takes it. */
const kept = createSignal<{ key: string; entries: object }[]>([]);
clearings.subscribe(() => kept.set([]));

export const keepEntries = (key: string, entries: object) => kept.set([...kept.get(), { key, entries }]);

/** Gives `accept` the oldest entries, and keeps them if it returns false. */
export function offerEntries(key: string, accept: (entries: object) => boolean) {
  const oldest = kept.get().find((one) => one.key === key);
  if (oldest && accept(oldest.entries)) kept.set(kept.get().filter((one) => one !== oldest));
}

export const onKeptEntries = kept.subscribe;
