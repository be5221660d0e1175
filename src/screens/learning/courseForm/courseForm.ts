// The course as the form holds it, and its conversions to and from records and requests.
import type { CourseEdit, CourseInput, CourseIntro, CourseLesson, CourseRecord } from '@/api/account/courses';
import type { Faq, RewardInput } from '@/api/records';
import { blankFaq, faqsToSend } from '@/features/selling/faqInput';
import { rewardOf } from '@/features/selling/reward';
import { readPrice, textOf } from '@/lib/format/typedNumbers';

import { VALIDITY_PERIODS } from '../course/coursePrices';
import { flatLessonsOf } from '../course/courseRules';

/** `key` lets an upload find its lesson after others were deleted. It is a stored lesson's id, and isn't sent. */
export type FormLesson = CourseLesson & { key: string | number };

export type Validity = { isOn: boolean; period?: number | 'Custom'; days: string };

export type CourseForm = {
  title: string;
  description: string;
  introUrl: CourseIntro;
  language: 'English' | 'Hindi' | 'other';
  /** The typed language, used while `language` is "other". */
  otherLanguage: string;
  is_content_visible_on_web: 'Yes' | 'No';
  price: string;
  storedPrice?: number;
  lessons: FormLesson[];
  faqs: Faq[];
  is_gst_needed_explicitly: boolean;
  reward: Partial<RewardInput>;
  /** Only an existing course has it. */
  validity?: Validity;
};

export const emptyIntro: CourseIntro = { type: '', url: '', duration: 0 };

export const blankLesson = { videoUrl: '', fileUrl: '', title: '', description: '' };

export const emptyForm: CourseForm = {
  title: '',
  description: '',
  introUrl: emptyIntro,
  language: 'English',
  otherLanguage: '',
  is_content_visible_on_web: 'Yes',
  price: '',
  lessons: [{ ...blankLesson, duration: 0, key: 0 }],
  faqs: [blankFaq],
  is_gst_needed_explicitly: false,
  reward: rewardOf(),
};

export const withLesson = (form: CourseForm, key: FormLesson['key'], changes: CourseLesson): CourseForm => ({
  ...form,
  lessons: form.lessons.map((lesson) => (lesson.key === key ? { ...lesson, ...changes } : lesson)),
});

const withoutKeys = (lessons: FormLesson[]): CourseLesson[] => lessons.map(({ key, ...lesson }) => lesson);

const languageFields = (language = ''): Pick<CourseForm, 'language' | 'otherLanguage'> =>
  language === 'English' || language === 'Hindi'
    ? { language, otherLanguage: '' }
    : { language: 'other', otherLanguage: language };

const languageOf = ({ language, otherLanguage }: CourseForm) => (language === 'other' ? otherLanguage : language);

function validityOf(days = 0): Validity {
  if (days <= 0) return { isOn: false, days: '' };
  return VALIDITY_PERIODS.some(({ value }) => value === days)
    ? { isOn: true, period: days, days: '' }
    : { isOn: true, period: 'Custom', days: String(days) };
}

/** Keeps a minus sign, which the check then refuses. */
export const cleanDays = (text: string) => text.replace(/[&/\\#, +()$~%.'":*?<>{}a-z]/gi, '');

export const formOf = (course: CourseRecord): CourseForm => ({
  title: course.title ?? '',
  description: course.description ?? '',
  introUrl: course.introUrl ?? emptyIntro,
  ...languageFields(course.language),
  is_content_visible_on_web: course.is_content_visible_on_web ? 'Yes' : 'No',
  price: textOf(course.price),
  storedPrice: course.price,
  lessons: flatLessonsOf(course).map((lesson, index) => ({ ...lesson, key: lesson.lessonId ?? index })),
  faqs: course.faqs ?? [],
  is_gst_needed_explicitly: !!course.is_gst_needed_explicitly,
  reward: {
    isActive: course.affiliateData?.isActive,
    affiliationCut: course.affiliateData?.affiliationCut,
    discountType: 'percentage',
  },
  validity: validityOf(course.expire_in_days),
});

export const createBody = (form: CourseForm): CourseInput => ({
  title: form.title,
  description: form.description,
  price: readPrice(form.price, form.storedPrice),
  duration: form.lessons.reduce((sum, { videoUrl, duration = 0 }) => sum + (videoUrl ? duration : 0), 0),
  faqs: faqsToSend(form.faqs),
  introUrl: form.introUrl,
  language: languageOf(form),
  is_content_visible_on_web: form.is_content_visible_on_web === 'Yes',
  lessons: withoutKeys(form.lessons),
  affiliateData: form.reward,
  is_gst_needed_explicitly: form.is_gst_needed_explicitly,
});

export function editBody(courseId: string, form: CourseForm): CourseEdit {
  const { isOn, period, days } = form.validity ?? {};
  return { courseId, ...createBody(form), expire_in_days: isOn ? Number(period === 'Custom' ? days : period) : null };
}
