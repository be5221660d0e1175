import { requireNativeModule } from 'expo';

import { isIoS } from './os';

type Headphones = { addListener: (event: 'lost', listener: () => void) => { remove: () => void } };

/**
 * Calls `listener` when the headphones are unplugged or switched off. Not on iPhones, where players pause by themselves.
 * Returns the unsubscribe function.
 */
export function onHeadphonesLost(listener: () => void) {
  if (isIoS) return () => {};
  const subscription = requireNativeModule<Headphones>('Headphones').addListener('lost', listener);
  return () => subscription.remove();
}
