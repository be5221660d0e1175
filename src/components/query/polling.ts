import { AppState } from 'react-native';

type Subscription = { remove?: () => void };

/** Takes what `startPolling` gave, a placeholder or nothing. */
export const stopPolling = (subscription?: Subscription | null) => subscription?.remove?.();

/**
 * Reads a page again whenever the member comes back to the app, for instance from the checkout.
 * `holder` is what the page's last call gave. Give it a query's `refetch`: a newer reading drops an older one.
 */
export function startPolling(readAgain: () => unknown, holder?: Subscription | null) {
  stopPolling(holder);
  return AppState.addEventListener('change', (state) => {
    if (state === 'active') void readAgain();
  });
}
