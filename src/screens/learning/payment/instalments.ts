// The state of instalments at a given time. All times are in milliseconds.
import type { CohortRecord, InstallmentPlan } from '@/api/community/cohortRecords';
import { parseTime } from '@/lib/format/time';
import { getOrdinal } from '@/lib/format/words';
import { DAY, HOUR, MINUTE } from '@/lib/units';

import { paysInInstalments } from '../cohort/cohortRules';

export const schemeOf = (cohort: CohortRecord) => cohort.installment_data?.[0];

export const schemeIdOf = (cohort: CohortRecord) => schemeOf(cohort)?._id || schemeOf(cohort)?.installment_id || '';

export const plansOf = (cohort: CohortRecord) => schemeOf(cohort)?.plans ?? [];

export const nextPlanOf = (cohort: CohortRecord) => plansOf(cohort).find(({ is_paid }) => !is_paid);

/** Whether the member is paying in instalments and has some left to pay. */
export const owesInstalments = (cohort: CohortRecord) =>
  paysInInstalments(cohort) && plansOf(cohort).length > 0 && !cohort.installment_completed;

/** Whether the member lost access over unpaid instalments. Paying those brings it back, so the cohort isn't for sale. */
export const isSuspended = (cohort: CohortRecord) =>
  !cohort.purchasedFlag && !!cohort.purchased_on && cohort.payment_type === 'INSTALLMENT' && !!nextPlanOf(cohort);

/** Whether the viewer would have to buy the cohort, also anew after a purchase that has ended. */
export const isProspect = (cohort: CohortRecord) => !cohort.purchasedFlag && !isSuspended(cohort);

export const overdueOf = (plans: InstallmentPlan[], now: number) =>
  plans.filter(({ is_paid, due_on = Infinity }) => !is_paid && due_on <= now);

/** "5th Mar", or "5th Mar, 2024"; "-" if the time is missing. */
export function dateText(time: number | string | undefined, withYear = false) {
  const day = parseTime(time);
  return day ? `${getOrdinal(day.date())} ${day.format(withYear ? 'MMM, YYYY' : 'MMM')}` : '-';
}

export function statusOf(plan: InstallmentPlan, now: number) {
  const { due_on: bufferEnd = Infinity, due_on_without_buffer: due = bufferEnd } = plan;
  if (plan.is_paid) return 'Paid';
  if (now < due) return 'Upcoming';
  return now > due && now < bufferEnd ? 'Buffer' : 'Overdue';
}

export type StepState = 'paid' | 'current' | 'buffer' | 'upcoming' | 'overdue';

/** The stepper's view of an instalment. The first one is due at purchase, whatever its dates. */
export function stepOf(
  plans: InstallmentPlan[],
  plan: InstallmentPlan,
  now: number,
): { state: StepState; line: string } {
  const status = statusOf(plan, now);
  const date = dateText(plan.due_on);
  if (status === 'Paid') return { state: 'paid', line: `Paid on ${dateText(plan.paid_on)}` };
  if (plan === plans[0]) return { state: 'current', line: 'Today' };
  if (status === 'Buffer') return { state: 'buffer', line: `Buffer Unlocked. Due on ${date}` };
  if (now > (plan.due_on ?? Infinity)) {
    return { state: 'overdue', line: `${plan.buffer_days ? 'Buffer expired. ' : ''}Overdue since ${date}` };
  }
  const isNext = status === 'Upcoming' && plan === plans.find(({ is_paid }) => !is_paid);
  return { state: isNext ? 'current' : 'upcoming', line: `Due on ${date}` };
}

/** The three steps around the next instalment. */
export function collapsedSteps(plans: InstallmentPlan[]) {
  const start = Math.max(0, plans.findIndex(({ is_paid }) => !is_paid) - 1);
  return plans.slice(start, start + 3);
}

/** The chosen ids for a new record: all overdue instalments if there are several, else those still unpaid. */
export function choiceFor(plans: InstallmentPlan[], chosenIds: string[], now: number) {
  const overdue = overdueOf(plans, now);
  if (overdue.length > 1) return overdue.map(({ _id }) => _id);
  return chosenIds.filter((id) => plans.some(({ _id, is_paid }) => _id === id && !is_paid));
}

/** Instalments leave the choice from its end only, and the first always stays. */
export function toggleChoice(chosenIds: string[], id: string) {
  if (!chosenIds.includes(id)) return [...chosenIds, id];
  return chosenIds.length > 1 && chosenIds.at(-1) === id ? chosenIds.slice(0, -1) : chosenIds;
}

const REMINDERS = {
  Upcoming: 'Pay instalment now to ensure uninterrupted access.',
  Buffer: 'Buffer period unlocked! Please pay your due instalment.',
  Overdue: 'Please pay your due instalment.',
};

/** Undefined until a week before the due date. */
export function reminderOf(plan: InstallmentPlan, now: number) {
  const status = statusOf(plan, now);
  if (status === 'Paid' || (plan.due_on_without_buffer ?? Infinity) - now > 7 * DAY) return undefined;
  return { message: REMINDERS[status], isLate: status !== 'Upcoming' };
}

/** The time left until the due date, or after it until the end of the buffer, as in "2d:5h:7m". */
export function timeLeft({ due_on_without_buffer: due = 0, due_on = 0 }: InstallmentPlan, now: number) {
  const left = Math.max(0, (now < due ? due : due_on) - now);
  return `${Math.floor(left / DAY)}d:${Math.floor((left % DAY) / HOUR)}h:${Math.floor((left % HOUR) / MINUTE)}m`;
}

/** The instalment whose buffer period the backend wants announced. Only the first flagged one counts. */
export function announcedPlanOf(cohort: CohortRecord) {
  const plan = plansOf(cohort).find(({ show_buffer_days_nudge }) => show_buffer_days_nudge === true);
  return plan?._id && !plan.buffer_days_nudge_seen ? plan : undefined;
}

export function bufferText({ due_on = 0 }: InstallmentPlan, now: number) {
  // `now` is rounded down to the minute.
  const minutes = Math.floor((due_on - now) / MINUTE);
  const days = Math.max(0, Math.ceil((minutes * MINUTE) / DAY));
  return `You now have access to this cohort for ${days} ${days > 1 ? 'days' : 'day'}, to avoid losing access pay your due instalment now`;
}
