import type { PaymentOrder } from '@/api/account/payments';
import type { ReceivedTip, Tip } from '@/api/account/tips';
import { firstProblem } from '@/components/forms/problems';
import { themeColors } from '@/config/theme';
import { readInteger } from '@/lib/format/typedNumbers';
import type { TipReceiver } from '@/navigation/params/creator';
import type { CheckoutOptions } from '@/platform/types';

/** The whole rupees of a typed amount, or undefined below ₹1. */
export function amountOf(text: string) {
  const amount = readInteger(text);
  return Number.isSafeInteger(amount) && amount >= 1 ? amount : undefined;
}

type TipForm = { amount: string; message: string; isAnonymous: boolean };

export const tipProblem = ({ amount }: TipForm, receiver?: TipReceiver) =>
  firstProblem<TipForm>(
    [!receiver?.u_id && 'amount', 'Please try later!'],
    [!amountOf(amount) && 'amount', ' Minimum gift amount is ₹1'],
  );

export const tipOf = ({ amount, message, isAnonymous }: TipForm, receiver?: TipReceiver): Tip => ({
  amount: amountOf(amount) ?? 0,
  sendingTipTo: receiver?.u_id ?? '',
  tip_message: message,
  is_tip_anonymous: isAnonymous,
});

/** The backend can send the sender's id with an anonymous gift too. */
export const senderOf = ({ is_tip_anonymous, u_id }: ReceivedTip) => (is_tip_anonymous ? undefined : u_id);

export const checkoutOptionsOf = (order: Partial<PaymentOrder>): CheckoutOptions => ({
  name: 'Payment to Zove',
  currency: order.currency ?? null,
  key: order.rzpKey ?? null,
  order_id: order.order_id ?? null,
  prefill: { email: order.e_m ?? '', contact: order.p_n ?? '', name: order.f_n ?? '' },
  theme: { color: themeColors.primary_color },
});
