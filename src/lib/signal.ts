import { useSyncExternalStore } from 'react';

/** A value that code outside the interface can change and components follow. */
export function createSignal<T>(value: T) {
  const listeners = new Set<() => void>();
  return {
    get: () => value,
    set(next: T) {
      value = next;
      listeners.forEach((listener) => listener());
    },
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

type Signal<T> = ReturnType<typeof createSignal<T>>;

export const useSignal = <T>({ subscribe, get }: Signal<T>) => useSyncExternalStore(subscribe, get);
