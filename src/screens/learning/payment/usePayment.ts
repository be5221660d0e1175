import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { accountApi, communityApi, resultOf } from '@/api';
import { useSheet } from '@/components/overlays/useSheet';
import { useReceipt } from '@/features/selling/checkout';
import { INVALID_COUPON, noVerdict } from '@/features/selling/CouponDialog';
import { useMinute } from '@/lib/clock';
import { openUrl } from '@/state/links/salesPage';
import { queryKeys } from '@/state/queryKeys';
import { activityOf, type CouponState, setCoupon } from '@/state/slices/cohort';
import { store, useAppSelector } from '@/state/store';

import type { Cohort } from '../cohort/cohortRules';
import { judgeCoupon } from '../course/coursePrices';
import { idOf } from '../course/courseRules';
import { choiceFor, isProspect, isSuspended, plansOf, schemeIdOf, schemeOf, toggleChoice } from './instalments';
import {
  canPay,
  checkoutUrl,
  couponsFor,
  ONE_TIME,
  type Order,
  paymentCount,
  type PaymentMode,
  quoteOf,
  savingsMessage,
} from './paymentRules';

const storeCoupon = (refCode: string, coupon: CouponState) => void store.dispatch(setCoupon({ refCode, coupon }));

async function applyNewOffer(cohort: Cohort, order: Order, inputCode: string, planId = '') {
  const { refCode } = cohort;
  const current = () => activityOf(store.getState(), refCode).coupon;
  if (current().isChecking) return;
  if (!inputCode.trim()) return storeCoupon(refCode, { inputCode, message: INVALID_COUPON });

  const checking = { inputCode, isChecking: true };
  storeCoupon(refCode, checking);
  const result = await resultOf(accountApi.verifyCourseoffer, {
    channelID: idOf(cohort),
    offer: inputCode.trim(),
    installment_id: order.mode === 'instalment' ? schemeIdOf(cohort) : '',
    installment_plan_id: planId,
  });
  // The coupon was dropped meanwhile, so the response is for another order.
  if (current() !== checking) return;
  const failure = result.status !== 200 && noVerdict(result);
  if (failure) return storeCoupon(refCode, { inputCode, message: failure.refusal });

  const verdict = judgeCoupon(result.status === 200 ? result.data.data : undefined, cohort.currency);
  if (!verdict) storeCoupon(refCode, { inputCode, message: INVALID_COUPON, isRefused: true });
  else if ('refusal' in verdict) storeCoupon(refCode, { inputCode: '', message: verdict.refusal });
  else storeCoupon(refCode, { inputCode, offer: verdict });
}

/** Only the page of all coupons shows a failure: the others work without them. */
function usePublicOffers(cohort: Cohort) {
  const scheme = schemeOf(cohort);
  return useQuery({
    queryKey: [...queryKeys.cohort, cohort.refCode, 'coupons'],
    gcTime: 0,
    async queryFn() {
      const response = await communityApi.getAllPublicOfferings(undefined, {
        offering_id: idOf(cohort),
        offering_type: 'ZoveCourseOffer',
        ...(scheme && { include_installment_offers: 'true', installment_id: scheme._id }),
      });
      const offers = response?.data.data;
      return Array.isArray(offers) ? offers.filter(({ code }) => code) : [];
    },
  });
}

/** The overdue instalments chosen for payment, kept in step with the record. */
function useOverdueChoice(cohort: Cohort, now: number) {
  const plans = plansOf(cohort);
  const scheme = schemeOf(cohort);
  const [choice, setChoice] = useState({ scheme, ids: choiceFor(plans, [], now) });
  if (choice.scheme !== scheme) setChoice({ scheme, ids: choiceFor(plans, choice.ids, now) });
  return {
    selectedOverdue: choice.ids.flatMap((id) => plans.find(({ _id }) => _id === id) ?? []),
    toggleOverdue: (id: string) => setChoice({ scheme, ids: toggleChoice(choice.ids, id) }),
  };
}

/** The payment sheet, payment mode, chosen instalments, coupon, amounts and checkout of a cohort. */
export function usePayment(cohort: Cohort) {
  const { refCode } = cohort;
  const now = useMinute();
  const sheet = useSheet();
  const [pickedMode, pickMode] = useState<PaymentMode>('instalment');
  const { selectedOverdue, toggleOverdue } = useOverdueChoice(cohort, now);
  const coupon = useAppSelector((state) => activityOf(state, refCode).coupon);
  const publicOffers = usePublicOffers(cohort);
  const { data: offers = [] } = publicOffers;

  // After a payment the sheet closes: left open, it would seem to ask for the money again.
  const payments = paymentCount(cohort);
  const [knownPayments, setKnownPayments] = useState(payments);
  if (knownPayments !== payments) {
    setKnownPayments(payments);
    sheet.close();
  }
  const receipt = useReceipt(payments);

  const mode = !isProspect(cohort) ? 'instalment' : sheet.visible ? pickedMode : 'onetime';
  const order: Order = { mode, selectedOverdue: mode === 'instalment' ? selectedOverdue : [], coupon: coupon.offer };
  const pageOrder = sheet.visible ? ONE_TIME : { ...ONE_TIME, coupon: coupon.offer };

  return {
    cohort,
    now,
    order,
    quote: quoteOf(cohort, order),
    /** The one-time amounts that the page shows, also behind the open sheet. */
    pageQuote: quoteOf(cohort, pageOrder),
    isSheetOpen: sheet.visible,
    openSheet() {
      pickMode('instalment');
      sheet.open();
    },
    closeSheet: sheet.close,
    pickMode,
    toggleOverdue,
    /** Changes whenever the coupon must be dropped. */
    couponScope: `${sheet.visible} ${mode} ${payments}`,
    // Derived, because the saving changes with the chosen instalments.
    coupon: coupon.offer ? { ...coupon, message: savingsMessage(cohort, order, coupon.offer) } : coupon,
    setCoupon: (next: CouponState) => storeCoupon(refCode, next),
    applyNewOffer: (code: string, planId?: string) => void applyNewOffer(cohort, order, code, planId),
    publicOffers,
    couponsList: couponsFor(cohort, order, offers),
    oneTimeCoupons: couponsFor(cohort, ONE_TIME, offers),
    pay: () => openUrl(checkoutUrl(cohort, order), receipt),
    /** The checkout for whoever may not open a lesson, if they can pay. */
    purchaseCohort() {
      const asked = isSuspended(cohort) ? order : pageOrder;
      if (canPay(cohort, asked, isSuspended(cohort))) openUrl(checkoutUrl(cohort, asked), receipt);
    },
  };
}

export type Payment = ReturnType<typeof usePayment>;
