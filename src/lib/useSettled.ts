import { useEffect, useState } from 'react';

import { withoutGaps } from '@/platform/dictation';

/** For a search while typing: the text as it was when nothing was typed for `wait` milliseconds. Empty at once. */
export function useSettled(text: string, wait = 500) {
  const [settled, setSettled] = useState('');
  useEffect(() => {
    const timer = setTimeout(() => setSettled(withoutGaps(text)), text ? wait : 0);
    return () => clearTimeout(timer);
  }, [text, wait]);
  return text && settled;
}
