import type Client from 'react-native-webengage';

import { isIoS } from './os';

/** The client of the marketing-analytics service, which has accounts for Android apps alone. */
export async function openAnalytics(): Promise<Client | undefined> {
  return isIoS ? undefined : new (await import('react-native-webengage')).default();
}
