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
 * Debounces a request by `wait` milliseconds. A pending request is flushed on unmount, or when `key` changes (as in a
 * recycled list row).
 */
export function useLastPress(key: string, wait: number) {
  useEffect(() => () => sendNow(key), [key]);
  return (send: () => void) => {
    clearTimeout(timers.get(key));
    waiting.set(key, send);
    timers.set(key, setTimeout(sendNow, wait, key));
  };
}
