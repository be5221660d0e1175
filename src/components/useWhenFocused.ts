import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

/**
 * For leaving a screen after a request: `leave` runs when the screen is focused, so a late response never moves another
 * screen. `isLeaving` is true from then on.
 */
export function useWhenFocused() {
  const isFocused = useIsFocused();
  const [waiting, setWaiting] = useState<{ leave: () => void }>();
  useEffect(() => {
    if (isFocused) waiting?.leave();
  }, [isFocused, waiting]);
  const isLeaving = !!waiting;
  return [isLeaving, (leave: () => void) => setWaiting((first) => first ?? { leave })] as const;
}
