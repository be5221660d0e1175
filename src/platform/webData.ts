import { requireNativeModule } from 'expo';

/** Deletes all cookies, and the storage of the web pages that the app has shown. */
export const clearWebData = async () => {
  await requireNativeModule<{ clear(): Promise<void> }>('WebData').clear();
};
