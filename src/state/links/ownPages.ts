import { navigate } from '@/navigation/rootNavigation';
import { isOnBuildHost } from '@/platform/address';

import { isShop, openSalesPage } from './salesPage';

/** True for pages of the build and of the community, whose domain the backend names. */
export const isOwnPage = (address: string) => isOnBuildHost(address) || isShop(address);

/** Opens a page that a push names. Only own pages fill the screen; others open where their address shows. */
export function openPushedPage(uri: string, auth: boolean) {
  if (isOwnPage(uri)) navigate('CustomWebView', { uri, auth, sells: isShop(uri) });
  else void openSalesPage(uri);
}
