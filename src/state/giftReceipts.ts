// A gift that was paid reaches its receiver only once the backend has the payment gateway's receipt.
import { accountApi, isFinalRefusal } from '@/api';
import { reportError } from '@/platform/crashReports';
import type { PaymentReceipt } from '@/platform/types';

import { openKeptTexts } from './keptTexts';
import { onReturn } from './queries';

const openReceipts = () => openKeptTexts('giftReceipts');

/** Whether a sign-out would lose any. */
export const hasUnsentReceipts = () => openReceipts().all().size > 0;

function sendReceipts() {
  const { all, keep } = openReceipts();
  for (const [orderId, receipt] of all()) {
    accountApi.verifySendTipPayment(receipt as PaymentReceipt, (result) => {
      if (isFinalRefusal(result)) reportError(new Error(`The receipt of the paid gift order ${orderId} was refused`));
      else if (result.status !== 200) return;
      keep(orderId, undefined);
    });
  }
}

/** Sends a receipt. It stays on the device until the backend has answered. */
export function sendReceipt(orderId: string, receipt: PaymentReceipt) {
  openReceipts().keep(orderId, receipt);
  sendReceipts();
}

/** Sends what the last run of the app left, and on each return what has failed since. */
export function resumeReceipts() {
  sendReceipts();
  onReturn(sendReceipts);
}
