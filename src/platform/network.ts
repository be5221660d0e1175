import { getNetworkStateAsync } from 'expo-network';

/** An undetermined state counts as offline. */
export const isOnline = async () => (await getNetworkStateAsync()).isInternetReachable === true;
