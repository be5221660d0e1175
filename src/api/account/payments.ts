import { post } from '../row';

/** The order that opens the payment gateway's checkout. */
export type PaymentOrder = {
  receipt_id: string;
  currency: string;
  rzpKey: string;
  /** For one-time payments. */
  order_id?: string;
  /** For recurring payments. */
  subscription_id?: string;
  /** The payer's e-mail, phone number and first name. */
  e_m?: string;
  p_n?: string;
  f_n?: string;
};

type Subscription = {
  planID: string;
  type: 'ChannelChat';
  channelID: string;
  shared_by_ref_code?: string;
  sub1?: string;
  sub2?: string;
  sub3?: string;
  sub4?: string;
};

export const paymentRows = {
  startSubscriptionPayment: post<Subscription, PaymentOrder>('/api/payments/rzp/startsubscriptionpayment'),
  verifySubscriptionPayment: post('/api/payments/rzp/verifysubscriptionpayment'),
  startAutomationPayment: post('/api/payments/startautomationpayment'),
  verifyAutomationPayment: post('/api/payments/verifyautomationpayment'),
  startAutomationChatPayment: post('/api/payments/startautomationchatpayment'),
  verifyAutomationChatPayment: post('/api/payments/verifyautomationchatpayment'),
  startAutomationPaymentOnZove: post('/api/payments/startautomationpaymentonolvo'),
  verifyAutomationPaymentOnZove: post('/api/payments/verifyautomationpaymentonolvo'),
  resumeSubscriptionPayment: post('/api/payments/rzp/resumesubscriptionpayment'),
  verifyResumeSubscriptionPayment: post('/api/payments/rzp/verifyresumesubscriptionpayment'),
  startUnlockMessagePayment: post('/api/payments/rzp/startunlockmessagepayment'),
  verifyLockedMessagePayment: post('/api/payments/rzp/verifylockedmessagepayment'),
  startCoursePayment: post('/api/payments/rzp/starcoursepayment'),
  verifyCoursePayment: post('/api/payments/rzp/verifycoursepayment'),
  startWebinarPayment: post('/api/payments/rzp/starwebinarpayment'),
  verifyWebinarPayment: post('/api/payments/rzp/verifywebinarpayment'),
  startUnlockMessagePartialPayment: post('/api/payments/rzp/startunlockmessagepartialpayment'),
  verifyLockedMessagePartialPayment: post('/api/payments/rzp/verifylockedmessagepartialpayment'),
  startAddBalancePayment: post('/api/payments/rzp/startaddbalancepayment'),
  verifyAddBalancePayment: post('/api/payments/rzp/verifyaddbalancepayment'),
  startOneTimePayment: post('/api/payments/rzp/onetimepayment'),
  startUnlockDirectMessagePayment: post('/api/payments/rzp/startunlockdirectmessagepayment'),
};
