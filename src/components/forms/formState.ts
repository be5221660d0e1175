import { createSignal } from '@/lib/signal';

import type { Unsaved } from './guard';
import { isSame } from './sameValues';

export type FormKind = {
  /** What is typed isn't worth a question, such as a code. */
  isFleeting?: boolean;
  /** Empties as soon as it is sent and takes the next entry, as a comment's field does. What fails comes back. */
  empties?: boolean;
};

/** What follows a save. */
type Step = {
  go: () => void;
  /** Returning from it closes the form. */
  isLast?: boolean;
};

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
    restore(values: Values) {
      const { isEdited, sending, step } = state.get();
      if (isEdited || step || (sending && !empties)) return false;
      set({ values });
      return true;
    },
    isBusy: () => (!!state.get().sending && !empties) || !!state.get().step,
    /** Returns the values to send. */
    send() {
      const { values, sending } = state.get();
      set({ sending: sending + 1, ...(empties && { values: opened, loaded: opened }) });
      return values;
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
