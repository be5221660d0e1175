import { getCustomTabsSupportingBrowsersAsync, openBrowserAsync } from 'expo-web-browser';
import { Linking } from 'react-native';

import { leadsOutside } from './address';
import { buildSettings } from './buildValues';
import { isIoS } from './os';
import { hostOf } from './pages';

let showInApp: ((address: string) => void) | undefined;

/** Registers how the app itself shows a page of the link host on a phone without a browser. */
export function onNoBrowser(show: (address: string) => void) {
  showInApp = show;
}

/** Android would open a page of the link host in this app again, unless a browser is named. iOS uses the browser. */
async function openOwnPage(address: string) {
  const { defaultBrowserPackage, browserPackages } = await getCustomTabsSupportingBrowsersAsync();
  const browserPackage = defaultBrowserPackage ?? browserPackages[0];
  if (browserPackage) await openBrowserAsync(address, { browserPackage });
  else showInApp?.(address);
}

/** Opens a URL in the browser or another app. Accepts a promise of the URL; returns false on failure. */
export async function openOutside(address: string | Promise<string | undefined>) {
  try {
    const target = (await address)?.trim();
    if (!target || !leadsOutside(target)) return false;
    const isOwnPage = !isIoS && hostOf(target) === buildSettings.linkHost.toLowerCase();
    await (isOwnPage ? openOwnPage(target) : Linking.openURL(target));
    return true;
  } catch {
    return false;
  }
}
