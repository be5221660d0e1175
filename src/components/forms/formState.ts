import { createSignal } from '@/lib/signal';

import type { Unsaved } from './guard';
import type { Entries } from './keptEntries';
import { isSame } from './sameValues';

export type FormKind = {
  /** What is typed isn't worth a question, such as a code. */
  isFleeting?: boolean;
  /** Isn't kept on the device: for account numbers and the like, and for a form that keeps a draft of its own. */
  staysInMemory?: boolean;
  /** Empties as soon as it is sent and takes the next entry, as a comment's field does. What fails comes back. */
  empties?: boolean;
};

/** What follows a save. */
type Step = {
  go: () => void;
  /** Returning from it closes the form. */
  isLast?: boolean;
};

/** Puts the edits over what is loaded now. Where that has changed since, the edit is outdated. */
function mergeEdits<Values extends object>(now: Values, { values, loaded }: Entries<Values>) {
  const names = Object.keys(values) as (keyof Values)[];
  const edited = names.filter((name) => !isSame(values[name], loaded[name]) && isSame(loaded[name], now[name]));
  return { ...now, ...Object.fromEntries(edited.map((name) => [name, values[name]])) };
}

/** The state of one open form: its values, those that were loaded or last saved, and its requests. */
export function createFormState<Values extends object>(opened: Values, { isFleeting, empties }: FormKind = {}) {
  const state = createSignal({
    values: opened,
    loaded: opened,
    isEdited: false,
    /** The number of requests. */
    sending: 0,
    step: undefined as Step | undefined,
  });
  let taken: Step | undefined;
  let isOpen = false;

  function set(changes: Partial<ReturnType<typeof state.get>>) {
    const next = { ...state.get(), ...changes };
    state.set({ ...next, isEdited: !isSame(next.values, next.loaded) });
  }

  function unsaved(): Unsaved | undefined {
    const { sending, isEdited } = state.get();
    if (sending && !empties) return 'sending';
    return isEdited && !isFleeting ? 'edited' : undefined;
  }

  const end = (changes?: Partial<ReturnType<typeof state.get>>) =>
    set({ sending: state.get().sending - 1, ...changes });

  return {
    state,
    unsaved,
    values: () => state.get().values,
    change: (values: Values) => set({ values }),
    /** Starts over with these values. */
    load: (values: Values) => set({ values, loaded: values }),
    /** Takes changes that are saved already. */
    accept(changes: Partial<Values>) {
      const { values, loaded } = state.get();
      set({ values: { ...values, ...changes }, loaded: { ...loaded, ...changes } });
    },
    /** Returns false if the form is in use. */
    restore(entries: Entries<Values>) {
      const { isEdited, sending, step, loaded } = state.get();
      if (isEdited || step || (sending && !empties)) return false;
      set({ values: empties ? entries.values : mergeEdits(loaded, entries) });
      return true;
    },
    isBusy: () => (!!state.get().sending && !empties) || !!state.get().step,
    /** What would be lost with the form. What is being sent is up to the request. */
    entries(): Entries<Values> | undefined {
      const { values, loaded, isEdited, sending } = state.get();
      return isEdited && (!sending || empties) ? { values, loaded } : undefined;
    },
    /** Returns what to send. */
    send(): Entries<Values> {
      const { values, loaded, sending } = state.get();
      set({ sending: sending + 1, ...(empties && { values: opened, loaded: opened }) });
      return { values, loaded };
    },
    /** What changed meanwhile stays unsaved. */
    succeed(sent: Values, stored = sent) {
      const { values } = state.get();
      end(empties ? {} : { values: values === sent ? stored : values, loaded: stored });
    },
    fail: () => end(),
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
      return () => void (isOpen = false);
    },
  };
}
