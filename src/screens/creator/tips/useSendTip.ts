import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';

import { accountApi, asPromise, requireRecord } from '@/api';
import type { PaymentOrder } from '@/api/account/payments';
import type { Tip } from '@/api/account/tips';
import { useRequest } from '@/components/query/useRequest';
import { reportError } from '@/platform/crashReports';
import { pay } from '@/platform/payment';
import { showSnackbar } from '@/state/snackbar';

import { checkoutOptionsOf } from './tips';

const NOT_PAID = {
  cancelled: 'Payment cancelled. Your gift was not sent.',
  failed: 'Payment failed. Please try again!',
  unopened: "The payment page didn't open. Please try again!",
};

/** Opens an order for a gift and pays it, one attempt at a time. `sentAmount` is set once it is paid. */
export function useSendTip() {
  const navigation = useNavigation();
  const [isBusy, run] = useRequest(showSnackbar);
  const [isPaying, setIsPaying] = useState(false);
  const [sentAmount, setSentAmount] = useState<number>();
  const orders = useRef(new Map<string, PaymentOrder>());

  /** An order can be paid only once, so retrying the same gift with the same order can't charge twice. */
  async function orderFor(tip: Tip) {
    const key = JSON.stringify(tip);
    const order =
      orders.current.get(key) ?? requireRecord(await asPromise(accountApi.startSendTipPayment, tip), 'order_id');
    orders.current.set(key, order);
    return order;
  }

  const send = (tip: Tip) =>
    void run(async () => {
      const order = await orderFor(tip);
      if (!navigation.isFocused()) return;
      setIsPaying(true);
      const result = await pay(checkoutOptionsOf(order));
      setIsPaying(false);
      if (result.outcome !== 'paid') return NOT_PAID[result.outcome];
      setSentAmount(tip.amount);
      // The money has already left, so a failure here must not offer to pay again.
      accountApi.verifySendTipPayment(result.receipt, ({ status }) => {
        if (status !== 200) reportError(new Error(`The paid gift order ${order.order_id} wasn't verified: ${status}`));
      });
    });

  return { send, isBusy, isPaying, sentAmount };
}
