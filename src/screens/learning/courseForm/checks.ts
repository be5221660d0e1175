import { appConfig } from '@/config/app';
import { checkAffiliateReward, rewardOf } from '@/features/selling/reward';
import { convertToLocalString } from '@/lib/format/numbers';
import { isBlank, readAmount } from '@/lib/format/typedNumbers';

import { GST_FACTOR } from '../course/coursePrices';
import type { CourseForm } from './courseForm';

type Check = (form: CourseForm, isNew: boolean) => string | undefined;

const { MIN_PRICE, MAX_PRICE } = appConfig.OFFERING;

const checkDetails: Check = ({ introUrl: { type, url, imageUrl }, title, description }) => {
  if (isBlank(imageUrl) || (type === 'intro_video' && isBlank(url))) return 'Please upload a trailer or cover photo.';
  if (isBlank(title)) return 'Please set course title.';
  if (isBlank(description)) return 'Please set course description.';
};

const checkLanguage: Check = ({ language, otherLanguage }, isNew) => {
  if (language !== 'other') return undefined;
  if (isBlank(otherLanguage)) return 'Please set course language.';
  if (!isNew) return undefined;
  if (!Number.isNaN(Number(otherLanguage))) return 'Course language can not be a number';
  if (otherLanguage.trim().length > 15) return "Course language can't be of more than 15 character.";
};

const checkLessons: Check = ({ lessons }) => {
  for (const [index, { title, description, videoUrl, fileUrl }] of lessons.entries()) {
    if (!title) return `Please set title for lesson ${index + 1}.`;
    if (!description) return `Please set description for lesson ${index + 1}.`;
    if (!videoUrl && !fileUrl) return `Please upload either a video or a file or both for lesson ${index + 1}.`;
  }
};

const checkValidity: Check = ({ validity }) => {
  if (!validity?.isOn) return undefined;
  const { period, days } = validity;
  if (!period || (period === 'Custom' && !days)) return 'Please enter course validity.';
  if (period === 'Custom' && !(Number(days) >= 1 && Number(days) <= 3650)) {
    return 'course validity should be between 1 to 3650 days.';
  }
};

const checkFee: Check = ({ price, is_gst_needed_explicitly: hasGst }) => {
  const fee = readAmount(price);
  const isAllowed = (amount: number) => amount >= MIN_PRICE && amount <= MAX_PRICE;
  const range = `should be in between ₹${convertToLocalString(MIN_PRICE)} to ₹${convertToLocalString(MAX_PRICE)}.`;
  if (isBlank(price)) return 'Please set course fee.';
  if (Number.isNaN(fee)) return 'course fee should be a number.';
  if (!isAllowed(fee)) return `course fee ${range}`;
  if (hasGst && !isAllowed(fee * GST_FACTOR)) return `Course fee ${range}`;
};

/** The first FAQ is optional, and is checked last. */
const checkFaqs: Check = ({ faqs: [first, ...others] }) => {
  for (const [index, { que, ans }] of others.entries()) {
    if (isBlank(que)) return `Please set question for faq ${index + 2}`;
    if (isBlank(ans)) return `Please set answer for faq ${index + 2}`;
  }
  if (!isBlank(first?.que) && isBlank(first?.ans)) return 'Please set answer for faq 1';
};

export const rewardInputOf = ({ reward: { isActive = false, affiliationCut = '' } }: CourseForm) => ({
  ...rewardOf(),
  isActive,
  affiliationCut,
});

const checkReward: Check = (form) => checkAffiliateReward(rewardInputOf(form));

const CHECKS = [checkDetails, checkLanguage, checkLessons, checkValidity, checkFee, checkFaqs, checkReward];

/** Returns the message of the first check that fails. */
export const validateCourse: Check = (form, isNew) => CHECKS.map((check) => check(form, isNew)).find(Boolean);
