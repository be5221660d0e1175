// Nothing is paid inside the app: the checkout is a web page, and the app reads again when the member comes back.
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

import { withQuery } from '@/platform/address';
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
  const token = await tokenStorage.fetchToken('authToken');
  // The page expects the token as it is, not escaped.
  return `${url}${url.includes('?') ? '&' : '?'}${token ? `authToken=${token}&` : ''}autopay=1`;
}

/**
 * Opens a checkout page in the browser, with the member's session. So the address must be made from the backend's
 * records or the build's settings, never one that came with a link, a push or a member's text.
 */
export async function openUrl(url: string) {
  if (!(await openOutside(signedIn(onPaymentHost(url))))) showSnackbar("The payment page can't be opened.");
}

type Choice = { planID: string; code?: string; ref?: string };

/** Undefined for a record without a page. */
export function planAddress(record: Linked, { planID, code, ref }: Choice) {
  const page = pageOf(record);
  return page && withQuery(page, { planID, code, ref });
}

/** Gives what opens the checkout. From then on `readAgain` runs at each return to the app, until the screen is left. */
export function useCheckout(readAgain: () => unknown) {
  const polling = useRef<ReturnType<typeof startPolling>>(null);
  useFocusEffect(useCallback(() => () => stopPolling(polling.current), []));

  return (url: string | undefined) => {
    if (!url) return showSnackbar(NO_LINK);
    polling.current = startPolling(readAgain, polling.current);
    void openUrl(url);
  };
}
