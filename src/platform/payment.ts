import { AppState } from 'react-native';

import { isIoS } from './os';
import { staysInFront } from './staysInFront';
import type { Pay } from './types';

/**
 * The package passes on the error codes of the gateway's two native SDKs, which differ, and doesn't list them. Not
 * confirmed on a device; a wrong value only changes the message.
 */
const CANCELLED = isIoS ? 2 : 0;

const OPENING_LIMIT = 10_000;

export const pay: Pay = async (options) => {
  // Android doesn't let an app in the background open the checkout, and its package reports no failure to open.
  if (!isIoS && AppState.currentState !== 'active') return { outcome: 'unopened' };
  try {
    // Loaded on first use: the package touches its native module as it loads.
    const { default: checkout } = await import('react-native-razorpay');
    const paid = checkout.open(options);
    const receipt = await (isIoS ? paid : Promise.race([paid, staysInFront(OPENING_LIMIT)]));
    if (!receipt) return { outcome: 'unopened' };
    const { razorpay_payment_id, razorpay_order_id, razorpay_signature } = receipt;
    return { outcome: 'paid', receipt: { razorpay_payment_id, razorpay_order_id, razorpay_signature } };
  } catch (error) {
    return { outcome: (error as { code?: unknown } | undefined)?.code === CANCELLED ? 'cancelled' : 'failed' };
  }
};
