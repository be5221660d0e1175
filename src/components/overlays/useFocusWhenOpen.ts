import { useEffect, useRef } from 'react';
import type { TextInputInstance } from 'react-native';

const PAUSE = 400;

/** Focuses a sheet's first field after a delay: focusing while the sheet opens makes the browser scroll it up. */
export function useFocusWhenOpen(isWanted = true) {
  const field = useRef<TextInputInstance>(null);
  useEffect(() => {
    if (!isWanted) return;
    const timer = setTimeout(() => field.current?.focus(), PAUSE);
    return () => clearTimeout(timer);
  }, [isWanted]);
  return field;
}
