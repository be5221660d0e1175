import dayjs from 'dayjs';
import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

import { MINUTE } from './units';

const listeners = new Set<() => void>();
let stop: (() => void) | undefined;

/** Notifies at the start of each minute, and when the app is back in front, since timers don't fire in the background. */
function start() {
  let timer: ReturnType<typeof setTimeout>;
  function wait() {
    clearTimeout(timer);
    timer = setTimeout(notify, MINUTE - (Date.now() % MINUTE));
  }
  function notify() {
    wait();
    [...listeners].forEach((listener) => listener());
  }
  wait();
  const subscription = AppState.addEventListener('change', (state) => state === 'active' && notify());
  return () => {
    clearTimeout(timer);
    subscription.remove();
  };
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  stop ??= start();
  return () => {
    listeners.delete(listener);
    if (listeners.size) return;
    stop?.();
    stop = undefined;
  };
}

const currentMinute = () => Math.floor(Date.now() / MINUTE) * MINUTE;

/**
 * What `select` derives from the current time, which is rounded down to the minute. The component renders again only
 * when the result changes, so return a text, a number or a flag.
 */
export const useClock = <T extends string | number | boolean | undefined>(select: (now: number) => T) =>
  useSyncExternalStore(subscribe, () => select(currentMinute()));

/** The current time, rounded down to the minute. For a component that shows the minutes anyway. */
export const useMinute = () => useClock((now) => now);

/** The start of the current day. */
export const useToday = () => useClock((now) => dayjs(now).startOf('day').valueOf());
