import { Linking } from 'react-native';

import { leadsOutside } from './address';

/** Opens a page or another app; false when there is nothing that can. An address may still be on its way. */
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
