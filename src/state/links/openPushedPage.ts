import { navigate } from '@/navigation/rootNavigation';
import { isOwnPage } from '@/platform/address';
import { openOutside } from '@/platform/openOutside';

import { showSnackbar } from '../snackbar';
import { openSalesPage } from './salesPage';

/** Opens a page that a push names. Only the build's own fill the screen; others open where their address shows. */
export async function openPushedPage(uri: string, options: { auth: boolean; sells: boolean }) {
  if (isOwnPage(uri)) navigate('CustomWebView', { uri, ...options });
  else if (options.sells) await openSalesPage(uri);
  else if (!(await openOutside(uri))) showSnackbar("This page can't be opened.");
}
