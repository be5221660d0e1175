import { useEffect, useState } from 'react';

import { SECOND } from './units';

/** The current time in milliseconds, for a countdown in seconds. Anything slower uses `useClock`. */
export function useNow() {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), SECOND);
    return () => clearInterval(timer);
  }, []);
  return now;
}
