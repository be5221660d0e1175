// There are no in-app payments: the checkout is a web page, and the app refetches when the member returns.
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

import { mayCarryCredentials, withQuery } from '@/platform/address';
import { buildSettings } from '@/platform/buildValues';
import { openOutside } from '@/platform/openOutside';
import { tokenStorage } from '@/platform/tokenStorage';
import { showSnackbar } from '@/state/snackbar';

import { startPolling, stopPolling } from '@/components/query/polling';
import { type Linked, NO_LINK, pageOf } from './links';

function onPaymentHost(url: string) {
  const { offeringHost, paymentHost } = buildSettings;
  if (!offeringHost || !paymentHost) return url;
  return url.replace(paymentHost.includes('://') ? `https://${offeringHost}` : offeringHost, paymentHost);
}

async function signedIn(url: string) {
  const token = mayCarryCredentials(url) && (await tokenStorage.fetchToken('authToken'));
  // The page expects the token unescaped.
  return `${url}${url.includes('?') ? '&' : '?'}${token ? `authToken=${token}&` : ''}autopay=1`;
}

/**
 * Opens a checkout page in the browser with the member's session token. The URL must therefore come from backend
 * records or build settings, never from a deep link, a push notification or user input.
 */
export async function openUrl(url: string) {
  if (!(await openOutside(signedIn(onPaymentHost(url))))) showSnackbar("The payment page can't be opened.");
}

type Choice = { planID: string; code?: string; ref?: string };

/** Returns the plan's checkout URL, or undefined if the record has no web page. */
export function planAddress(record: Linked, { planID, code, ref }: Choice) {
  const page = pageOf(record);
  return page && withQuery(page, { planID, code, ref });
}

/**
 * Returns a function that opens the checkout. After that, `readAgain` runs whenever the app returns to the foreground,
 * until the screen loses focus.
 */
export function useCheckout(readAgain: () => unknown) {
  const polling = useRef<ReturnType<typeof startPolling>>(null);
  useFocusEffect(useCallback(() => () => stopPolling(polling.current), []));

  return (url: string | undefined) => {
    if (!url) return showSnackbar(NO_LINK);
    polling.current = startPolling(readAgain, polling.current);
    void openUrl(url);
  };
}
