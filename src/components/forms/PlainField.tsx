import { BottomSheetTextInput } from '@gorhom/bottom-sheet';
import { type Ref, use, useEffect, useState } from 'react';
import { TextInput, type TextInputInstance, type TextInputProps } from 'react-native';

import { cutAtLinks } from '@/lib/format/links';
import { plainDigits } from '@/lib/format/typedText';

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

const NUMERIC = ['numeric', 'number-pad', 'decimal-pad', 'phone-pad', 'decimal', 'tel'];

/**
 * Drops what a field can't contain: the blank that keyboards add after a suggestion in an address or a code, the message
 * around a pasted link, and digits of other scripts in a number.
 */
function cleaned(text: string, props: TextInputProps) {
  const { autoCapitalize, inputMode, keyboardType, multiline, returnKeyType, secureTextEntry } = props;
  const hasNoBlanks = autoCapitalize === 'none' && !multiline && !secureTextEntry && returnKeyType !== 'search';
  const isNumber = [inputMode, keyboardType].some((kind) => kind && NUMERIC.includes(kind));
  if (isNumber) return plainDigits(text.trim());
  const trimmed = hasNoBlanks ? text.trim() : text;
  const isLink = inputMode === 'url' || keyboardType === 'url';
  return (isLink && /\s/.test(trimmed) && cutAtLinks(trimmed).find(({ address }) => address)?.text) || trimmed;
}

/** The input inside the form fields. Use it instead of `TextInput` for anything that a sheet or dialog can contain. */
export function PlainField(props: TextInputProps & { ref?: Ref<TextInputInstance> }) {
  const isInSheet = use(SheetContext);
  const isLate = use(InSlot) || isInSheet;
  const onChangeText = (text: string) => props.onChangeText?.(cleaned(text, props));
  const typing = useTypedText({ value: props.value, onChangeText });
  const Input = (isInSheet ? BottomSheetTextInput : TextInput) as typeof TextInput;
  return <Input {...props} onChangeText={onChangeText} {...(isLate && typing)} />;
}
