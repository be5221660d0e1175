import { useCallback, useEffect, useRef } from 'react';

import { withQuery } from '@/platform/address';
import type { Receipt } from '@/state/links/purchases';

import { type Linked, pageOf } from './links';

/** Returns the checkout URL with these parameters, percent-encoded, or undefined if the record has no web page. */
export function checkoutAddress(record: Linked, query: Record<string, string | undefined>) {
  const page = pageOf(record);
  return page && withQuery(page, query);
}

type Choice = { planID: string; code?: string; ref?: string };

export const planAddress = (record: Linked, { planID, code, ref }: Choice) =>
  checkoutAddress(record, { planID, code, ref });

/** Takes what the page's record says about the purchase, such as a flag or an end. Pass the result to `openUrl`. */
export function useReceipt(value: string | number | boolean | undefined): Receipt {
  const latest = useRef(value);
  useEffect(() => {
    latest.current = value;
  }, [value]);
  return useCallback(() => latest.current, []);
}
