import { Linking } from 'react-native';

import { leadsOutside } from './address';

/** Opens a URL in the browser or another app. Accepts a promise of the URL; returns false on failure. */
export async function openOutside(address: string | Promise<string | undefined>) {
  try {
    const target = await address;
    if (!target || !leadsOutside(target)) return false;
    await Linking.openURL(target.trim());
    return true;
  } catch {
    return false;
  }
}
