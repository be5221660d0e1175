// Webinars: record → form → validation → request body.
import dayjs from 'dayjs';

import type { WebinarRecord } from '@/api/account/webinars';
import { atTimeOfDay } from '@/components/forms/dateValue';
import { problemAt } from '@/components/forms/problems';
import { appConfig } from '@/config/app';
import { checkFaqs } from '@/features/selling/faqInput';
import { checkAffiliateReward } from '@/features/selling/reward';
import { convertToLocalString } from '@/lib/format/numbers';
import { isBlank, readAmount, textOf, ungrouped } from '@/lib/format/typedNumbers';

import { requestBody, type RequestForm, requestFormOf } from './automationRules';
import { detailsOf } from './details';

export type Availability = 'free_for_premium_users' | 'only_for_premium_members' | 'available_for_all_users';

export type WebinarForm = RequestForm & {
  /** Only the date counts of `day`, and only the hour and minute of `time`. */
  day: Date | null;
  time: Date | null;
  /** While no other start is picked, it isn't validated, and is sent back to the millisecond. */
  storedStart: Date | null;
  availability: Availability | null;
  fee: string | null;
  perks: string[];
};

export const newWebinarForm: WebinarForm = {
  ...requestFormOf(detailsOf()),
  day: null,
  time: null,
  storedStart: null,
  availability: 'free_for_premium_users',
  fee: null,
  perks: [''],
};

function availabilityOf(state: WebinarRecord['state'], hasChoice: boolean): Availability | null {
  if (state?.free_for_premium_users) return 'free_for_premium_users';
  if (state?.available_for_all_users) return 'available_for_all_users';
  if (!state?.only_for_premium_members && !state?.is_free) return null;
  // Without the choice, the form could never put the webinar on sale again.
  return hasChoice ? 'only_for_premium_members' : 'free_for_premium_users';
}

/** `hasChoice` is true where the creator can choose who takes part. Elsewhere a webinar always has a fee. */
export function webinarFormOf(record: WebinarRecord, hasChoice: boolean): WebinarForm {
  const start = record.date && dayjs(record.date).isValid() ? dayjs(record.date).toDate() : null;
  return {
    ...requestFormOf(detailsOf(record.title, record.description, record.pic), record),
    day: start && atTimeOfDay(start, start),
    time: start && atTimeOfDay(start, start),
    storedStart: start,
    availability: availabilityOf(record.state, hasChoice),
    fee: textOf(record.fees) || null,
    perks: record.perks?.length ? record.perks : [''],
  };
}

export const needsFee = ({ availability }: WebinarForm) => availability !== 'only_for_premium_members';

function startOf({ day, time, storedStart }: WebinarForm) {
  const picked = atTimeOfDay(day!, time!);
  const isStored = storedStart && dayjs(storedStart).isSame(picked, 'minute');
  return { start: isStored ? storedStart : picked, isStored };
}

function checkStart(form: WebinarForm, now: Date) {
  const { day, time } = form;
  if (!day) return problemAt('day', ' Please add start date of webinar');
  if (!time) return problemAt('time', ' Please add start time of webinar');
  const { start, isStored } = startOf(form);
  if (!isStored && dayjs(start).isBefore(now, 'minute'))
    return problemAt('time', ' Webinar Time should be future time.');
}

const { WEBINAR_MIN_PRICE, MAX_PRICE } = appConfig.OFFERING;
const FEE_RANGE = `₹${convertToLocalString(WEBINAR_MIN_PRICE)} to ₹${convertToLocalString(MAX_PRICE)}`;

const checkTitle = ({ title }: WebinarForm) =>
  problemAt('title', isBlank(title) ? 'Please set webinar title' : undefined);

const checkFeeIsSet = (form: WebinarForm) =>
  problemAt('fee', needsFee(form) && !form.fee ? ` Please add webinar price range ${FEE_RANGE}` : undefined);

function checkFeeAndLists(form: WebinarForm) {
  const fee = readAmount(form.fee);
  const isInRange = fee >= WEBINAR_MIN_PRICE && fee <= MAX_PRICE;
  if (needsFee(form) && !isInRange) return problemAt('fee', `Webinar price should be in range ${FEE_RANGE}`);
  if (form.perks.length > 1 && form.perks.some(isBlank))
    return problemAt('perks', ' Please enter all perks or remove the blank ones');
  return problemAt('faqs', checkFaqs(form.faqs)) ?? problemAt('reward', checkAffiliateReward(form.reward));
}

export const checkNewWebinar = (form: WebinarForm, now = new Date()) =>
  checkTitle(form) ?? checkStart(form, now) ?? checkFeeIsSet(form) ?? checkFeeAndLists(form);

export const checkEditedWebinar = (form: WebinarForm, now = new Date()) =>
  checkTitle(form) ?? checkFeeIsSet(form) ?? checkStart(form, now) ?? checkFeeAndLists(form);

/** For a form that has passed validation. */
export const webinarBody = (form: WebinarForm) => ({
  ...requestBody(form),
  pic: form.logo,
  date: startOf(form).start.toISOString(),
  fees: ungrouped(form.fee),
  perks: form.perks.filter((perk) => !isBlank(perk)),
  state: {
    free_for_premium_users: form.availability === 'free_for_premium_users',
    available_for_all_users: form.availability === 'available_for_all_users',
    only_for_premium_members: !needsFee(form),
    is_free: !needsFee(form),
  },
});
