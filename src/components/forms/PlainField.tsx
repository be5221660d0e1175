import { BottomSheetTextInput } from '@gorhom/bottom-sheet';
import { type Ref, use, useEffect, useState } from 'react';
import { TextInput, type TextInputProps } from 'react-native';

import { SheetContext } from '../overlays/Sheet';
import { InSlot } from '../overlays/slot';

/** In milliseconds. A form that changes or refuses the typed text gets its way after this. */
const LONGEST_WAIT = 300;

type Typing = Pick<TextInputProps, 'value' | 'onChangeText'>;

/**
 * Returns the typed text until `value` catches up. On phones, a field that renders with its old value after a keystroke
 * undoes it, which breaks autocorrection and composed characters.
 */
function useTypedText({ value, onChangeText }: Typing): Typing {
  const [typed, setTyped] = useState<string>();
  if (typed !== undefined && typed === value) setTyped(undefined);

  useEffect(() => {
    if (typed === undefined) return;
    const timer = setTimeout(() => setTyped(undefined), LONGEST_WAIT);
    return () => clearTimeout(timer);
  }, [typed]);

  return {
    value: typed ?? value,
    onChangeText(text) {
      if (value !== undefined) setTyped(text);
      onChangeText?.(text);
    },
  };
}

/** The input inside the form fields. Use it instead of `TextInput` for anything that a sheet or dialog can contain. */
export function PlainField(props: TextInputProps & { ref?: Ref<TextInput> }) {
  const isInSheet = use(SheetContext);
  const isLate = use(InSlot) || isInSheet;
  const typing = useTypedText(props);
  const Input = (isInSheet ? BottomSheetTextInput : TextInput) as typeof TextInput;
  return <Input {...props} {...(isLate && typing)} />;
}
