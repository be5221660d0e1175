import type { LockedMessageRecord, LockedMessageRequest } from '@/api/account/lockedMessages';
import type { RewardInput } from '@/api/records';
import { firstProblem, type Problem, problemAt } from '@/components/forms/problems';
import { appConfig } from '@/config/app';
import { checkAffiliateReward, rewardOf } from '@/features/selling/reward';
import { convertToLocalString } from '@/lib/format/numbers';
import { isBlank, readInteger, readPrice, textOf, type Typed } from '@/lib/format/typedNumbers';

import { PERIODS, WEEK } from '../../periods';
import { type Attachments, attachmentsOf, checkContent } from '../attachments/attachmentRules';

export type MessageForm = {
  teaser: string;
  price: string;
  storedPrice?: Typed;
  /** Null while an edited message has never had a text. */
  text: string | null;
  attachments: Attachments;
  expires: boolean;
  period: number;
  becomesPublic: boolean;
  reward: RewardInput;
};

export const SEND_FAILED = 'Unable to send locked message. Please try again later!';

const NOW = { label: 'Now', value: 0 };

export const emptyForm: MessageForm = {
  teaser: '',
  price: '',
  text: '',
  attachments: attachmentsOf({}),
  expires: false,
  period: WEEK,
  becomesPublic: false,
  reward: rewardOf(),
};

/** Saving starts the period anew, so an expired message opens with "Now" and stays expired. */
const periodOf = ({ messageExpired, expire_message_period }: LockedMessageRecord) =>
  messageExpired ? NOW.value : (expire_message_period ?? WEEK);

export function formOf(record: LockedMessageRecord): MessageForm {
  const expires = !!record.expire_message_flag;
  const { isActive, affiliationCut } = record.affiliateData ?? {};
  return {
    teaser: record.visible_message_flag ? textOf(record.visible_message_text) : '',
    price: textOf(record.locked_message_price || ''),
    storedPrice: record.locked_message_price,
    text: record.locked_message_text || null,
    attachments: attachmentsOf(record),
    expires,
    period: expires ? periodOf(record) : WEEK,
    becomesPublic: expires && !!record.expire_message_public_flag,
    // Values that the record lacks stay undefined, so the request omits them.
    reward: { isActive, affiliationCut, discountType: 'percentage' } as RewardInput,
  };
}

type Check = (form: MessageForm) => Problem<MessageForm> | undefined;

const checkPrice: Check = ({ price }) => {
  const { MIN_PRICE, MAX_PRICE } = appConfig.OFFERING;
  const amount = readInteger(price);
  return firstProblem<MessageForm>(
    [price && isBlank(price) ? 'price' : false, 'Please enter view price'],
    [!(amount >= MIN_PRICE) && 'price', `View price can not be less than ₹${convertToLocalString(MIN_PRICE)}`],
    [amount > MAX_PRICE && 'price', `View price can not be more than ₹${convertToLocalString(MAX_PRICE)}`],
  );
};

const checkTeaser =
  (problem: string): Check =>
  ({ teaser }) =>
    problemAt('teaser', isBlank(teaser) ? problem : undefined);

const checkLocked: Check = ({ text, attachments }) => problemAt('text', checkContent(text, attachments));
const checkReward: Check = ({ reward }) => problemAt('reward', checkAffiliateReward(reward));

/** How sending and editing differ. */
export const modes = {
  SendLockedMessage: {
    title: 'Send Locked Message',
    checks: [checkTeaser('Please enter teaser text.'), checkPrice, checkLocked, checkReward],
    periods: PERIODS,
  },
  EditLockedMessage: {
    title: 'Edit Locked Message',
    checks: [checkPrice, checkLocked, checkTeaser('Please attach a visible message!'), checkReward],
    periods: [NOW, ...PERIODS],
  },
};

export type Mode = keyof typeof modes;

/** Returns the first problem, if any. */
export const checkForm = (mode: Mode, form: MessageForm) =>
  modes[mode].checks.map((check) => check(form)).find(Boolean);

export function periodOptions(mode: Mode, loaded: number) {
  const { periods } = modes[mode];
  return periods.some(({ value }) => value === loaded) ? periods : [{ label: 'Unchanged', value: loaded }, ...periods];
}

const orNull = <Entry>(list: Entry[]) => (list.length ? list : null);

export const requestOf = ({ attachments, ...form }: MessageForm): LockedMessageRequest => ({
  messagePrice: readPrice(form.price, form.storedPrice),
  messageText: form.text,
  imagesArray: orNull(attachments.image),
  fileArray: orNull(attachments.file),
  videoArray: orNull(attachments.video),
  audioArray: orNull(attachments.audio),
  visibleMessageAttachedFlag: true,
  visibleMessageText: form.teaser,
  isSwitchExpire: form.expires,
  isSwitchExpirePublic: form.becomesPublic,
  expiryPeriod: form.period,
  affiliateData: form.reward,
});
