import { openOutside } from '@/platform/openOutside';

import { showToast } from './toast';

/** Opens a URL in the browser or another app; shows an error toast on failure. */
export async function openLinkOrWarn(address = '') {
  if (!(await openOutside(address))) showToast("This page can't be opened.", '', 'danger');
}
