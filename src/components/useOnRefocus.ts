import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

/** Calls `listener` with the time when it was left whenever the screen is focused again. */
export function useOnRefocus(listener: (leftAt: number) => unknown) {
  const isFocused = useIsFocused();
  const leftAt = useRef<number>(undefined);
  const run = useEffectEvent(listener);
  useEffect(() => {
    if (!isFocused) leftAt.current = Date.now();
    else if (leftAt.current) run(leftAt.current);
  }, [isFocused]);
}
