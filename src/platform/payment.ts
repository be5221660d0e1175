import { isIoS } from './os';
import type { Pay } from './types';

/**
 * The package passes on the error codes of the gateway's two native SDKs, which differ, and doesn't list them. Not
 * confirmed on a device; a wrong value only changes the message.
 */
const CANCELLED = isIoS ? 2 : 0;

export const pay: Pay = async (options) => {
  try {
    // Loaded on first use: the package touches its native module as it loads.
    const { default: checkout } = await import('react-native-razorpay');
    const { razorpay_payment_id, razorpay_order_id, razorpay_signature } = await checkout.open(options);
    return { outcome: 'paid', receipt: { razorpay_payment_id, razorpay_order_id, razorpay_signature } };
  } catch (error) {
    return { outcome: (error as { code?: unknown } | undefined)?.code === CANCELLED ? 'cancelled' : 'failed' };
  }
};
