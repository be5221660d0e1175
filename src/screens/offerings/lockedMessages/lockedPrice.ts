import type { OfferCheckResult } from '@/api/account/coupons';
import { priceToPay } from '@/features/selling/prices';

/** Unlike other offerings, a locked message rounds a discounted price up, and prefers the coupon's own `new_price`. */
export function unlockPrice(price: number, coupon?: OfferCheckResult) {
  if (coupon?.new_price && coupon.new_price > 0) return coupon.new_price;
  return coupon?.discount_percentage || coupon?.discounted_price ? priceToPay(price, coupon, Math.ceil) : price;
}
