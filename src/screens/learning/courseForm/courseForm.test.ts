import { validateCourse } from './checks';
import { cleanDays, type CourseForm, createBody, editBody, emptyForm, formOf } from './courseForm';
import { bytesToSize, namedForUpload, sizeRefusal } from './uploadRules';

const lesson = { key: 0, title: ' ', description: 'About', videoUrl: 'video', duration: 60 };
const faq = { que: 'Why?', ans: 'Because.' };
const noFaq = { que: '', ans: '' };
const valid: CourseForm = {
  ...emptyForm,
  title: 'Title',
  description: 'Text',
  introUrl: { type: 'intro_cover', imageUrl: 'cover' },
  price: '499.99',
  lessons: [lesson],
};
const other = (otherLanguage: string) => ({ language: 'other' as const, otherLanguage });
const custom = (days: string) => ({ validity: { isOn: true, period: 'Custom' as const, days } });

test.each<[Partial<CourseForm>, string | undefined]>([
  [{}, undefined],
  [{ introUrl: emptyForm.introUrl, title: '' }, 'Please upload a trailer or cover photo.'],
  [{ introUrl: { type: 'intro_video', url: 'video', imageUrl: null } }, undefined],
  [{ title: ' ' }, 'Please set course title.'],
  [other(' '), 'Please set course language.'],
  [other(' 12 '), 'Course language can not be a number'],
  [other('a'.repeat(16)), "Course language can't be of more than 15 character."],
  [other(` ${'a'.repeat(15)} `), undefined],
  [
    { lessons: [{ ...lesson, videoUrl: '' }, { key: 1 }] },
    'Please upload either a video or a file or both for lesson 1.',
  ],
  [{ lessons: [lesson, { key: 1, title: 'Two' }] }, 'Please set description for lesson 2.'],
  [{ validity: { isOn: true, days: '' }, price: '' }, 'Please enter course validity.'],
  [custom(''), 'Please enter course validity.'],
  [custom('3651'), 'course validity should be between 1 to 3650 days.'],
  [custom('3650'), undefined],
  [{ price: '' }, 'Please set course fee.'],
  [{ price: '1.000' }, 'course fee should be a number.'],
  [{ price: '0' }, 'course fee should be in between ₹1 to ₹4,50,000.'],
  [{ price: '381355', is_gst_needed_explicitly: true }, undefined],
  [{ price: '381356', is_gst_needed_explicitly: true }, 'Course fee should be in between ₹1 to ₹4,50,000.'],
  [{ faqs: [noFaq, noFaq] }, 'Please set question for faq 2'],
  [{ faqs: [{ ...faq, ans: '' }, faq] }, 'Please set answer for faq 1'],
  [{ faqs: [] }, undefined],
  [{ reward: { isActive: true, affiliationCut: '4' } }, 'Affiliate reward must be greater than or equal to 5'],
])('checks %j', (changes, message) => {
  expect(validateCourse({ ...valid, ...changes }, true)?.message).toBe(message);
});

test('an existing course may have any language', () => {
  expect(validateCourse({ ...valid, ...other('12') }, false)).toBeUndefined();
});

test('sends the whole part of the fee, complete FAQs, and the duration of lessons with a video', () => {
  const body = createBody({ ...valid, faqs: [noFaq, faq], lessons: [lesson, { ...lesson, key: 1, videoUrl: '' }] });
  expect(body).toMatchObject({ price: 499, faqs: [faq], duration: 60 });
  expect(body.lessons[0]).not.toHaveProperty('key');
  expect(createBody({ ...valid, price: '1,00,000' }).price).toBe(100000);
});

test.each([
  [90, 90, 90],
  [45, 'Custom', 45],
  [-1, undefined, null],
  [undefined, undefined, null],
])('a validity of %s days opens as %s and is saved as %s', (expire_in_days, period, sent) => {
  const form = formOf({ expire_in_days });
  expect([form.validity?.period, editBody('id', form).expire_in_days]).toEqual([period, sent]);
});

test('an edit sends back what the form does not show', () => {
  const lessons = [{ lessonId: 'a', subtitles: [{ src: 'text' }] }];
  const sent: unknown = JSON.parse(JSON.stringify(editBody('id', formOf({ language: 'Tamil', price: 49.5, lessons }))));
  expect(sent).toMatchObject({ language: 'Tamil', price: 49.5, lessons });
  expect(sent).toHaveProperty('affiliateData', { discountType: 'percentage' });
});

test('cleans typed days, and names and limits uploads', () => {
  expect(cleanDays('4 5a.')).toBe('45');
  expect([0, 500, 1536, 1048575, 2 ** 30].map(bytesToSize)).toEqual(['0 Byte', '500 Bytes', '2 KB', '1024 KB', '1 GB']);
  expect(namedForUpload({ name: 'clip', type: '' }, true)).toEqual({ name: 'clip.mp4', type: 'video/mp4' });
  expect(namedForUpload({ name: 'clip', type: '' }, false).name).toBe('clip');
  const refusals = [sizeRefusal(2 ** 30), sizeRefusal(2 ** 30 + 1), sizeRefusal(2 ** 31, true)];
  expect(refusals).toEqual([undefined, 'Maximum 1GB size allowed!', undefined]);
});
