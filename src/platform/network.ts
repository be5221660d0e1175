import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';

/** An undetermined state counts as offline. */
export const isOnline = async () => (await getNetworkStateAsync()).isInternetReachable === true;

/** Reports whether the device is online, now and on each change. Returns the unsubscribe function. */
export function followNetwork(report: (isOnline: boolean) => void) {
  let hasChanged = false;
  const subscription = addNetworkStateListener(({ isInternetReachable = false }) => {
    hasChanged = true;
    report(isInternetReachable);
  });
  void isOnline().then(
    (online) => hasChanged || report(online),
    () => {},
  );
  return () => subscription.remove();
}
