import type { PaymentOrder } from '@/api/account/payments';
import type { ReceivedTip } from '@/api/account/tips';
import { themeColors } from '@/config/theme';
import { readInteger } from '@/lib/format/typedNumbers';
import type { CheckoutOptions } from '@/platform/types';

/** The whole rupees of a typed amount, or undefined below ₹1. */
export function amountOf(text: string) {
  const amount = readInteger(text);
  return Number.isSafeInteger(amount) && amount >= 1 ? amount : undefined;
}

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
