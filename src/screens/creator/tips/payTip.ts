import { accountApi, asPromise, requireRecord } from '@/api';
import type { PaymentOrder } from '@/api/account/payments';
import type { Tip } from '@/api/account/tips';
import { reportError } from '@/platform/crashReports';
import { pay } from '@/platform/payment';

import { checkoutOptionsOf } from './tips';

const NOT_PAID = {
  cancelled: 'Payment cancelled. Your gift was not sent.',
  failed: 'Payment failed. Please try again!',
  unopened: "The payment page didn't open. Please try again!",
};

/** An order can be paid only once, so retrying the same gift with the same order can't charge twice. */
export function createOrders() {
  const orders = new Map<string, PaymentOrder>();
  return async (tip: Tip) => {
    const key = JSON.stringify(tip);
    const order = orders.get(key) ?? requireRecord(await asPromise(accountApi.startSendTipPayment, tip), 'order_id');
    orders.set(key, order);
    return order;
  };
}

/** Rejects with the reason if the order wasn't paid. */
export async function payOrder(order: PaymentOrder, isWanted: boolean) {
  const result = isWanted ? await pay(checkoutOptionsOf(order)) : ({ outcome: 'cancelled' } as const);
  if (result.outcome !== 'paid') return Promise.reject({ message: NOT_PAID[result.outcome] });
  // The money has already left, so a failure here must not offer to pay again.
  accountApi.verifySendTipPayment(result.receipt, ({ status }) => {
    if (status !== 200) reportError(new Error(`The paid gift order ${order.order_id} wasn't verified: ${status}`));
  });
}
