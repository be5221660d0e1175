import { leadsOutside } from './address';

/** Opens a new tab. One that waits for its address opens at once, or the browser takes it for an advertisement. */
export async function openOutside(address: string | Promise<string | undefined>) {
  if (typeof address === 'string' && !leadsOutside(address)) return false;
  const tab = window.open('about:blank', '_blank');
  try {
    const target = await address;
    if (tab && target && leadsOutside(target)) {
      tab.opener = null;
      tab.location.replace(target.trim());
      return true;
    }
  } catch {
    // Without an address there is nothing to show.
  }
  tab?.close();
  return false;
}
