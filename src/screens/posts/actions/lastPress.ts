import { useEffect } from 'react';

const waiting = new Map<string, () => void>();
const timers = new Map<string, ReturnType<typeof setTimeout>>();

function sendNow(key: string) {
  const send = waiting.get(key);
  clearTimeout(timers.get(key));
  timers.delete(key);
  waiting.delete(key);
  send?.();
}

/**
 * Of several presses in a row the last one's request leaves, `wait` milliseconds after it. It leaves at once when the
 * component goes away, or is handed another key as the rows of a list are.
 */
export function useLastPress(key: string, wait: number) {
  useEffect(() => () => sendNow(key), [key]);
  return (send: () => void) => {
    clearTimeout(timers.get(key));
    waiting.set(key, send);
    timers.set(key, setTimeout(sendNow, wait, key));
  };
}
