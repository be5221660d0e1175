import { createSignal } from '@/lib/signal';
import { clearings } from '@/state/store';
import { keepUnsent, readUnsent } from '@/state/unsent';

/** A form's values, and those that it had opened with. */
export type Entries<Values extends object = object> = { values: Values; loaded: Values };

type Kept = {
  key: string;
  entries: Entries;
  /** Also on the device. */
  isStored: boolean;
  /** From an earlier run of the app. */
  isOld?: boolean;
};

const PREFIX = 'forms/';

/** What couldn't be saved after its form had closed, or was in use again. The next form with the same key takes it. */
const kept = createSignal<Kept[]>([]);
/** What open forms and running requests hold. The next run of the app finds it among `kept`. */
const held = new Map<unknown, Kept>();
let reading: Promise<void> | undefined;
let isRead = false;

clearings.subscribe(() => {
  reading = undefined;
  isRead = false;
  kept.set([]);
});

function store(key: string) {
  if (!isRead) return;
  const stored = [...held.values(), ...kept.get()].filter((one) => one.key === key && one.isStored);
  keepUnsent(PREFIX + key, stored.length ? stored.map(({ entries }) => entries) : undefined);
}

function replace(key: string, next: Kept[]) {
  kept.set(next);
  store(key);
}

async function readStored() {
  const asked = clearings.get();
  const stored = await readUnsent<Entries[]>(PREFIX);
  if (asked !== clearings.get()) return;
  isRead = true;
  const old = stored.flatMap(([key, all]) => all.map((entries) => ({ key, entries, isStored: true, isOld: true })));
  kept.set([...kept.get(), ...old]);
  held.forEach(({ key }) => store(key));
}

/** Holds what `holder` would lose if the app ended now. Undefined releases it. */
export function holdEntries(holder: unknown, key: string, entries: Entries | undefined) {
  if (!entries && !held.has(holder)) return;
  if (entries) held.set(holder, { key, entries, isStored: true });
  else held.delete(holder);
  store(key);
}

export const keepEntries = (key: string, entries: Entries, isStored: boolean) =>
  replace(key, [...kept.get(), { key, entries, isStored }]);

/** Gives `accept` the oldest entries, and keeps them if it returns false. */
export function offerEntries(key: string, accept: (entries: Entries, isOld: boolean) => boolean) {
  reading ??= readStored();
  const oldest = kept.get().find((one) => one.key === key);
  if (oldest && accept(oldest.entries, !!oldest.isOld)) {
    replace(
      key,
      kept.get().filter((one) => one !== oldest),
    );
  }
}

export const onKeptEntries = kept.subscribe;
