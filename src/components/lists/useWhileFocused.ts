import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

/** Returns `rows` while the screen is focused, and their last focused value while it is hidden. */
export function useWhileFocused<T>(rows: T) {
  const isFocused = useIsFocused();
  const [last, setLast] = useState(rows);
  if (isFocused && last !== rows) setLast(rows);
  return isFocused ? rows : last;
}
