// There are no in-app payments: the checkout is a web page, and the app refetches when the member returns.
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

import { startPolling, stopPolling } from '@/components/query/polling';
import { withQuery } from '@/platform/address';
import { buildSettings } from '@/platform/buildValues';
import { openOutside } from '@/platform/openOutside';
import { tokenFor } from '@/state/auth/tokenFor';
import { queryClient } from '@/state/queries';
import { queryKeys } from '@/state/queryKeys';
import { showSnackbar } from '@/state/snackbar';

import { type Linked, NO_LINK, pageOf } from './links';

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
 * Opens a checkout page in the browser with the member's session token. The URL must therefore come from backend
 * records or build settings, never from a deep link, a push notification or user input.
 */
export async function openUrl(url: string) {
  if (!(await openOutside(signedIn(onPaymentHost(url))))) showSnackbar("The payment page can't be opened.");
}

/** Returns the checkout URL with these parameters, percent-encoded, or undefined if the record has no web page. */
export function checkoutAddress(record: Linked, query: Record<string, string | undefined>) {
  const page = pageOf(record);
  return page && withQuery(page, query);
}

type Choice = { planID: string; code?: string; ref?: string };

export const planAddress = (record: Linked, { planID, code, ref }: Choice) =>
  checkoutAddress(record, { planID, code, ref });

type Options = {
  /**
   * When the latest response arrived (a query's `dataUpdatedAt`), if it says "bought". A time rather than a flag,
   * because a member who extends a subscription has already bought it.
   */
  boughtAt?: number;
  /** Also stops when another screen opens on top. */
  endsOnBlur?: boolean;
};

/**
 * Returns a function that opens the checkout, given its URL or a function that opens it. After that, `readAgain` runs
 * whenever the app returns to the foreground, until a response says "bought" or the screen unmounts. A purchase
 * also invalidates the member's lists of purchases.
 */
export function useCheckout(readAgain: () => unknown, { boughtAt, endsOnBlur = false }: Options = {}) {
  const polling = useRef<ReturnType<typeof startPolling>>(null);
  const isLeft = !useIsFocused() && endsOnBlur;
  useEffect(() => () => stopPolling(polling.current), [boughtAt, isLeft]);
  useEffect(() => {
    if (boughtAt && polling.current) void queryClient.invalidateQueries({ queryKey: queryKeys.purchases });
  }, [boughtAt]);

  return (checkout: string | (() => unknown) | undefined) => {
    if (!checkout) return showSnackbar(NO_LINK);
    polling.current = startPolling(readAgain, polling.current);
    void (typeof checkout === 'string' ? openUrl(checkout) : checkout());
  };
}
