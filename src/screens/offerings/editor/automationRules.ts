// WhatsApp and Telegram groups and chats: record → form → validation → request body.
import type { AutomationGroupRecord, AutomationKind } from '@/api/account/automationGroups';
import type { Faq, RewardInput } from '@/api/records';
import { problemAt } from '@/components/forms/problems';
import { checkFaqs, faqsOf, faqsToSend } from '@/features/selling/faqInput';
import { checkAffiliateReward, rewardOf } from '@/features/selling/reward';
import { isBlank } from '@/lib/format/typedNumbers';

import { type Details, detailsOf } from './details';
import {
  buildPlanList,
  checkOneTimePrice,
  checkPlans,
  emptyPricing,
  OUT_OF_RANGE,
  type Pricing,
  pricingOf,
} from './plans/planList';

/**
 * Shared by three of the kinds below. A chat spells out its own texts, as its wording differs
 * throughout.
 */
const group = {
  noun: 'group',
  titlePlaceholder: 'Group name',
  descriptionHint: 'Provide a description about your group which helps a user in purchasing your subscription',
  noTitle: 'Please set channel name',
};

/**
 * `satisfies` makes the type check fail when a known kind has no entry, yet keeps the exact type
 * of each entry for the lookup.
 */
const automationKinds = {
  whatsapp_group: { ...group, name: 'WhatsApp group', newHeader: 'New WhatsApp Group', header: 'Edit WhatsApp Group' },
  telegram_group: { ...group, name: 'Telegram group', newHeader: 'New Telegram Group', header: 'Edit Telegram Group' },
  telegram_channel: {
    ...group,
    name: 'Telegram channel',
    newHeader: 'New Telegram Channel',
    header: 'Edit Telegram  Channel',
  },
  whatsapp_chat: {
    noun: 'chat',
    titlePlaceholder: 'Chat service title',
    descriptionHint: 'Provide a description about your chat service which helps a user in purchasing your subscription',
    noTitle: 'Please set chat service title',
    name: 'WhatsApp chat',
    newHeader: 'New WhatsApp Chat',
    header: 'Edit WhatsApp Chat',
  },
} satisfies Record<AutomationKind, object>;

/** The backend may know kinds that this version doesn't; they get the group form without a header. */
export const automationTexts = (kind: AutomationKind) =>
  automationKinds[kind] ?? { ...automationKinds.whatsapp_group, header: '' };

/** The fields that automation groups and webinars share. Only a chat shows the two texts; all send them back. */
export type RequestForm = Details & { welcomeMessage: string; prefix: string; reward: RewardInput; faqs: Faq[] };

/**
 * Just the four fields that are read, so that records of other offerings fit as long as they have
 * these.
 */
type SharedRecord = Pick<AutomationGroupRecord, 'c_welcome_msg' | 'c_prefix' | 'affiliateData' | 'faqs'>;

/**
 * Without a record the texts are empty and the reward and faqs are whatever their helpers give for
 * undefined, which is how the blank form is made. Missing or null texts become '' because the
 * inputs work with strings.
 */
export const requestFormOf = (details: Details, record: SharedRecord = {}): RequestForm => ({
  ...details,
  welcomeMessage: record.c_welcome_msg ?? '',
  prefix: record.c_prefix ?? '',
  reward: rewardOf(record.affiliateData),
  faqs: faqsOf(record.faqs),
});

/**
 * Reverses `requestFormOf` for the texts: a null prefix opens as '' and is sent as null again.
 * Only the empty string becomes null; a text of spaces is sent as it is.
 */
export const requestBody = ({ title, description, welcomeMessage, prefix, reward, faqs }: RequestForm) => ({
  title,
  description: description || null,
  channelWelcomeMessage: welcomeMessage || null,
  channelPrefix: prefix || null,
  affiliateData: reward,
  faqs: faqsToSend(faqs),
});

export type AutomationForm = RequestForm & Pricing;

/**
 * Built once when the module loads and shared by each new form, so it must be copied and not
 * mutated.
 */
export const newAutomationForm: AutomationForm = { ...requestFormOf(detailsOf()), ...emptyPricing };

/**
 * The original list is used only if the group was bought and the list is present. An empty
 * original list still wins over `c_plan_array`, since an empty array is truthy.
 */
export const automationFormOf = (record: AutomationGroupRecord): AutomationForm => ({
  ...requestFormOf(detailsOf(record.c_n, record.c_des, record.c_pic), record),
  // If the owner has also bought the group, `c_plan_array` holds only the bought plans.
  ...pricingOf((record.isPurchased && record.c_plan_array_original) || record.c_plan_array, {
    hidesUnsaved: true,
  }),
});

/**
 * `??` stops at the first problem, so a wrong faq is reported only once the reward is in order.
 */
const checkRewardAndFaqs = ({ reward, faqs }: RequestForm) =>
  problemAt('reward', checkAffiliateReward(reward)) ?? problemAt('faqs', checkFaqs(faqs));

/**
 * A blank title hides a problem with the price until the title is filled in. The kind matters only
 * for the wording.
 */
const checkTitleAndOneTimePrice = (form: AutomationForm, kind: AutomationKind) =>
  isBlank(form.title)
    ? problemAt('title', automationTexts(kind).noTitle)
    : problemAt('oneTimePrice', checkOneTimePrice(form));

/**
 * Plans are checked last here but before the reward and faqs when editing. With both a bad plan
 * and a bad reward, a new form reports the reward and an edited one the plan. A new form also
 * brings its own texts for a missing price or number of days.
 */
export const checkNewAutomation = (form: AutomationForm, kind: AutomationKind) =>
  checkTitleAndOneTimePrice(form, kind) ??
  checkRewardAndFaqs(form) ??
  problemAt('plans', checkPlans(form, { noPrice: OUT_OF_RANGE, noDays: 'Please set number of days greater than 0' }));

export const checkEditedAutomation = (form: AutomationForm, kind: AutomationKind) =>
  checkTitleAndOneTimePrice(form, kind) ?? problemAt('plans', checkPlans(form)) ?? checkRewardAndFaqs(form);

/**
 * The picture is called `logo` in the form but `coverPic` in this request, and is null if there is
 * none. `as const` keeps the flag's type at `true` instead of boolean.
 */
export const automationBody = (form: AutomationForm) => ({
  ...requestBody(form),
  channelPaidFlag: true as const,
  coverPic: form.logo,
  plans: buildPlanList(form, { channelTrialPeriod: 0 }),
});
