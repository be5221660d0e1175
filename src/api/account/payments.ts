/*
 * Declares the payment posts, mostly as pairs in which one row starts a payment and the other
 * verifies it. The starting and resuming rows list no changes; the verifying rows list `purchases`
 * and `rights`, except the one for adding balance, whose list is empty. The one row with typed
 * data is `startSubscriptionPayment`, which takes a `Subscription` and returns the `PaymentOrder`
 * for the checkout.
 */
import { post } from '../row';

/** The order that opens the payment gateway's checkout. */
export type PaymentOrder = {
  /**
   * Receipt, currency and key come with each order, while `order_id` and `subscription_id` are
   * both optional. The type doesn't ensure that one of them is set, so check before opening the
   * checkout.
   */
  receipt_id: string;
  currency: string;
  rzpKey: string;
  /** For one-time payments. */
  order_id?: string;
  /** For recurring payments. */
  subscription_id?: string;
  /** The payer's e-mail, phone number and first name. */
  e_m?: string;
  /**
   * Like the other payer details, this may be missing, and the checkout has to open without it.
   */
  p_n?: string;
  f_n?: string;
};

/**
 * Plan and channel are both required, and `type` accepts this one literal only.
 */
type Subscription = {
  planID: string;
  type: 'ChannelChat';
  channelID: string;
  /**
   * This and the four fields below are independent optional strings, so each can be left out
   * without the others.
   */
  shared_by_ref_code?: string;
  sub1?: string;
  sub2?: string;
  sub3?: string;
  sub4?: string;
};

/**
 * Paths don't follow from the keys: `startCoursePayment` posts to `starcoursepayment` and
 * `startAutomationPaymentOnZove` to a path ending in `onolvo`. Don't derive a URL from a key or
 * respell one on its own, since the path has to match what the backend serves.
 * `startOneTimePayment` and `startUnlockDirectMessagePayment` have no verifying row here.
 */
export const paymentRows = {
  startSubscriptionPayment: post<Subscription, PaymentOrder>('/api/payments/rzp/startsubscriptionpayment', {
    changes: [],
  }),
  verifySubscriptionPayment: post('/api/payments/rzp/verifysubscriptionpayment', { changes: ['purchases', 'rights'] }),
  startAutomationPayment: post('/api/payments/startautomationpayment', { changes: [] }),
  verifyAutomationPayment: post('/api/payments/verifyautomationpayment', { changes: ['purchases', 'rights'] }),
  startAutomationChatPayment: post('/api/payments/startautomationchatpayment', { changes: [] }),
  verifyAutomationChatPayment: post('/api/payments/verifyautomationchatpayment', { changes: ['purchases', 'rights'] }),
  startAutomationPaymentOnZove: post('/api/payments/startautomationpaymentonolvo', { changes: [] }),
  verifyAutomationPaymentOnZove: post('/api/payments/verifyautomationpaymentonolvo', {
    changes: ['purchases', 'rights'],
  }),
  resumeSubscriptionPayment: post('/api/payments/rzp/resumesubscriptionpayment', { changes: [] }),
  verifyResumeSubscriptionPayment: post('/api/payments/rzp/verifyresumesubscriptionpayment', {
    changes: ['purchases', 'rights'],
  }),
  startUnlockMessagePayment: post('/api/payments/rzp/startunlockmessagepayment', { changes: [] }),
  verifyLockedMessagePayment: post('/api/payments/rzp/verifylockedmessagepayment', {
    changes: ['purchases', 'rights'],
  }),
  startCoursePayment: post('/api/payments/rzp/starcoursepayment', { changes: [] }),
  verifyCoursePayment: post('/api/payments/rzp/verifycoursepayment', { changes: ['purchases', 'rights'] }),
  startWebinarPayment: post('/api/payments/rzp/starwebinarpayment', { changes: [] }),
  verifyWebinarPayment: post('/api/payments/rzp/verifywebinarpayment', { changes: ['purchases', 'rights'] }),
  startUnlockMessagePartialPayment: post('/api/payments/rzp/startunlockmessagepartialpayment', { changes: [] }),
  verifyLockedMessagePartialPayment: post('/api/payments/rzp/verifylockedmessagepartialpayment', {
    changes: ['purchases', 'rights'],
  }),
  startAddBalancePayment: post('/api/payments/rzp/startaddbalancepayment', { changes: [] }),
  verifyAddBalancePayment: post('/api/payments/rzp/verifyaddbalancepayment', { changes: [] }),
  startOneTimePayment: post('/api/payments/rzp/onetimepayment', { changes: [] }),
  startUnlockDirectMessagePayment: post('/api/payments/rzp/startunlockdirectmessagepayment', { changes: [] }),
};
