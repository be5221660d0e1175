import { useFormState, useMarkSaved } from '@/components/forms/edits';
import { useRequest } from '@/components/query/useRequest';
import { useNextStep } from '@/features/selling/nextStep';
import type { Target } from '@/navigation/rootNavigation';
import { showSnackbar } from '@/state/snackbar';

/** What follows a successful save. */
type Outcome = { message?: string; next?: Target };

type Options<Form> = {
  /** Read once: the form keeps its values until it closes. */
  initial: Form;
  isNew: boolean;
  /** Returns the first validation error. */
  check: (form: Form) => string | undefined;
  send: (form: Form) => Promise<Outcome>;
};

export type OfferingForm<Form> = {
  values: Form;
  /** Takes the changes, or a function that derives them from the latest values. */
  change: (changes: Partial<Form> | ((current: Form) => Partial<Form>)) => void;
  save: () => void;
  isNew: boolean;
  isSaving: boolean;
};

/** Holds a form's values. `save` validates, sends, then shows a message or moves on. */
export function useOfferingForm<Form>({ initial, isNew, check, send }: Options<Form>): OfferingForm<Form> {
  const [values, setValues] = useFormState(initial);
  const markSaved = useMarkSaved();
  const [isSending, run] = useRequest(showSnackbar);
  const { isDone, moveOn } = useNextStep({ isReusable: !isNew });

  function done({ message, next }: Outcome) {
    markSaved();
    if (next) moveOn(next);
    return message;
  }

  function save() {
    const problem = check(values);
    if (problem) showSnackbar(problem);
    else void run(() => send(values), done);
  }

  const change: OfferingForm<Form>['change'] = (changes) =>
    setValues((current) => ({ ...current, ...(typeof changes === 'function' ? changes(current) : changes) }));
  return { values, change, save, isNew, isSaving: isSending || isDone };
}

/** Returns the id of what was created. Without one the response is a failure, and may say why. */
export function createdId<Key extends string>(response: Partial<Record<Key, string>> | undefined, key: Key) {
  const id = response?.[key];
  if (!id) throw response;
  return id;
}
