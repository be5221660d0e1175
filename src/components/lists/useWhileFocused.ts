import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

/** What a list shows: while its screen is hidden, the rows of the last moment in front. */
export function useWhileFocused<T>(rows: T) {
  const isFocused = useIsFocused();
  const [last, setLast] = useState(rows);
  if (isFocused && last !== rows) setLast(rows);
  return isFocused ? rows : last;
}
