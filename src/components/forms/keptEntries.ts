import { createSignal } from '@/lib/signal';
import { isLostFile, openKeptTexts } from '@/state/keptTexts';
import { clearings } from '@/state/store';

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

/** What couldn't be saved after its form had closed, or was in use again. The next form with the same key takes it. */
const kept = createSignal<Kept[]>([]);
/** What open forms and running requests hold. The next run of the app finds it among `kept`. */
const held = new Map<unknown, Kept>();
let isRestored = false;

clearings.subscribe(() => {
  isRestored = false;
  kept.set([]);
});

function store(key: string) {
  if (!isRestored) return;
  const stored = [...held.values(), ...kept.get()].filter((one) => one.key === key && one.isStored);
  openKeptTexts('forms').keep(key, stored.length ? stored.map(({ entries }) => entries) : undefined);
}

function replace(key: string, next: Kept[]) {
  kept.set(next);
  store(key);
}

/** Drops the addresses and records of files that are gone: the system empties the folder that pickers write to. */
function withoutLostFiles(value: unknown): unknown {
  if (isLostFile(value)) return undefined;
  if (!value || typeof value !== 'object' || value instanceof Date) return value;
  if (Array.isArray(value)) return value.map(withoutLostFiles).filter((item) => item !== undefined);
  if ('uri' in value && isLostFile(value.uri)) return undefined;
  return Object.fromEntries(Object.entries(value).map(([name, field]) => [name, withoutLostFiles(field)]));
}

/** Takes what the last run of the app has left on the device. */
function restore() {
  if (isRestored) return;
  isRestored = true;
  const stored = [...openKeptTexts('forms').all()].flatMap(([key, all]) =>
    (withoutLostFiles(all) as Entries[]).map((entries) => ({ key, entries, isStored: true, isOld: true })),
  );
  if (stored.length) kept.set([...kept.get(), ...stored]);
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
  restore();
  const oldest = kept.get().find((one) => one.key === key);
  if (oldest && accept(oldest.entries, !!oldest.isOld)) {
    replace(
      key,
      kept.get().filter((one) => one !== oldest),
    );
  }
}

export const onKeptEntries = kept.subscribe;
