import { accountApi, asPromise, REQUEST_FAILED } from '@/api';
import type { PaymentOrder } from '@/api/account/payments';
import type { Tip } from '@/api/account/tips';
import { DAY } from '@/lib/units';
import { pay } from '@/platform/payment';
import { sendReceipt } from '@/state/giftReceipts';
import { openKeptTexts } from '@/state/keptTexts';

import { checkoutOptionsOf } from './tips';

const NOT_PAID = {
  cancelled: 'Payment cancelled. Your gift was not sent.',
  failed: 'Payment failed. Please try again!',
  unopened: "The payment page didn't open. Please try again!",
};

type OpenOrder = { at: number; order: PaymentOrder & { order_id: string } };

const openOrders = () => openKeptTexts('giftOrders');
const keyOf = (tip: Tip) => JSON.stringify(tip);

/**
 * An order can be paid only once. So the same gift keeps its order for a day, also when the app ends during the payment:
 * another try can't charge twice.
 */
export async function orderOf(tip: Tip) {
  const { all, keep } = openOrders();
  const open = all().get(keyOf(tip)) as OpenOrder | undefined;
  if (open && Date.now() - open.at < DAY) return open.order;
  const order = (await asPromise(accountApi.startSendTipPayment, tip)) as OpenOrder['order'] | undefined;
  // Nothing is paid without one.
  if (!order?.order_id) throw REQUEST_FAILED;
  keep(keyOf(tip), { at: Date.now(), order });
  return order;
}

/** Rejects with the reason if the gift wasn't paid. */
export async function payTip(tip: Tip, order: OpenOrder['order'], isWanted: boolean) {
  const result = isWanted ? await pay(checkoutOptionsOf(order)) : ({ outcome: 'cancelled' } as const);
  if (result.outcome !== 'paid') return Promise.reject({ message: NOT_PAID[result.outcome] });
  openOrders().keep(keyOf(tip), undefined);
  sendReceipt(order.order_id, result.receipt);
}
