import { NavigationContext, NavigationRouteContext, StackActions } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useId, useLayoutEffect, useState } from 'react';
import { Keyboard } from 'react-native';

import { errorMessage, isUnknown } from '@/api';
import { differs } from '@/lib/differs';
import { createSignal, useSignal } from '@/lib/signal';
import { navigationRef, type Target } from '@/navigation/rootNavigation';
import { session } from '@/state/auth/session';
import { settle } from '@/state/community/requests';
import { showSnackbar, showSuccess } from '@/state/snackbar';

import { useRequest } from '../query/useRequest';
import { useIsInFront } from '../useIsInFront';
import { countAddition } from './additions';
import { editsOver } from './editsOver';
import { createFormState, type FormKind } from './formState';
import { GuardContext, type Revealed } from './guard';
import { type Entries, leftovers, openRecords } from './keptEntries';
import type { FieldName, Problem } from './problems';

type TextName<Values> = { [Name in keyof Values]: string extends Values[Name] ? Name : never }[keyof Values] & string;

/** How the save ended. It always has a text, which names `subject` for a member who has left. */
type Outcome<Values> = (
  | {
      /** Shown on the screen that follows. */
      message: string;
    }
  | {
      /** Shown in a dialog, before anything else follows. */
      dialog: string;
      /** The dialog's button; "DONE" by default. */
      button?: string;
    }
  | {
      /** Only shown to a member who has left, because the form itself tells the others. */
      ifLeft: string;
    }
) & {
  /** What the backend stored, if that isn't what was sent. */
  stored?: Values;
  /** The values that were saved, if only these were sent. The others stay unsaved. */
  part?: Partial<Values>;
  /** What follows once the screen is in front. By default the form closes. */
  next?: 'stay' | Target | (() => void);
};

type Options<Values, Reply> = FormKind & {
  /** What is sent, such as "Job". The outcome names it if the member has left. */
  subject: string;
  /** The id of what a new record belongs to, such as a chat. */
  about?: string;
  /** Returns the values that the form opens with. Called once. */
  load: () => Values;
  /** Returns the first problem. */
  check?: (values: Values, isUploading: boolean) => Problem<Values> | undefined;
  /**
   * The request. It goes on when the member leaves. It rejects with a `Problem` if the backend refuses a value. `editsOver`
   * lays the edits over the record as it is now, for a backend that stores it whole.
   */
  send: (values: Values, editsOver: (now: Values) => Values) => Promise<Reply>;
  /** Updates what other screens show, also after the member has left. A mere text is a `message`. */
  done: (reply: Reply, values: Values) => Outcome<Values> | string;
  /** The fallback error message. */
  otherwise?: string;
  showError?: (text: string) => void;
  /** The list on the same screen that shows what was sent. `countOf` counts the member's records with these values. */
  shownIn?: { isRead: boolean; countOf: (values: Values) => number };
};

const STILL_UPLOADING = 'Please wait until the upload has finished';
const RESTORED = "What you hadn't saved is back.";
const MAYBE_SENT = "We don't know if this was sent. Look before you send it again.";

/** What a form has saved, for others that show the same record. */
const lastSaved = createSignal<{ key: string; values: object } | undefined>(undefined);

const textOf = <Values>(outcome: Outcome<Values>) => {
  if ('message' in outcome) return outcome.message;
  return 'dialog' in outcome ? outcome.dialog : outcome.ifLeft;
};

/** `AddToPackage` closes the screen below itself; any other screen replaces the form. */
const open = ({ name, params }: Target) =>
  navigationRef.dispatch((name === 'AddToPackage' ? StackActions.push : StackActions.replace)(name, params));

/**
 * Holds a form's values and sends them. Leaving asks while they are edited or being sent, the outcome is told wherever
 * the member is by then, and what couldn't be saved is back when the form opens again, also after the app has ended.
 */
export function useForm<Values extends object, Reply>(options: Options<Values, Reply>) {
  const { subject, id, load, check, send, done, otherwise, showError = showSnackbar, empties, shownIn } = options;
  const guard = use(GuardContext);
  const navigation = use(NavigationContext);
  const route = use(NavigationRouteContext);
  const [key] = useState([route?.name, subject, options.about, id].join('/'));
  const ownId = useId();
  const [form] = useState(() => createFormState(load(), options, openRecords(key, options)));
  const [fields] = useState(() => new Map<string, Revealed | null>());
  const { values, loaded, isEdited, isRestored, sending, step } = useSignal(form.state);

  useLayoutEffect(() => {
    const close = form.open();
    const stops = [
      guard.watch(ownId, form.unsaved, form.discard),
      form.state.subscribe(guard.refresh),
      lastSaved.subscribe(() => {
        const saved = lastSaved.get()!;
        if (saved.key === key) form.update(saved.values);
      }),
    ];
    return () => {
      close();
      stops.forEach((stop) => stop());
    };
  }, [guard, form, key, ownId]);

  /** The answer got lost, but the list has one more than before. */
  const hasArrived = ({ values, alike }: Entries<Values>) =>
    alike !== undefined && !!shownIn && shownIn.countOf(values) > alike;

  const restore = useEffectEvent(() => {
    const restored = form.restore();
    if (!restored) return;
    if (hasArrived(restored)) form.load(restored.loaded);
    else if (restored.alike !== undefined && !id) showSnackbar(MAYBE_SENT);
    else if (!empties) showSnackbar(RESTORED);
  });
  const isInFront = useIsInFront();
  // The same form can be open twice.
  const takesLeftovers = isInFront && shownIn?.isRead !== false;
  useLayoutEffect(() => {
    if (!takesLeftovers) return;
    restore();
    const stops = [leftovers.subscribe(() => restore()), empties && form.state.subscribe(() => restore())];
    return () => stops.forEach((stop) => stop && stop());
  }, [form, empties, takesLeftovers]);

  // A late response never moves another screen: what follows waits until this one is in front.
  useEffect(() => {
    // A sheet is closing by now.
    if (step && isInFront) form.takeStep(() => !!navigation?.isFocused(), guard.close);
  }, [step, isInFront, form, navigation, guard]);

  const isHere = () => form.isOpen() && (navigation?.isFocused() ?? true);
  const named = (text: string) => (text.toLowerCase().includes(subject.toLowerCase()) ? text : `${subject}: ${text}`);

  const tellError = (text: string) => (isHere() ? showError(text) : showSnackbar(named(text)));
  const [, run] = useRequest(tellError);

  function follow(next: Outcome<Values>['next']) {
    if (next === 'stay') return;
    if (!next) return form.follow({ go: guard.close });
    if (typeof next === 'function') form.follow({ go: next });
    // Back from the next screen, a new record would be created twice.
    else form.follow({ go: () => open(next), isLast: !id });
  }

  /** Scrolls to a field, or to the list that it is in. */
  function reveal(field: string) {
    const parts = field.split('.');
    while (parts.length && !fields.get(parts.join('.'))) parts.pop();
    const part = fields.get(parts.join('.'));
    if (part) guard.reveal(part);
  }

  function reportAddition() {
    const { routes = [] } = navigation?.getState() ?? {};
    const opener = routes[routes.findIndex((each) => each.key === route?.key) - 1];
    if (opener && !id && form.isOpen()) countAddition(opener.key);
  }

  /** Returns the message to show. */
  function conclude(outcome: Outcome<Values>) {
    reportAddition();
    if (form.isOpen() && 'dialog' in outcome) {
      const { dialog: text, button } = outcome;
      const onDone = () => {
        guard.notice.set(undefined);
        follow(outcome.next);
      };
      return guard.notice.set({ text, button, onDone });
    }
    follow(outcome.next);
    if (!isHere()) return named(textOf(outcome));
    return 'message' in outcome ? outcome.message : undefined;
  }

  type Sent = ReturnType<typeof form.send>;

  function succeed(reply: Reply, sent: Sent, isInCommunity: boolean) {
    const { values: sentValues } = sent.entries;
    const ended = isInCommunity ? done(reply, sentValues) : 'Sent';
    const outcome: Outcome<Values> = typeof ended === 'string' ? { message: ended } : ended;
    const { stored = sentValues, part } = outcome;
    form.succeed(sent, stored, part);
    if (id && isInCommunity) lastSaved.set({ key, values: part ?? stored });
    return outcome;
  }

  /** Returns the reason to show. */
  function fail(reason: unknown, sent: Sent) {
    form.fail(sent, isUnknown(reason));
    const { field } = (reason ?? {}) as Partial<Problem<Values>>;
    if (field) reveal(field);
    return !id && isUnknown(reason) ? MAYBE_SENT : reason;
  }

  async function deliver(sent: Sent) {
    const start = session.get();
    const { entries } = sent;
    /** The session is a new one once a community was chosen, and `settle` then reports nothing. */
    const hasChosen = () => session.get() !== start && session.get()?.member === start?.member;
    try {
      const { values, loaded, unanswered } = entries;
      const reply = await send(values, (now) => editsOver(now, loaded, values, unanswered)).catch((reason: unknown) => {
        if (isUnknown(reason) && hasArrived(entries)) return undefined as Reply;
        throw reason;
      });
      // Another community shows nothing of it.
      const outcome = succeed(reply, sent, !differs(session.get(), start));
      if (hasChosen()) showSuccess(named(textOf(outcome)));
      return outcome;
    } catch (reason) {
      const problem = fail(reason, sent);
      if (hasChosen()) showSnackbar(named(errorMessage(problem, otherwise)));
      throw problem;
    }
  }

  function save() {
    if (form.isBusy() || guard.notice.get()) return;
    const isUploading = guard.isUploading();
    const problem = check?.(form.values(), isUploading);
    if (problem) {
      showError(problem.message);
      return reveal(problem.field);
    }
    if (isUploading) return showError(STILL_UPLOADING);
    Keyboard.dismiss();
    const sent = form.send(shownIn?.countOf(form.values()));
    // A field that empties can send its next entry before the last has arrived.
    if (empties) void settle(deliver(sent), { done: conclude, otherwise, showError: tellError });
    else void run(() => deliver(sent), conclude, otherwise);
  }

  /** Takes the changes, or a function that derives them from the latest values. */
  const change = (changes: Partial<Values> | ((current: Values) => Partial<Values>)) =>
    form.change({ ...form.values(), ...(typeof changes === 'function' ? changes(form.values()) : changes) });

  /** Names a part of the form, so that a refused save can show it. */
  const at = (name: FieldName<Values>) => (field: Revealed | null) => void fields.set(name, field);

  return {
    values,
    /** What was loaded or last saved. */
    loaded,
    /** The values at this moment, for what answers after a render. */
    latest: form.values,
    change,
    save,
    /** Takes changes without counting them as edits, such as a picture that was saved on its own. */
    accept: (changes: Partial<Values>) => form.accept(changes),
    /** The values differ from what was loaded or last saved. */
    isEdited,
    /** What wasn't saved last time has come back. */
    isRestored,
    /** Being sent, or about to close. */
    isBusy: !!sending || !!step,
    /** Starts over with these values, without counting them as edits. */
    restart: form.load,
    /** Opens something else in a field that empties. What was typed comes back once the field is blank. */
    interrupt: form.interrupt,
    /** Closes without a question, for when the record was deleted. */
    close() {
      form.load(form.values());
      follow(undefined);
    },
    at,
    focus: (name: FieldName<Values>) => fields.get(name)?.focus?.(),
    /** The props of a text field. The keyboard's submit key moves the focus to `next`. */
    bind: (name: TextName<Values>, next?: FieldName<Values>) => ({
      value: (values[name] ?? '') as string,
      onChangeText: (text: string) => change({ [name]: text } as Partial<Values>),
      innerRef: at(name),
      ...(next &&
        ({
          returnKeyType: 'next',
          submitBehavior: 'submit',
          onSubmitEditing: () => fields.get(next)?.focus?.(),
        } as const)),
    }),
    /** The props of any other field, such as a switch or a `Dropdown`. */
    pick: <Name extends keyof Values & string>(name: Name) => ({
      value: values[name],
      onChange: (value: Values[Name]) => change({ [name]: value } as unknown as Partial<Values>),
    }),
  };
}

export type Form<Values extends object> = ReturnType<typeof useForm<Values, unknown>>;

/** For the frame around a form, whatever its values are. */
export type AnyForm = Pick<Form<object>, 'save' | 'isEdited' | 'isBusy' | 'close'>;

/**
 * For a component that shows some values of several forms. Its functions are written as methods, which lets TypeScript
 * pass it a form with more values.
 */
export interface FormPart<Values extends object> extends AnyForm {
  values: Values;
  loaded: Values;
  change(changes: Partial<Values> | ((current: Values) => Partial<Values>)): void;
  accept(changes: Partial<Values>): void;
  at(name: FieldName<Values>): (field: Revealed | null) => void;
  focus(name: FieldName<Values>): void;
  bind(name: TextName<Values>, next?: FieldName<Values>): ReturnType<Form<Values>['bind']>;
  pick<Name extends keyof Values & string>(name: Name): { value: Values[Name]; onChange(value: Values[Name]): void };
}
