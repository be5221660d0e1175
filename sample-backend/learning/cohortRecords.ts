// Cohorts. The community's creator owns all of them.
import type {
  CohortLesson,
  CohortModule,
  CohortRecord,
  InstallmentPlan,
  LessonFile,
  QuizQuestion,
} from '../../src/api/community/cohortRecords';
import type { PublicOffer } from '../../src/api/community/cohorts';
import { DAY } from '../../src/lib/units';
import type { Member } from '../account/members';
import { refuse } from '../chat/store';
import { isLive, offer, storedOffers } from '../offerings/offers';
import { isCreator, linksOf } from '../offerings/sales';
import type { State } from '../state';
import { certificateOf } from './certificates';
import { progressOf } from './progress';

/** Times are in milliseconds. */
export type CohortPurchase = {
  at: number;
  /** When each paid instalment was paid, by its id. Missing for a payment in full. */
  paidPlans?: Record<string, number>;
  /** Access has ended over unpaid instalments. */
  isLapsed?: boolean;
  /** Ids of the instalments whose buffer announcement was dismissed. */
  seenNudges?: string[];
};

export type KeptCohortLesson = Omit<CohortLesson, 'quiz_obj'> & {
  questions?: (QuizQuestion & { correct_answer: string })[];
};

export type KeptCohortModule = Omit<CohortModule, 'contents'> & { contents: KeptCohortLesson[] };

/** The record without the fields that are computed or depend on who asks. */
export type KeptCohort = Omit<CohortRecord, 'modules' | 'creatorID'> & {
  title: string;
  price: number;
  modules: KeptCohortModule[];
  /** Equal instalments, 30 days apart. Their ids are the cohort's code, "-plan-" and their number. */
  instalments?: { count: number; price: number };
  coupons: (PublicOffer & { isPrivate?: boolean })[];
  /** By member id. */
  buyers: Record<string, CohortPurchase>;
  deviceLimit?: number;
};

/** What members handed in: by member id, then by lesson id. */
export type WorkByMember = Record<string, Record<string, { answers?: string[]; file?: LessonFile }>>;

const PLAN_DAYS = 30;
const BUFFER_DAYS = 5;

export const cohortByCode = ({ cohorts }: State, code: string) =>
  cohorts.find(({ c_url_identifier }) => c_url_identifier === code) ?? refuse(404, 'This cohort is no longer there.');

/** Lists the cohorts' sample coupons on the creator's dashboard. */
export function listCohortCoupons(state: State) {
  for (const { _id, coupons } of state.cohorts) {
    state.offers[_id] = coupons.map(({ isPrivate, ...coupon }) =>
      offer(coupon.code, { ...coupon, view: isPrivate ? 'Private' : 'Public' }),
    );
  }
}

/** Leaves out the coupons that the creator has ended. */
export function liveCohortCoupons(state: State, id: string) {
  const ended = storedOffers(state, id).filter((entry) => !isLive(entry));
  const coupons = state.cohorts.find(({ _id }) => _id === id)?.coupons ?? [];
  return coupons.filter((coupon) => !ended.some(({ _id }) => _id === coupon._id));
}

export const cohortCouponOf = (state: State, id: string, code: string) =>
  liveCohortCoupons(state, id).find((coupon) => coupon.code === code.trim().toUpperCase());

export const lessonsOfCohort = ({ modules }: KeptCohort) => modules.flatMap(({ contents }) => contents);

/** Whether the member has bought it and still has access. */
export const hasCohort = ({ buyers }: KeptCohort, memberId: string) => !!buyers[memberId] && !buyers[memberId].isLapsed;

export function plansOf({ instalments, c_url_identifier }: KeptCohort, purchase?: CohortPurchase): InstallmentPlan[] {
  const now = Date.now();
  return Array.from({ length: instalments?.count ?? 0 }, (_, index) => {
    const _id = `${c_url_identifier}-plan-${index + 1}`;
    const paid_on = purchase?.paidPlans?.[_id];
    const due = (purchase?.at ?? now) + index * PLAN_DAYS * DAY;
    const due_on = due + BUFFER_DAYS * DAY;
    return {
      _id,
      title: `Instalment ${index + 1}`,
      price: instalments?.price,
      is_paid: !!paid_on,
      paid_on,
      due_on_without_buffer: due,
      due_on,
      buffer_days: BUFFER_DAYS,
      number_of_days: PLAN_DAYS,
      show_buffer_days_nudge: !!purchase?.paidPlans && !paid_on && due < now && now < due_on,
      buffer_days_nudge_seen: !!purchase?.seenNudges?.includes(_id),
    };
  });
}

function paymentFields(cohort: KeptCohort, purchase?: CohortPurchase): Partial<CohortRecord> {
  const plans = plansOf(cohort, purchase);
  const scheme = {
    _id: `${cohort.c_url_identifier}-scheme`,
    price: plans.length * (cohort.instalments?.price ?? 0),
    number_of_installments: plans.length,
    period_in_days: plans.length * PLAN_DAYS,
    plans,
  };
  return {
    is_installment_enabled: plans.length > 0,
    installment_data: plans.length ? [scheme] : [],
    ...(purchase && {
      purchased_on: purchase.at,
      payment_type: purchase.paidPlans ? 'INSTALLMENT' : 'FULL_PAYMENT',
      installment_completed: !!purchase.paidPlans && plans.every(({ is_paid }) => is_paid),
    }),
  };
}

const isUnlocked = ({ unlock_type, unlock_after }: KeptCohortModule, boughtAt: number) =>
  Date.now() >= (unlock_type === 'by_days' ? boughtAt + Number(unlock_after) * DAY : Number(unlock_after ?? 0));

function lessonReply(state: State, { questions, ...lesson }: KeptCohortLesson, viewer: Member): CohortLesson {
  const work = state.cohortWork[viewer.id]?.[lesson._id];
  return {
    resources: [],
    ...lesson,
    ...progressOf(state, viewer.id, lesson._id),
    ...(questions && {
      quiz_obj: questions.map(({ correct_answer, ...question }) => question),
      is_attempted: !!work?.answers,
    }),
    user_assignment_data: work?.file,
  };
}

/** Visitors get the lessons' URLs too: the app must not open them. */
export function cohortReply(state: State, kept: KeptCohort, viewer: Member): CohortRecord {
  const { instalments, coupons, buyers, deviceLimit, ...cohort } = kept;
  const purchase = buyers[viewer.id];
  const modules = kept.modules.map((module) => ({
    ...module,
    user_module_unlock_obj: { is_unlocked: !!purchase && isUnlocked(module, purchase.at) },
    contents: module.contents.map((lesson) => lessonReply(state, lesson, viewer)),
  }));
  const lessons = modules.flatMap(({ contents }) => contents);
  const percent = (100 * lessons.filter(({ status }) => status === 'COMPLETED').length) / lessons.length;
  const isCertified = !!cohort.is_certificate_added && percent >= (cohort.get_certificate_percent ?? 20);
  const isOwner = isCreator(state, viewer);
  const sold = Object.keys(buyers).length;
  return {
    ...cohort,
    ...linksOf(state, 'cohort', cohort, viewer),
    ...paymentFields(kept, purchase),
    ...(isCertified && certificateOf(state, cohort._id, viewer.id)),
    ...(isOwner && { c_earnings: { totalEarnings: sold * cohort.price, totalCoursesSoldFromZove: sold } }),
    id: cohort._id,
    creatorID: state.community.createdBy,
    isOwner,
    purchasedFlag: hasCohort(kept, viewer.id),
    is_certificate_generated: isCertified,
    total_lessons: lessons.length,
    duration: lessons.reduce((sum, lesson) => sum + ((lesson.video_obj ?? lesson.audio_obj)?.duration ?? 0), 0),
    modules,
  };
}
