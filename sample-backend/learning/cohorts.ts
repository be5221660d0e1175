/*
 * Answers the cohort requests of the sample backend and serves the cohort checkout, reading and
 * changing the shared state directly. Quiz answers and assignment files go into a record per
 * member and lesson; quiz results are not stored but worked out from those answers whenever they
 * are asked for. The checkout prices either the whole cohort or the chosen instalments, and
 * records the purchase only when `complete` is called.
 */
import type { QuizResult } from '../../src/api/community/cohorts';
import type { Call, CommunityAnswers } from '../answer';
import { refuse } from '../chat/store';
import { couponFor } from '../offerings/offers';
import { checkoutPage } from '../pages';
import {
  cohortByCode,
  cohortCouponOf,
  cohortReply,
  lessonsOfCohort,
  liveCohortCoupons,
  plansOf,
} from './cohortRecords';
import { checkDeviceLimit } from './courseRecords';

/**
 * Creates the member's record on first use and returns the one inside the state, so callers can
 * assign to it directly.
 */
const workOf = ({ state, member }: Call) => (state.cohortWork[member().id] ??= {});

function quizResult(lessonId: string, call: Call): QuizResult {
  const given = workOf(call)[lessonId]?.answers ?? refuse(404, "You haven't taken this quiz.");
  // An id that matches no lesson, or a lesson without questions, gives an empty list and so a
  // result of 0 out of 0.
  const { questions = [] } = call.state.cohorts.flatMap(lessonsOfCohort).find(({ _id }) => _id === lessonId) ?? {};
  return {
    answers: questions.map(({ correct_answer }, index) => ({
      answer: given.slice(index, index + 1),
      quiz_obj: { correct_answer },
    })),
    user_quiz_data: {
      correct_answer_count: questions.filter(({ correct_answer }, index) => correct_answer === given[index]).length,
      total_questions: questions.length,
    },
  };
}

export const cohortAnswers: CommunityAnswers = {
  fetchCohort({ refCode }, { state, member }) {
    const cohort = cohortByCode(state, refCode);
    checkDeviceLimit(state, cohort.deviceLimit);
    return cohortReply(state, cohort, member());
  },

  getAllPublicOfferings({ offering_id, include_installment_offers }, { state }) {
    const coupons = liveCohortCoupons(state, offering_id);
    return {
      data: coupons.filter(
        ({ type, isPrivate }) => !isPrivate && (type === 'ZoveCourseOffer' || include_installment_offers),
      ),
    };
  },

  updateBufferNudgeSeen(_body, { state, member, path }) {
    const planId = path.split('/').at(-1)!;
    // Cutting off the ending turns 'stock-picking-plan-2' into the link code 'stock-picking'.
    // Someone who hasn't bought the cohort has no purchase to mark, and the request still
    // succeeds.
    const purchase = cohortByCode(state, planId.replace(/-plan-\d+$/, '')).buyers[member().id];
    if (purchase) (purchase.seenNudges ??= []).push(planId);
    return {};
  },

  submitQuiz({ content_id, answers }, call) {
    // A skipped question is stored as an empty text, not dropped, so later answers keep the index
    // of their question. A new submission replaces the earlier one.
    workOf(call)[content_id] = { answers: answers.map(({ answer }) => answer[0] ?? '') };
    return { data: quizResult(content_id, call) };
  },

  getQuizResult: ({ contentId }, call) => ({ data: quizResult(contentId, call) }),

  submitAssign({ content_id, submission: { file_name, file_url } }, call) {
    workOf(call)[content_id] = { file: { file_name, file_url } };
    return {};
  },
};

export const cohortCheckout = checkoutPage(({ state, member, url: { pathname, searchParams: query } }) => {
  const cohort = cohortByCode(state, pathname.split('/').at(-1)!);
  const code = query.get('code') ?? '';
  const coupon = cohortCouponOf(state, cohort._id, code) ?? couponFor(state, cohort._id, code);
  const chosen = query.get('installment_id') ? (query.get('installment_plan_ids') ?? '').split(',') : [];
  const plans = plansOf(cohort).filter(({ _id }) => chosen.includes(_id));

  // A coupon with a plan_id changes only that plan. A flat amount without one is spread by price:
  // STEADY takes 300 × 999 / 5499, about 54.50, off an instalment of 999, and the full 300 off the
  // whole cohort.
  function priceOf({ _id, price = 0 }: { _id: string; price?: number }) {
    if (!coupon || (coupon.plan_id && coupon.plan_id !== _id)) return price;
    const { discount_percentage: percent, discounted_price: flat = 0 } = coupon;
    return Math.max(
      0,
      price - (percent ? (price * percent) / 100 : flat * (coupon.plan_id ? 1 : price / cohort.price)),
    );
  }
  // With no matching plan the cohort itself is the single item, which works because it has an _id
  // and a price too.
  const net = (plans.length ? plans : [cohort]).reduce((sum, item) => sum + priceOf(item), 0);

  // The 18 percent goes on top of the discounted sum: 999 with SAVE10 is 899.10, shown as
  // ₹1060.94.
  return {
    title: cohort.title,
    price: `₹${(net * (cohort.is_gst_needed_explicitly ? 1.18 : 1)).toFixed(2)}`,
    complete() {
      const before = cohort.buyers[member().id];
      const paid = Object.fromEntries(plans.map(({ _id }) => [_id, Date.now()]));
      // Keeps the first purchase date and adds the new plans to those already paid. Paying in full
      // leaves paidPlans undefined. As the record is built anew, isLapsed and seenNudges are not
      // carried over.
      cohort.buyers[member().id] = {
        at: before?.at ?? Date.now(),
        paidPlans: plans.length ? { ...before?.paidPlans, ...paid } : undefined,
      };
    },
  };
});
