import { useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';

const PAUSE = 400;

/** For the first field of a sheet: the browser would pull up a sheet whose field has the focus before it is open. */
export function useFocusWhenOpen(isWanted = true) {
  const field = useRef<TextInput>(null);
  useEffect(() => {
    if (!isWanted) return;
    const timer = setTimeout(() => field.current?.focus(), PAUSE);
    return () => clearTimeout(timer);
  }, [isWanted]);
  return field;
}
