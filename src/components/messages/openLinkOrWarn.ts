import { openOutside } from '@/platform/openOutside';

import { showToast } from './toast';

/** Leaves for the browser or another app, or says that it can't. */
export async function openLinkOrWarn(address = '') {
  if (!(await openOutside(address))) showToast("This page can't be opened.", '', 'danger');
}
