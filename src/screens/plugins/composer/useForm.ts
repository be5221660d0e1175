import { useState } from 'react';
import type { TextInput } from 'react-native';

import { useFormState } from '@/components/forms/edits';

type TextKey<Form> = { [K in keyof Form]: string extends Form[K] ? K : never }[keyof Form];

/** A composer's values, filled once, with the props that bind its text fields to them. */
export function useForm<Form extends object>(fill: () => Form) {
  const [form, setForm] = useFormState(fill);
  const [inputs] = useState(() => new Map<keyof Form, TextInput | null>());

  const update = (changes: Partial<Form>) => setForm((current) => ({ ...current, ...changes }));
  const focus = (key: TextKey<Form>) => inputs.get(key)?.focus();

  /** The keyboard's submit key moves the focus to `next`. */
  const bind = (key: TextKey<Form>, next?: TextKey<Form>) => ({
    value: form[key] as string,
    onChangeText: (text: string) => update({ [key]: text } as Partial<Form>),
    innerRef: (input: TextInput | null) => void inputs.set(key, input),
    ...(next && ({ returnKeyType: 'next', submitBehavior: 'submit', onSubmitEditing: () => focus(next) } as const)),
  });

  return { form, update, bind, focus };
}
