import { useEffect, useState } from 'react';

/** A cooldown timer. Returns the seconds left (0 when done) and a function that restarts it. */
export function useCountdown(seconds: number, startsAtOnce = false) {
  const [left, setLeft] = useState(startsAtOnce ? seconds : 0);
  const [run, setRun] = useState(startsAtOnce ? 1 : 0);

  useEffect(() => {
    if (!run) return;
    // Count against the clock: timers pause while the app is in the background.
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
