import { checkForUpdate, startUpdate } from 'expo-in-app-updates';
import { Linking } from 'react-native';

import { device } from './device';
import { isIoS } from './os';

/** The store has a newer version of the app for this phone. */
export const hasStoreUpdate = async () => (await checkForUpdate()).updateAvailable;

/** Where the store starts no update by itself, its page for the app opens. */
export async function startStoreUpdate() {
  if (!(await startUpdate(true)) && !isIoS) await Linking.openURL(`market://details?id=${device.bundleId}`);
}
