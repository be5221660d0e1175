// The package has no types for its entry.
declare module 'react-native-razorpay' {
  import type { PaymentSuccessData } from 'react-native-razorpay/src/types';

  /** Rejects with a `PaymentErrorData`. */
  const checkout: { open(options: object): Promise<PaymentSuccessData> };
  export default checkout;
}
