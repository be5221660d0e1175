import { createSignal } from '@/lib/signal';

import type { Unsaved } from './guard';
import { isSame } from './sameValues';

/** What follows a save. */
type Step = {
  go: () => void;
  /** Returning from it closes the form. */
  isLast?: boolean;
};

/** The state of one open form: its values, those that were loaded or last saved, and its request. */
export function createFormState<Values extends object>(opened: Values) {
  const state = createSignal({
    values: opened,
    loaded: opened,
    isEdited: false,
    isSending: false,
    step: undefined as Step | undefined,
  });
  let sent = opened;
  let taken: Step | undefined;
  let isOpen = false;

  function set(changes: Partial<ReturnType<typeof state.get>>) {
    const next = { ...state.get(), ...changes };
    state.set({ ...next, isEdited: !isSame(next.values, next.loaded) });
  }

  function unsaved(): Unsaved | undefined {
    const { isSending, isEdited } = state.get();
    return isSending ? 'sending' : isEdited ? 'edited' : undefined;
  }

  return {
    state,
    unsaved,
    values: () => state.get().values,
    change: (values: Values) => set({ values }),
    /** Starts over with these values. */
    load: (values: Values) => set({ values, loaded: values }),
    /** Returns false if the form is in use. */
    restore(values: Values) {
      if (unsaved()) return false;
      set({ values });
      return true;
    },
    isBusy: () => state.get().isSending || !!state.get().step,
    send() {
      sent = state.get().values;
      set({ isSending: true });
      return sent;
    },
    /** What changed meanwhile stays unsaved. */
    succeed(stored = sent) {
      const { values } = state.get();
      set({ values: values === sent ? stored : values, loaded: stored, isSending: false });
    },
    /** Returns what couldn't be saved. */
    fail() {
      set({ isSending: false });
      return sent;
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
      return () => void (isOpen = false);
    },
  };
}
