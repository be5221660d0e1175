import { useEffect, useState } from 'react';

/** The seconds until something may be asked for again, 0 when it may, and what starts them anew. */
export function useCountdown(seconds: number, startsAtOnce = false) {
  const [left, setLeft] = useState(startsAtOnce ? seconds : 0);
  const [run, setRun] = useState(startsAtOnce ? 1 : 0);

  useEffect(() => {
    if (!run) return;
    // While the member reads the code in another app, timers stand still.
    const end = Date.now() + seconds * 1000;
    const timer = setInterval(() => {
      const rest = Math.max(0, Math.round((end - Date.now()) / 1000));
      setLeft(rest);
      if (!rest) clearInterval(timer);
    }, 1000);
    return () => clearInterval(timer);
  }, [run, seconds]);

  function start() {
    setLeft(seconds);
    setRun(run + 1);
  }
  return [left, start] as const;
}
