import { createSignal } from '@/lib/signal';

import { editsOver } from './editsOver';
import type { Unsaved } from './guard';
import type { Entries, openRecords } from './keptEntries';
import { isSame } from './sameValues';

export type FormKind = {
  /** The edited record's id, or 'only' if there is just one. Undefined creates a record. */
  id: string | undefined;
  /** What is typed isn't worth a question, such as a code. */
  isFleeting?: boolean;
  /** Isn't kept on the device: for account numbers and the like, and for a form that keeps a draft of its own. */
  staysInMemory?: boolean;
  /** Can be completed later: it is kept without an end, and comes back without counting as edited. */
  canWait?: boolean;
  /** Empties as soon as it is sent and takes the next entry, as a comment's field does. What fails comes back. */
  empties?: boolean;
};

/** What follows a save. */
type Step = {
  go: () => void;
  /** Returning from it closes the form. */
  isLast?: boolean;
};

type StartRecord<Values extends object> = ReturnType<typeof openRecords<Values>>;

/** What is being sent, and its record. */
type Sent<Values extends object> = { entries: Entries<Values>; record: ReturnType<StartRecord<Values>> };

/**
 * The state of one form: its values, those that were loaded or last saved, and its requests. What isn't saved is in a
 * record on the device, until it is saved or discarded.
 */
export function createFormState<Values extends object>(
  opened: Values,
  { id, isFleeting, empties, canWait }: FormKind,
  startRecord: StartRecord<Values>,
) {
  const state = createSignal({
    values: opened,
    loaded: opened,
    alike: undefined as Entries['alike'],
    unanswered: [] as Values[],
    isEdited: false,
    /** Comes from an earlier form. */
    isRestored: false,
    /** The number of requests. */
    sending: 0,
    step: undefined as Step | undefined,
  });
  type Changes = Partial<ReturnType<typeof state.get>>;
  let record = startRecord();
  let taken: Step | undefined;
  let isOpen = false;
  /** With these the form closes without a question: they may have been saved, or were left to be completed later. */
  let settled: Values | undefined;

  const isSending = () => !empties && !!state.get().sending;

  /** A new record's values are compared with those of a blank form: what a restart has kept was chosen, too. */
  const entriesOf = ({ values, loaded, alike, unanswered }: Entries<Values>): Entries<Values> => ({
    values,
    loaded: id ? loaded : opened,
    alike,
    unanswered,
  });

  function set(changes: Changes) {
    const next = { ...state.get(), ...changes };
    next.isEdited = [next.loaded, ...next.unanswered].some((stored) => !isSame(next.values, stored));
    // An upload can end after its form was discarded.
    if (isOpen || isSending()) record.write(next.isEdited && !isFleeting ? entriesOf(next) : undefined);
    state.set(next);
  }

  /** Starts over with these values. */
  const load = (values: Values) => set({ values, loaded: values, alike: undefined, unanswered: [], isRestored: false });

  /** Starts over in a new record. Returns the former one. */
  function setAside(values: Values) {
    const former = record;
    record = startRecord();
    record.hold();
    load(values);
    return former;
  }

  function unsaved(): Unsaved | undefined {
    if (isSending()) return 'sending';
    const { values, isEdited } = state.get();
    return isEdited && !isFleeting && !(settled && isSame(values, settled)) ? 'edited' : undefined;
  }

  /** These are saved, and the rest stays as it is. */
  function accepted(saved: Partial<Values>) {
    const { values, loaded, unanswered } = state.get();
    const withSaved = (version: Values) => ({ ...version, ...saved });
    return { values: withSaved(values), loaded: withSaved(loaded), unanswered: unanswered.map(withSaved) };
  }

  /** Ends a request. The record of a field that emptied has `left` from now on. */
  function end({ record: its }: Sent<Values>, left: Entries<Values> | undefined, changes: Changes) {
    if (empties) its.write(left);
    set({ sending: state.get().sending - 1, ...(!empties && changes) });
    if (empties || !isOpen) its.leave();
  }

  return {
    state,
    unsaved,
    values: () => state.get().values,
    change: (values: Values) => set({ values, ...(!isSending() && { alike: undefined }) }),
    load,
    /** Takes changes without counting them as edits. */
    accept: (changes: Partial<Values>) => set(accepted(changes)),
    /** Takes what another form has saved, except where this one is edited. */
    update(saved: Partial<Values>) {
      const { values, loaded, unanswered } = state.get();
      const now = { ...loaded, ...saved };
      set({ loaded: now, values: editsOver(now, loaded, values, unanswered) });
    },
    /** Opens something else in a field that empties. What was typed comes back once the field is blank. */
    interrupt: (values: Values) => setAside(values).leave(),
    /** Takes what was left behind, unless the form is in use. A field that empties is, until it is blank. */
    restore() {
      const { values, loaded, isEdited, sending, step } = state.get();
      if (step || (empties ? !isSame(values, opened) : isEdited || sending)) return undefined;
      const left = record.takeOver(loaded);
      if (left && canWait) settled = left.values;
      if (left) set({ ...left, isRestored: true });
      return left && state.get().isEdited ? state.get() : undefined;
    },
    /** The member drops the edits. What is being sent goes on. */
    discard: () => void (isSending() || record.write(undefined)),
    isBusy: () => isSending() || !!state.get().step,
    /** Returns what is sent. `alike` is how many such records the screen shows. */
    send(alike = 0): Sent<Values> {
      set({ sending: state.get().sending + 1, alike });
      return { entries: entriesOf(state.get()), record: empties ? setAside(opened) : record };
    },
    /** What changed meanwhile stays unsaved, and so does the rest if only `part` was sent. */
    succeed(sent: Sent<Values>, stored = sent.entries.values, part?: Partial<Values>) {
      const { values } = state.get();
      const saved = part
        ? accepted(part)
        : { values: values === sent.entries.values ? stored : values, loaded: stored, unanswered: [] };
      end(sent, undefined, { ...saved, alike: undefined });
    },
    fail(sent: Sent<Values>, isUnknown: boolean) {
      const { values, alike } = sent.entries;
      const others = state.get().unanswered.filter((version) => !isSame(version, values));
      settled = isUnknown && !id && !empties ? values : undefined;
      const changes = {
        alike: isUnknown ? alike : undefined,
        ...(isUnknown && id && { unanswered: [...others, values] }),
      };
      end(sent, { ...sent.entries, ...changes }, changes);
    },
    follow: (step: Step) => set({ step }),
    /** Call it whenever the screen is in front. */
    takeStep(isInFront: () => boolean, close: () => void) {
      const { step } = state.get();
      if (!step) return;
      if (taken !== step) {
        taken = step;
        step.go();
        if (isInFront()) set({ step: undefined });
      } else if (step.isLast) close();
      else set({ step: undefined });
    },
    isOpen: () => isOpen,
    /** Call it on mount. Returns the cleanup function. */
    open() {
      isOpen = true;
      record.hold();
      return () => {
        isOpen = false;
        if (!isSending()) record.leave();
      };
    },
  };
}
