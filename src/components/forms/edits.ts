import { createContext, use, useEffect, useId, useLayoutEffect, useState } from 'react';
import type { TextInputProps } from 'react-native';

import { createSignal } from '@/lib/signal';

/** Typing and then deleting a text can leave '' where there was nothing. */
const shown = (value: unknown) => JSON.stringify(value ?? '', (_key, part: unknown) => part ?? '');

/** The unsaved edits of one screen or sheet. */
export function createEdits() {
  const values = new Map<string, { opened: unknown; now: unknown }>();
  const isTouched = createSignal(false);
  let guesses = true;
  const refresh = () => isTouched.set([...values.values()].some(({ opened, now }) => opened !== now));

  return {
    /** Cheap enough for every keystroke. An object that was changed back still counts as touched. */
    isTouched,
    /** Compares whole forms, so it is only called on leaving. */
    isChanged: () => [...values.values()].some(({ opened, now }) => shown(opened) !== shown(now)),
    /** `opened` only counts the first time. */
    set(id: string, now: unknown, opened: unknown) {
      const known = values.get(id);
      values.set(id, { opened: known ? known.opened : opened, now });
      refresh();
    },
    forget(id: string) {
      if (values.delete(id)) refresh();
    },
    markSaved() {
      for (const value of values.values()) value.opened = value.now;
      refresh();
    },
    /** For a screen whose form knows its values: what is typed into its fields counts there. */
    stopGuessing: () => void (guesses = false),
    guesses: () => guesses,
  };
}

/** Nothing asks about these. */
export const unguarded = createEdits();

/** Every screen and every sheet provides its own. */
export const EditsContext = createContext(unguarded);

/** Leaving the screen needs confirmation while `value` differs from `opened`, or from what was last saved. */
export function useEdit(value: unknown, opened = value) {
  const edits = use(EditsContext);
  const id = useId();
  useLayoutEffect(() => edits.set(id, value, opened), [edits, id, value, opened]);
  useEffect(() => () => edits.forget(id), [edits, id]);
}

/** `useState` for what a form holds besides text: leaving the screen with unsaved changes needs confirmation. */
export function useFormState<Value>(initial: Value | (() => Value)) {
  const state = useState(initial);
  useEdit(state[0]);
  return state;
}

type Typing = Pick<TextInputProps, 'value' | 'defaultValue' | 'onChangeText'>;

/** Counts a field as edited from the first keystroke on, so a text that arrives late or is filled in doesn't count. */
export function useTypedText({ value, defaultValue = '', onChangeText }: Typing) {
  const edits = use(EditsContext);
  const id = useId();
  const [opened, setOpened] = useState<string>();
  useLayoutEffect(() => {
    if (opened !== undefined && value !== undefined && edits.guesses()) edits.set(id, value, opened);
  }, [edits, id, value, opened]);
  useEffect(() => () => edits.forget(id), [edits, id]);

  return (text: string) => {
    if (opened === undefined) setOpened(value ?? defaultValue);
    if (value === undefined && edits.guesses()) edits.set(id, text, defaultValue);
    onChangeText?.(text);
  };
}

/** Returns a function that counts everything on the screen as saved. */
export const useMarkSaved = () => use(EditsContext).markSaved;
