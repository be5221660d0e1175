// Amounts, coupons and the checkout URL of a cohort.
import type { OfferCheckResult } from '@/api/account/coupons';
import type { CohortRecord, InstallmentPlan } from '@/api/community/cohortRecords';
import type { PublicOffer } from '@/api/community/cohorts';
import { palette } from '@/config/palette';
import { checkoutAddress } from '@/features/selling/checkout';
import { fetchCurrencyPrefix, groupIndian } from '@/lib/format/numbers';

import { hasPaidInFull } from '../cohort/cohortRules';
import { allowsFlatCoupons } from '../course/coursePrices';
import { hasLessonsReady, isOnSale } from '../course/courseRules';
import { isProspect, nextPlanOf, plansOf, schemeIdOf } from './instalments';

export type PaymentMode = 'onetime' | 'instalment';

/** What the viewer is about to pay for. `selectedOverdue` is in the order of choosing, and empty in one-time mode. */
export type Order = { mode: PaymentMode; selectedOverdue: InstallmentPlan[]; coupon?: OfferCheckResult };

export const ONE_TIME: Order = { mode: 'onetime', selectedOverdue: [] };

const GST_RATE = 0.18;

const toCents = (amount: number) => Number(amount.toFixed(2));

export const signOf = (cohort: CohortRecord) => fetchCurrencyPrefix(cohort.currency);

/** With two decimals; empty if the amount is missing. */
export const money = (cohort: CohortRecord, amount?: number) =>
  amount === undefined ? '' : signOf(cohort) + amount.toFixed(2);

/** The chosen overdue instalments, or else the next one. */
function duePlans(cohort: CohortRecord, { selectedOverdue }: Order) {
  const next = nextPlanOf(cohort);
  return selectedOverdue.length ? selectedOverdue : next ? [next] : [];
}

const priceOf = (cohort: CohortRecord, order: Order) =>
  order.mode === 'onetime'
    ? (cohort.price ?? 0)
    : duePlans(cohort, order).reduce((sum, { price = 0 }) => sum + price, 0);

/** A flat coupon that names no instalment is shared out in proportion to the cohort's price. */
export function afterCoupon({ price: fullPrice }: CohortRecord, amount: number, coupon: OfferCheckResult) {
  const { discount_percentage: percent, discounted_price: flat = 0, plan_id } = coupon;
  const share = plan_id ? 1 : fullPrice ? amount / fullPrice : 0;
  return toCents(Math.max(0, amount - (percent ? (amount * percent) / 100 : flat * share)));
}

function withCoupon(cohort: CohortRecord, order: Order, coupon: OfferCheckResult) {
  const price = priceOf(cohort, order);
  const covered = order.selectedOverdue.find(({ _id }) => _id === coupon.plan_id)?.price ?? price;
  return toCents(price - covered + afterCoupon(cohort, covered, coupon));
}

/** A coupon for one instalment doesn't count while others are being paid without it. */
function countingCoupon(cohort: CohortRecord, order: Order) {
  const { mode, coupon } = order;
  if (!coupon?.plan_id || mode === 'onetime') return coupon;
  return duePlans(cohort, order).some(({ _id }) => _id === coupon.plan_id) ? coupon : undefined;
}

export function quoteOf(cohort: CohortRecord, order: Order) {
  const price = priceOf(cohort, order);
  const coupon = countingCoupon(cohort, order);
  const discountedPrice = coupon ? withCoupon(cohort, order, coupon) : price;
  const rate = cohort.is_gst_needed_explicitly ? GST_RATE : 0;
  const total = toCents(discountedPrice * (1 + rate));
  const former = (order.mode === 'onetime' && cohort.list_price) || price * (1 + rate);
  return {
    price,
    /** Set only if it counts. */
    coupon,
    discountedPrice,
    gst: rate ? toCents(discountedPrice * rate) : undefined,
    total,
    barAmount: signOf(cohort) + groupIndian(Math.ceil(total), 0),
    struckAmount: coupon && signOf(cohort) + groupIndian(former, 2),
  };
}

export type Quote = ReturnType<typeof quoteOf>;

export function savingsMessage(cohort: CohortRecord, order: Order, coupon: OfferCheckResult) {
  const plans = order.mode === 'instalment' ? plansOf(cohort) : [];
  const index = plans.findIndex(({ _id }) => _id === coupon.plan_id);
  const covered = plans[index]?.price ?? priceOf(cohort, order);
  const saved = money(cohort, covered - afterCoupon(cohort, covered, coupon));
  const start = `Coupon code ${coupon.code} applied! You`;
  if (order.mode === 'onetime') return `${start} saved ${saved}`;
  const number = index + 1 || 1;
  return countingCoupon(cohort, { ...order, coupon })
    ? `${start} saved ${saved} on Instalment ${number}`
    : `${start} save ${saved} when you pay Instalment ${number}`;
}

/** The public coupons that fit the order and work in the cohort's currency. */
export function couponsFor(cohort: CohortRecord, order: Order, published: PublicOffer[]) {
  const offers = published.filter((offer) => offer.discount_percentage || allowsFlatCoupons(cohort.currency));
  if (order.mode === 'onetime') return offers.filter(({ type }) => type === 'ZoveCourseOffer');
  const [first] = plansOf(cohort);
  const forInstalments = offers.filter(({ type }) => type === 'InstallmentOffer');
  if (!first?.is_paid) return forInstalments.filter(({ plan_id }) => !plan_id || plan_id === first?._id);
  const due = duePlans(cohort, order);
  return (order.selectedOverdue.length ? offers : forInstalments).filter(({ plan_id }) =>
    due.some(({ _id }) => _id === plan_id),
  );
}

export function checkoutUrl(cohort: CohortRecord, order: Order) {
  const code = order.coupon?.code;
  if (order.mode === 'onetime') return checkoutAddress(cohort, { code });
  const url = checkoutAddress(cohort, { code, installment_id: schemeIdOf(cohort) });
  // The checkout expects an unescaped comma after each chosen instalment.
  const ids = duePlans(cohort, order).map(
    ({ _id }) => encodeURIComponent(_id) + (order.selectedOverdue.length ? ',' : ''),
  );
  return url && `${url}&installment_plan_ids=${ids.join('')}`;
}

/** Whether the bar shows the price and its button. In the sheet, buyers can pay on after the sale has ended. */
export function canPay(cohort: CohortRecord, order: Order, isInSheet: boolean) {
  if (cohort.isOwner || hasPaidInFull(cohort)) return false;
  if (order.mode === 'instalment' && !duePlans(cohort, order).length) return false;
  return isInSheet && !isProspect(cohort) ? hasLessonsReady(cohort) : isOnSale(cohort) && !cohort.purchasedFlag;
}

export function statusStripOf(cohort: CohortRecord) {
  const { c_status, c_published_flag, is_course_ready_to_sell, purchasedFlag } = cohort;
  if (c_published_flag && c_status === 'PublishedAndSelling' && !is_course_ready_to_sell) {
    return { label: 'Processing', color: palette.blue };
  }
  if (c_status === 'Rejected') return { label: 'Rejected', color: palette.danger };
  if (c_status === 'WaitingToPublish') return { label: 'Waiting to Publish', color: palette.blue };
  const hasEnded = c_status === 'SoldOut' || c_status === 'CompletedByZove';
  return hasEnded && !purchasedFlag ? { label: 'Sold out', color: palette.danger } : undefined;
}

/** Changes with every payment that the record shows. */
export const paymentCount = (cohort: CohortRecord) =>
  Number(!!cohort.purchasedFlag) + plansOf(cohort).filter(({ is_paid }) => is_paid).length;

export function couponTexts(cohort: CohortRecord, offer: PublicOffer) {
  const { discount_percentage: percent = 0, discounted_price: flat = 0, plan_id } = offer;
  const { price = 0 } = cohort;
  const saving =
    percent > 0
      ? money(cohort, (price * percent) / 100)
      : `${(price && Math.min(100, (flat * 100) / price)).toFixed(2)}%`;
  const scope = plan_id ? (plansOf(cohort).find(({ _id }) => _id === plan_id)?.title ?? '') : 'all Instalments';
  return {
    isPercent: percent > 0,
    discount: percent > 0 ? `${percent}% off` : `FLAT ${signOf(cohort)}${flat} off`,
    saving: `Save ${saving} with this coupon`,
    scope: `**Applicable on ${scope}`,
  };
}
