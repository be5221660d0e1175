import { openAddress } from '@/state/links/salesPage';

import { showToast } from './toast';

/** Opens a URL in the browser or another app; shows an error toast on failure. */
export async function openLinkOrWarn(address = '') {
  if (!(await openAddress(address))) showToast("This page can't be opened.", '', 'danger');
}
