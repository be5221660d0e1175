import { checkForUpdate, startUpdate } from 'expo-in-app-updates';

/** The store has a newer version of the app for this phone. */
export const hasStoreUpdate = async () => (await checkForUpdate()).updateAvailable;

export const startStoreUpdate = () => startUpdate(true);
