import { isWebAddress, leadsOutside } from '@/platform/address';
import { openAddress } from '@/state/links/salesPage';

import { showErrorToast } from './toast';

/** Opens a URL in the browser or another app; shows an error toast on failure. */
export async function openLinkOrWarn(address = '') {
  if (await openAddress(address)) return;
  const needsApp = leadsOutside(address) && !isWebAddress(address);
  showErrorToast(needsApp ? "The app for this isn't installed." : "This page can't be opened.");
}
