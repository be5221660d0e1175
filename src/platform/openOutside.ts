import { getCustomTabsSupportingBrowsersAsync, openBrowserAsync } from 'expo-web-browser';
import { Linking } from 'react-native';

import { carriesCredentials, leadsOutside } from './address';
import { buildSettings } from './buildValues';
import { isIoS } from './os';
import { hostOf } from './pages';

let showInApp: ((address: string) => void) | undefined;

/** Registers how the app itself shows a page that needs a browser, on a phone without one. */
export function onNoBrowser(show: (address: string) => void) {
  showInApp = show;
}

/**
 * Android opens a URL in an app that claims its host: in this one for the link host, and up to Android 11 in any that
 * says so. So a browser is named for both the link host and pages that get the session. iOS checks such claims.
 */
const needsBrowser = (address: string) =>
  !isIoS && (hostOf(address) === buildSettings.linkHost.toLowerCase() || carriesCredentials(address));

async function openInBrowser(address: string) {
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
    await (needsBrowser(target) ? openInBrowser(target) : Linking.openURL(target));
    return true;
  } catch {
    return false;
  }
}
