// Channels and groups: record → form → validation → request body.
import type { ChannelRecord } from '@/api/account/channels';
import type { RewardInput } from '@/api/records';
import { firstProblem, problemAt } from '@/components/forms/problems';
import { checkAffiliateReward, rewardOf } from '@/features/selling/reward';
import { isBlank, readInteger, readPrice, textOf } from '@/lib/format/typedNumbers';
import type { ChatChannelData } from '@/platform/chat/client';

import { type Details, detailsOf } from './details';
import { buildPlanList, checkPlans, emptyPricing, type Pricing, pricingOf } from './plans/planList';

/**
 * Plans and reward stay in the form while `isPaid` is false; the check and the request body then
 * skip them, so switching back to paid loses nothing.
 */
export type ChatForm = Details & Pricing & { isPaid: boolean; reward: RewardInput };

export const newChatForm: ChatForm = { ...detailsOf(), isPaid: false, ...emptyPricing, reward: rewardOf() };

/**
 * `isPaid` is set here and not read from the record, so call this only for chats with plans. `||
 * ''` also turns a stored false or 0 of the reward into an empty string.
 */
export const paidChatFormOf = ({ c_n, c_des, c_pic, c_plan_array, affiliateData }: ChannelRecord): ChatForm => ({
  ...detailsOf(c_n, c_des, c_pic),
  isPaid: true,
  ...pricingOf(c_plan_array),
  // These endpoints take empty strings for a reward that was never set.
  reward: {
    ...rewardOf(),
    isActive: affiliateData?.isActive || '',
    affiliationCut: affiliateData?.affiliationCut || '',
  },
});

/**
 * The title is required for free chats too. Plans come before the reward, and neither is looked at
 * unless the chat is paid, so leftover input there can't block a free one.
 */
export function checkChat(form: ChatForm, noun: string, noPrice?: string) {
  if (isBlank(form.title)) return problemAt('title', `Please set ${noun} name`);
  return form.isPaid
    ? (problemAt('plans', checkPlans(form, { noPrice })) ?? problemAt('reward', checkAffiliateReward(form.reward)))
    : undefined;
}

const chatInfo = ({ title, description, logo }: Details) => ({
  channelName: title,
  channelDescription: description || null,
  channelLogo: logo,
});

/**
 * A free chat leaves out the plans and reward altogether instead of sending them empty.
 */
export const newChatBody = (form: ChatForm) =>
  form.isPaid
    ? {
        ...chatInfo(form),
        paymentPeriods: buildPlanList(form),
        channelPaidFlag: true as const,
        affiliateData: form.reward,
      }
    : { ...chatInfo(form), channelPaidFlag: false as const };

/**
 * Carries the same content as a new paid chat under other keys: `title` for `channelName`,
 * `coverPic` for `channelLogo` and `plans` for `paymentPeriods`.
 */
export const paidChatBody = (form: ChatForm, channelID: string) => ({
  title: form.title,
  description: form.description || null,
  coverPic: form.logo,
  plans: buildPlanList(form),
  channelPaidFlag: true as const,
  channelID,
  affiliateData: form.reward,
});

/** A free chat, or one at the legacy single monthly price. */
export type NameForm = Details & {
  isPaid: boolean;
  /**
   * The text as typed; it may be blank or not a number until `checkNameForm` has passed.
   */
  monthlyPrice: string;
  /**
   * The number from the chat's data. `readPrice` gets it together with the typed text.
   */
  storedPrice?: number;
  trialDays: string;
};

type ChatData = Pick<ChatChannelData, 'c_des' | 'c_paid_flag' | 'c_m_price' | 'c_free_a_d'>;

/**
 * A free chat opens with blank price and trial fields even if the data still holds numbers, but
 * `storedPrice` keeps the number. A stored 0 shows as blank as well.
 */
export function nameFormOf(name: string | undefined, logo: string | undefined, data: ChatData): NameForm {
  const { c_des, c_m_price, c_free_a_d } = data;
  const isPaid = !!data.c_paid_flag;
  return {
    ...detailsOf(name, c_des, logo),
    isPaid,
    monthlyPrice: textOf((isPaid && c_m_price) || ''),
    storedPrice: c_m_price,
    trialDays: textOf((isPaid && c_free_a_d) || ''),
  };
}

export function checkNameForm({ title, isPaid, monthlyPrice, trialDays }: NameForm) {
  // Both are read before it is known whether the chat is paid. That does no harm, as the rows that
  // use them require `isPaid`.
  const [price, days] = [readInteger(monthlyPrice), readInteger(trialDays)];
  // Blank and unreadable prices share one message. NaN would slip through the range rows below,
  // because NaN < 5 and NaN > 5000 are both false. The limits themselves are allowed: 5 and 5000
  // pass, 4 and 5001 don't. For the days the range is negated instead, so that NaN is refused;
  // `days < 0 || days > 30` would let it pass.
  const hasNoPrice = isBlank(monthlyPrice) || Number.isNaN(price);
  return firstProblem<NameForm>(
    [!title && 'title', 'Please set name'],
    [isPaid && hasNoPrice && 'monthlyPrice', 'Please set monthly access price'],
    [isPaid && !(days >= 0 && days <= 30) && 'trialDays', 'Maximum allowed free access period is 30 days!'],
    [isPaid && price < 5 && 'monthlyPrice', 'Access price can not be less than ₹5'],
    [isPaid && price > 5000 && 'monthlyPrice', 'Access price can not be more than ₹5000'],
  );
}

/** The price once it was saved, without the decimals that were typed. */
export function savedPrice(form: NameForm) {
  // Reads the price with the same arguments as `nameBody`, so the field shows what was sent. A
  // result of 0 becomes a blank field.
  const storedPrice = readPrice(form.monthlyPrice, form.storedPrice);
  return { monthlyPrice: textOf(storedPrice || ''), storedPrice };
}

/**
 * A price or trial that reads as 0 or NaN is sent as null, so a trial of "0" and a blank one look
 * the same in the request.
 */
export const nameBody = (form: NameForm, channelID: string) => ({
  updateType: 'updateNameDescription' as const,
  channelID,
  ...chatInfo(form),
  channelPaidFlag: form.isPaid,
  channelMonthlyPrice: readPrice(form.monthlyPrice, form.storedPrice) || null,
  channelFreePeriod: readInteger(form.trialDays) || null,
  paymentMode: 'monthly' as const,
  channelOneTimePrice: null,
});
