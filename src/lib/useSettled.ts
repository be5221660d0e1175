import { useEffect, useState } from 'react';

/** For a search while typing: the text as it was when nothing was typed for `wait` milliseconds. Empty at once. */
export function useSettled(text: string, wait = 500) {
  const [settled, setSettled] = useState('');
  useEffect(() => {
    const timer = setTimeout(() => setSettled(text), text ? wait : 0);
    return () => clearTimeout(timer);
  }, [text, wait]);
  return text && settled;
}
