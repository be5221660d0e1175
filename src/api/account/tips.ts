import type { PaymentReceipt } from '../../platform/types';
import { post, read } from '../row';
import type { PaymentOrder } from './payments';

export type ReceivedTip = {
  _id: string;
  created_at: string;
  tip_amount: number;
  tip_message?: string;
  is_tip_anonymous: boolean;
  /** Who sent it. */
  u_id?: string;
};

export type Tip = { amount: number; sendingTipTo: string; tip_message: string; is_tip_anonymous: boolean };

export const tipRows = {
  fetchUserSentTips: read('/api/account/fetchusersenttips'),
  fetchUserReceivedTips: read<{ currentLength: number }, ReceivedTip[]>('/api/account/fetchuserreceivedtips'),
  /** An order changes nothing until it is paid, so an unanswered one leaves nothing in doubt. */
  startSendTipPayment: read<Tip, PaymentOrder>('/api/payments/rzp/starttippayment'),
  verifySendTipPayment: post<PaymentReceipt>('/api/payments/rzp/verifysendtippayment', { changes: [] }),
};
