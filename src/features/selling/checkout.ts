import { useCallback, useEffect, useRef } from 'react';

import { currentParams } from '@/navigation/rootNavigation';
import { withQuery } from '@/platform/address';
import type { Receipt } from '@/state/links/purchases';
import { referralOf } from '@/state/links/referral';

import { type Linked, pageOf } from './links';

type Query = Record<string, string | undefined>;

/**
 * Returns the checkout URL with these parameters, percent-encoded. It also names whoever shared the link that opened
 * the screen in front, so that they get their reward.
 */
export const checkoutAt = (page: string | undefined, query: Query) =>
  page && withQuery(page, { ...query, ...referralOf(currentParams()) });

/** Undefined if the record has no web page. */
export const checkoutAddress = (record: Linked, query: Query) => checkoutAt(pageOf(record), query);

/** The checkout of a plan expects `ref` even when it is empty. */
export const planAddress = (record: Linked, planID: string, code: string | undefined) =>
  checkoutAddress(record, { planID, code, ref: '' });

/** Takes what the page's record says about the purchase, such as a flag or an end. Pass the result to `openUrl`. */
export function useReceipt(value: string | number | boolean | undefined): Receipt {
  const latest = useRef(value);
  useEffect(() => {
    latest.current = value;
  }, [value]);
  return useCallback(() => latest.current, []);
}
