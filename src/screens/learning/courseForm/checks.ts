import type { CourseIntro } from '@/api/account/courses';
import { firstProblem, type Problem, problemAt } from '@/components/forms/problems';
import { appConfig } from '@/config/app';
import { checkAffiliateReward, rewardOf } from '@/features/selling/reward';
import { convertToLocalString } from '@/lib/format/numbers';
import { isBlank, readAmount } from '@/lib/format/typedNumbers';

import { GST_FACTOR } from '../course/coursePrices';
import type { CourseForm } from './courseForm';

type FieldCheck = Parameters<typeof firstProblem<CourseForm>>[number];
type Check = (form: CourseForm, isNew: boolean) => Problem<CourseForm> | undefined;

const { MIN_PRICE, MAX_PRICE } = appConfig.OFFERING;

/** A trailer can lack a picture. */
const hasIntro = ({ type, url, imageUrl }: CourseIntro) =>
  !isBlank(url) || (type !== 'intro_video' && !isBlank(imageUrl));

const checkDetails: Check = ({ introUrl, title, description }) =>
  firstProblem<CourseForm>(
    [!hasIntro(introUrl) && 'introUrl', 'Please upload a trailer or cover photo.'],
    [isBlank(title) && 'title', 'Please set course title.'],
    [isBlank(description) && 'description', 'Please set course description.'],
  );

const checkLanguage: Check = ({ language, otherLanguage }, isNew) =>
  language === 'other'
    ? firstProblem<CourseForm>(
        [isBlank(otherLanguage) && 'otherLanguage', 'Please set course language.'],
        [isNew && !Number.isNaN(Number(otherLanguage)) && 'otherLanguage', 'Course language can not be a number'],
        [
          isNew && otherLanguage.trim().length > 15 && 'otherLanguage',
          "Course language can't be of more than 15 character.",
        ],
      )
    : undefined;

const checkLessons: Check = ({ lessons }) =>
  firstProblem<CourseForm>(
    ...lessons.flatMap(({ key, title, description, videoUrl, fileUrl }, index): FieldCheck[] => [
      [!title && `lessons.${key}.title`, `Please set title for lesson ${index + 1}.`],
      [!description && `lessons.${key}.description`, `Please set description for lesson ${index + 1}.`],
      [
        !videoUrl && !fileUrl && `lessons.${key}`,
        `Please upload either a video or a file or both for lesson ${index + 1}.`,
      ],
    ]),
  );

const checkValidity: Check = ({ validity }) => {
  if (!validity?.isOn) return undefined;
  const { period, days } = validity;
  const isCustom = period === 'Custom';
  return firstProblem<CourseForm>(
    [!period && 'validity', 'Please enter course validity.'],
    [isCustom && !days && 'validity.days', 'Please enter course validity.'],
    [
      isCustom && !(Number(days) >= 1 && Number(days) <= 3650) && 'validity.days',
      'course validity should be between 1 to 3650 days.',
    ],
  );
};

const checkFee: Check = ({ price, is_gst_needed_explicitly: hasGst }) => {
  const fee = readAmount(price);
  const isAllowed = (amount: number) => amount >= MIN_PRICE && amount <= MAX_PRICE;
  const range = `should be in between ₹${convertToLocalString(MIN_PRICE)} to ₹${convertToLocalString(MAX_PRICE)}.`;
  return firstProblem<CourseForm>(
    [isBlank(price) && 'price', 'Please set course fee.'],
    [Number.isNaN(fee) && 'price', 'course fee should be a number.'],
    [!isAllowed(fee) && 'price', `course fee ${range}`],
    [hasGst && !isAllowed(fee * GST_FACTOR) && 'price', `Course fee ${range}`],
  );
};

/** The first FAQ is optional, and is checked last. */
const checkFaqs: Check = ({ faqs: [first, ...others] }) =>
  firstProblem<CourseForm>(
    ...others.flatMap(({ que, ans }, index): FieldCheck[] => [
      [isBlank(que) && `faqs.${index + 1}.que`, `Please set question for faq ${index + 2}`],
      [isBlank(ans) && `faqs.${index + 1}.ans`, `Please set answer for faq ${index + 2}`],
    ]),
    [!isBlank(first?.que) && isBlank(first?.ans) && 'faqs.0.ans', 'Please set answer for faq 1'],
  );

export const rewardInputOf = ({ reward: { isActive = false, affiliationCut = '' } }: CourseForm) => ({
  ...rewardOf(),
  isActive,
  affiliationCut,
});

const checkReward: Check = (form) => problemAt('reward', checkAffiliateReward(rewardInputOf(form)));

const CHECKS = [checkDetails, checkLanguage, checkLessons, checkValidity, checkFee, checkFaqs, checkReward];

/** Returns the first problem, if any. */
export const validateCourse: Check = (form, isNew) => CHECKS.map((check) => check(form, isNew)).find(Boolean);
