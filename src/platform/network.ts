import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';

/** An undetermined state counts as offline. */
export const isOnline = async () => (await getNetworkStateAsync()).isInternetReachable === true;

/** Calls `listener` each time the device goes from offline to online. Returns the unsubscribe function. */
export function onReconnect(listener: () => void) {
  let wasOnline: boolean | undefined;
  void isOnline().then(
    (online) => (wasOnline ??= online),
    () => {},
  );
  const subscription = addNetworkStateListener(({ isInternetReachable = false }) => {
    if (isInternetReachable && wasOnline === false) listener();
    wasOnline = isInternetReachable;
  });
  return () => subscription.remove();
}
