import { focusManager, onlineManager, type Query, QueryClient, type QueryClientConfig } from '@tanstack/react-query';
import { AppState } from 'react-native';

import { MINUTE } from '@/lib/units';
import { followNetwork } from '@/platform/network';

import { clearings } from './store';

/** What was read before this is read again when the member returns to it. */
const LIFETIME = 15 * MINUTE;

export const isOld = (readAt: number) => Date.now() - readAt > LIFETIME;

/** A failed further page is left to its `LongList`, which requests only that page again. */
const isDue = ({ state }: Query) =>
  (state.status === 'error' && !state.fetchMeta?.fetchMore) || isOld(state.dataUpdatedAt);

const createClient = (isInFront: () => boolean, caches?: QueryClientConfig) =>
  new QueryClient({
    ...caches,
    defaultOptions: {
      // Offline requests fail instead of waiting for the network.
      queries: {
        retry: false,
        networkMode: 'always',
        refetchOnWindowFocus: (query) => isInFront() && isDue(query),
      },
      mutations: { retry: false, networkMode: 'always' },
    },
  });

export const queryClient = createClient(() => true);

/** A client with the same queries for one screen, which aren't read again while another screen covers it. */
export const createScreenClient = (isInFront: () => boolean) =>
  createClient(isInFront, { queryCache: queryClient.getQueryCache(), mutationCache: queryClient.getMutationCache() });

clearings.subscribe(() => queryClient.clear());

/** Reads everything on the screen again that failed or is old, and calls the `onReturn` listeners. */
export const refreshInFront = () => focusManager.onFocus();

const listeners = new Set<() => void>();

/**
 * Calls `listener` when the app is back in front or online, and when a screen is uncovered: the time to repeat what
 * failed. Queries do so by themselves. Returns the unsubscribe function.
 */
export function onReturn(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

function notify(isInFront: boolean) {
  if (isInFront) [...listeners].forEach((listener) => listener());
}

/** Milliseconds after which requests that were sent while offline have failed too. */
const LATE_FAILURES = 5000;

function refreshOnline(isOnline: boolean) {
  if (!isOnline) return;
  refreshInFront();
  setTimeout(refreshInFront, LATE_FAILURES);
}

/** Without this, TanStack Query knows only the browser's events. Can be called again. */
export function followDevice() {
  focusManager.setEventListener((report) => {
    // On iOS a system dialog makes the app inactive.
    const subscription = AppState.addEventListener('change', (state) => report(state !== 'background'));
    return () => subscription.remove();
  });
  onlineManager.setEventListener(followNetwork);
  focusManager.subscribe(notify);
  onlineManager.subscribe(refreshOnline);
}
