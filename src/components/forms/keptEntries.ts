import { createSignal } from '@/lib/signal';
import { isLostFile, openKeptTexts } from '@/state/keptTexts';

import { editsOver } from './editsOver';
import type { FormKind } from './formState';
import { isSame } from './sameValues';

/** What was written in a form and isn't saved. */
export type Entries<Values extends object = object> = {
  values: Values;
  /** What the form had opened with. */
  loaded: Values;
  /** Set once they were sent, unless that is known to have failed: how many such records the screen showed before. */
  alike?: number;
  /**
   * What was sent since it opened and got no answer, if it edits a record: any of it may be stored. Missing in what an
   * earlier version of the app has kept.
   */
  unanswered?: Values[];
};

/** The records of this run of the app. Open forms and running requests hold theirs; the next form takes any other. */
const isHeld = new Map<string, boolean>();

/** Changes when a form or a request leaves a record behind. */
export const leftovers = createSignal(0);

/** Whether a sign-out would lose any. */
export const hasLeftovers = () =>
  [...openKeptTexts().all().keys()].some((key) => key.includes('#') && !isHeld.get(key));

const isLost = (value: unknown) =>
  isLostFile(value) || (!!value && typeof value === 'object' && 'uri' in value && isLostFile(value.uri));

/** Drops the addresses and records of files that are gone: the system empties the folder that pickers write to. */
function withoutLostFiles(value: unknown): unknown {
  if (!value || typeof value !== 'object' || value instanceof Date) return value;
  if (Array.isArray(value)) return value.filter((item) => !isLost(item)).map(withoutLostFiles);
  const fields = Object.entries(value).filter(([, field]) => !isLost(field));
  return Object.fromEntries(fields.map(([name, field]) => [name, withoutLostFiles(field)]));
}

function editsOf<Values extends object>({ values, loaded, unanswered = [] }: Entries<Values>) {
  const names = Object.keys({ ...loaded, ...values }) as (keyof Values)[];
  const edited = names.filter((name) => [values, ...unanswered].some((one) => !isSame(one[name], loaded[name])));
  return Object.fromEntries(edited.map((name) => [name, values[name]])) as Partial<Values>;
}

/** The records of one kind of form, for whoever is signed in now. Returns the function that starts a record. */
export function openRecords<Values extends object>(form: string, kind?: FormKind) {
  const { all, keep } = openKeptTexts(undefined, kind);

  return function startRecord() {
    let key = `${form}#${Math.random()}`;
    return {
      hold: () => void isHeld.set(key, true),
      /** Undefined deletes it. */
      write: (entries: Entries<Values> | undefined) => keep(key, entries),
      leave() {
        isHeld.set(key, false);
        leftovers.set(leftovers.get() + 1);
      },
      /** Goes on with the oldest record that was left behind. Returns its edits, laid over the values as they are `now`. */
      takeOver(now: Values) {
        const found = [...all()].find(([other]) => other.startsWith(`${form}#`) && !isHeld.get(other));
        if (!found) return undefined;
        const [name, entries] = found as [string, Entries<Values>];
        const { loaded, alike, unanswered = [] } = entries;
        const changes = editsOf(entries);
        const isOld = !isHeld.has(name);
        isHeld.delete(key);
        isHeld.set((key = name), true);
        const left = isOld ? (withoutLostFiles(changes) as typeof changes) : changes;
        const values = editsOver(now, loaded, left, unanswered);
        return { values, alike, unanswered: isSame(values, now) ? [] : unanswered };
      },
    };
  };
}
