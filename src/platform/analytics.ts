import type Client from 'react-native-webengage';

import { isIoS } from './os';

/** Loads the marketing analytics client. Android only: the service has no accounts for iOS apps. */
export async function openAnalytics(): Promise<Client | undefined> {
  return isIoS ? undefined : new (await import('react-native-webengage')).default();
}
