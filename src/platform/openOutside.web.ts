import { isWebAddress, leadsOutside } from './address';

/** Phones only. */
export const onNoBrowser: (show: (address: string) => void) => void = () => {};

/** Opens a URL in a new tab. The tab opens before the URL is awaited, or the popup blocker would stop it. */
export async function openOutside(address: string | Promise<string | undefined>) {
  if (typeof address === 'string') {
    if (!leadsOutside(address)) return false;
    // Another app opens it, so a tab would stay empty.
    if (!isWebAddress(address.trim())) return !!window.open(address.trim(), '_self');
  }
  const tab = window.open('about:blank', '_blank');
  try {
    const target = await address;
    if (tab && target && leadsOutside(target)) {
      tab.opener = null;
      tab.location.replace(target.trim());
      return true;
    }
  } catch {
    // No URL: fall through and close the tab.
  }
  tab?.close();
  return false;
}
