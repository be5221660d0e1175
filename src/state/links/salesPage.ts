import type { UserSettingsResponse } from '@/api/account/settings';
import { withQuery } from '@/platform/address';
import { buildSettings } from '@/platform/buildValues';
import { openOutside } from '@/platform/openOutside';
import { hostOf } from '@/platform/pages';

import { tokenFor } from '../auth/tokenFor';
import { readCached } from '../cache';
import { showSnackbar } from '../snackbar';
import { store } from '../store';
import { expectPurchase, type Receipt } from './purchases';

/** True for a page on one of the hosts where the community sells. */
export function isShop(address: string) {
  const { linkHost, offeringHost, paymentHost, eventHost, communityPagesUrl } = buildSettings;
  const hosts = [linkHost, offeringHost, paymentHost, eventHost, communityPagesUrl, store.getState().community.domain];
  const host = hostOf(address);
  return !!host && hosts.some((own = '') => (hostOf(own) ?? own.toLowerCase()) === host);
}

/** Opens a URL in the browser or another app; returns false on failure. It may turn out to be a sales page. */
export function openAddress(address: string) {
  if (isShop(address)) expectPurchase();
  return openOutside(address);
}

/**
 * Opens a page that sells something in the browser. When the member returns, the app reads again what has been bought.
 */
export async function openSalesPage(address: string | undefined | Promise<string | undefined>, receipts?: Receipt[]) {
  expectPurchase(receipts);
  if (!(await openOutside(address ?? ''))) showSnackbar("This page can't be opened.");
}

function onPaymentHost(url: string) {
  const { offeringHost, paymentHost } = buildSettings;
  if (!offeringHost || !paymentHost) return url;
  return url.replace(paymentHost.includes('://') ? `https://${offeringHost}` : offeringHost, paymentHost);
}

async function signedIn(url: string) {
  const token = await tokenFor(url);
  // The page expects the token unescaped.
  return `${url}${url.includes('?') ? '&' : '?'}${token ? `authToken=${token}&` : ''}autopay=1`;
}

/**
 * Opens a checkout with the member's session token. The URL must therefore come from backend records or build settings,
 * never from a deep link, a push notification or user input.
 */
export const openUrl = (url: string | undefined, receipt: Receipt) =>
  void openSalesPage(url && signedIn(onPaymentHost(url)), [receipt]);

/** Opens the sales page of the community's package, with the member's details in the query string. */
export async function openMasterSubscriptionURL(url?: string, receipts?: Receipt[]) {
  if (!url && !store.getState().communityMetadata.package_url) {
    return showSnackbar("The membership isn't on sale right now.");
  }
  const page = async () => {
    const user = await readCached<UserSettingsResponse>('user');
    const { comm_metadata, p_n, e_m, f_n, l_n = '' } = user ?? {};
    const address = url || comm_metadata?.package_url;
    return address && withQuery(address, { phone: p_n, email: e_m, name: f_n ? `${f_n} ${l_n}` : l_n });
  };
  await openSalesPage(page(), receipts);
}

/** Returns a package page URL, with the auth token if the page may have it. */
async function createUrl(host: string, code: string) {
  const page = `${buildSettings.communityPagesUrl || `https://${host}`}/pick-package/${code}`;
  const token = await tokenFor(page);
  return token ? withQuery(page, { authToken: token }) : page;
}

/** Opens a package's buy page. */
export function openPackagePage(code: string | undefined) {
  const { domain } = store.getState().community;
  return openSalesPage(domain && code && createUrl(domain, code));
}
