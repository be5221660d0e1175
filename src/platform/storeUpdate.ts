import { checkForUpdate, startUpdate } from 'expo-in-app-updates';
import { Linking } from 'react-native';

import { device } from './device';
import { isIoS } from './os';

/** True if the app store has a newer version for this phone. */
export const hasStoreUpdate = async () => (await checkForUpdate()).updateAvailable;

/** On Android, falls back to the store page if the in-app update doesn't start. */
export async function startStoreUpdate() {
  if (!(await startUpdate(true)) && !isIoS) await Linking.openURL(`market://details?id=${device.bundleId}`);
}
