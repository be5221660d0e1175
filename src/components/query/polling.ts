import { AppState } from 'react-native';

type Subscription = { remove?: () => void };

/** Accepts the result of `startPolling`, a placeholder or undefined. */
export const stopPolling = (subscription?: Subscription | null) => subscription?.remove?.();

/**
 * Refetches whenever the app returns to the foreground, for example from the checkout. `holder` is the previous
 * subscription, which is removed. Pass a query's `refetch`, so that a newer request supersedes an older one.
 */
export function startPolling(readAgain: () => unknown, holder?: Subscription | null) {
  stopPolling(holder);
  return AppState.addEventListener('change', (state) => {
    if (state === 'active') void readAgain();
  });
}
