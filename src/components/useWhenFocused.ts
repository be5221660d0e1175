import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { useMarkSaved } from './forms/edits';

/**
 * For leaving a screen after a request: `leave` runs when the screen is focused, so a late response never moves another
 * screen, and without a question about unsaved edits. `isLeaving` is true from then on.
 */
export function useWhenFocused() {
  const isFocused = useIsFocused();
  const [waiting, setWaiting] = useState<{ leave: () => void }>();
  const markSaved = useMarkSaved();
  useEffect(() => {
    if (!isFocused || !waiting) return;
    markSaved();
    waiting.leave();
  }, [isFocused, waiting, markSaved]);
  const isLeaving = !!waiting;
  return [isLeaving, (leave: () => void) => setWaiting((first) => first ?? { leave })] as const;
}
