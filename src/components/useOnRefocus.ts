import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

/** Calls `listener` whenever the screen is focused again. */
export function useOnRefocus(listener: () => unknown) {
  const isFocused = useIsFocused();
  const wasLeft = useRef(false);
  const run = useEffectEvent(listener);
  useEffect(() => {
    if (isFocused && wasLeft.current) run();
    wasLeft.current = !isFocused;
  }, [isFocused]);
}
