import { SECOND } from '@/lib/units';
import { currentRouteKey } from '@/navigation/rootNavigation';
import { withQuery } from '@/platform/address';
import { buildSettings } from '@/platform/buildValues';
import { openOutside } from '@/platform/openOutside';
import { hostOf } from '@/platform/pages';

import { tokenFor } from '../auth/tokenFor';
import { hideSnackbar, showSnackbar } from '../snackbar';
import { store } from '../store';
import { expectPurchase, findPurchase, isDoublePress, membership, type Receipt } from './purchases';

/** True for a page on one of the hosts where the community sells. */
export function isShop(address: string) {
  const { linkHost, offeringHost, paymentHost, eventHost, communityPagesUrl } = buildSettings;
  const hosts = [linkHost, offeringHost, paymentHost, eventHost, communityPagesUrl, store.getState().community.domain];
  const host = hostOf(address);
  return !!host && hosts.some((own = '') => (hostOf(own) ?? own.toLowerCase()) === host);
}

/** Opens a URL in the browser or another app; returns false on failure. It may turn out to be a sales page. */
export async function openAddress(address: string) {
  if (isShop(address)) {
    if (isDoublePress()) return true;
    expectPurchase();
  }
  return openOutside(address);
}

type Address = string | undefined | Promise<string | undefined>;

const LOOKING = 'Looking for your purchases…';

const hideLooking = () => store.getState().optimizeSlice.snackBarText === LOOKING && hideSnackbar();

let latestPress: object | undefined;

function refuse() {
  showSnackbar("This page can't be opened.");
  return false;
}

/**
 * Call it on a press, before anything is sold. Resolves to whether the purchase is there: one of the receipts has
 * changed, or `isTheirs` says so. Resolves to undefined if the member has pressed something else or left the screen.
 */
export async function askFirst(receipts?: Receipt[], isTheirs?: Promise<boolean>) {
  const press = (latestPress = {});
  hideLooking();
  const isFound = findPurchase(receipts);
  if (!isTheirs && !isFound) return false;
  const screen = currentRouteKey();
  const isWaiting = () => press === latestPress && screen === currentRouteKey();
  const notice = setTimeout(() => isWaiting() && showSnackbar(LOOKING), SECOND);
  const answers = await Promise.all([isTheirs, isFound]);
  clearTimeout(notice);
  if (!isWaiting()) return undefined;
  hideLooking();
  return answers.some(Boolean);
}

/**
 * Opens a page that sells something in the browser, unless the purchase is there already: see `askFirst`. Then it
 * resolves to true. When the member returns, the app reads again what has been bought.
 */
export async function openSalesPage(address: Address, receipts?: Receipt[], isTheirs?: Promise<boolean>) {
  if (!address) return refuse();
  if (isDoublePress()) return false;
  const asked = askFirst(receipts, isTheirs);
  function leave(isPaid?: boolean) {
    if (isPaid !== false) return undefined;
    expectPurchase(receipts);
    return address;
  }
  // A browser opens a tab only during the press, so it gets the promise.
  const hasOpened = await openOutside(asked.then(leave));
  const isPaid = await asked;
  return isPaid === false && !hasOpened ? refuse() : !!isPaid;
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

/**
 * Opens the sales page of the community's membership, or of the package at `url`, with the member's details in the query
 * string. Resolves like `openSalesPage`.
 */
export async function openMasterSubscriptionURL(
  url?: string,
  receipts = url ? undefined : [membership],
  isTheirs?: Promise<boolean>,
) {
  const { package_url, p_n, userDetails = {} } = store.getState().communityMetadata;
  const { e_m, fn, ln = '' } = userDetails;
  const page = url || package_url;
  if (page) {
    return openSalesPage(
      withQuery(page, { phone: p_n, email: e_m, name: fn ? `${fn} ${ln}` : ln }),
      receipts,
      isTheirs,
    );
  }
  showSnackbar("The membership isn't on sale right now.");
  return false;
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
