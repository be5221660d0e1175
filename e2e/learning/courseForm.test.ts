import { readFileSync } from 'node:fs';

import { courseById } from '../../sample-backend/learning/courseRecords';
import { WITHOUT_PICTURE } from '../../sample-backend/learning/courses';
import { groupById } from '../../sample-backend/offerings/groupRecords';
import {
  bodiesOf,
  button,
  enter,
  expect,
  field,
  members,
  namesOf,
  open,
  pickFile,
  restart,
  screensOf,
  test,
} from '../app';
import { renderedByKey } from '../helpers/measure';

const VIDEO = 'sample-backend/media/video.mp4';
const INTRO = 'Upload your course cover image/trailer';

test('a course is created despite a broken upload and a refused save', async ({ page, backend }) => {
  await enter(page, members.creator);
  await open(page, 'AddNewCourse');
  await button(page, 'Save').click();
  await expect(page.getByText('Please upload a trailer or cover photo.')).toBeVisible();
  await button(page, INTRO).click();
  await pickFile(page, 'Upload cover pic');
  await expect(button(page, 'Remove cover')).toBeVisible();

  const answerLate = backend.hold('uploadCourseVideo');
  await pickFile(page, 'Upload video', VIDEO);
  await button(page.getByRole('dialog', { name: 'Uploading', exact: true }), 'Cancel').click();
  await expect.poll(() => backend.callsOf('uploadCourseVideo')).toHaveLength(1);
  await button(page, 'Yes').click();
  await expect(page.getByText('Uploading Cancelled.')).toBeVisible();
  answerLate();
  backend.next('uploadCourseVideo', { status: 500 });
  await pickFile(page, 'Upload video', { name: WITHOUT_PICTURE, mimeType: 'video/mp4', buffer: readFileSync(VIDEO) });
  await expect(page.getByText('Error occurred while uploading file, please try again')).toBeVisible();
  await expect(button(page, 'Upload video')).toBeVisible();
  await button(page, 'Try again').click();
  await expect(button(page, 'Remove video of Lesson 1')).toBeVisible();
  await pickFile(page, 'Upload file', 'sample-backend/media/document.pdf');
  await expect(button(page, 'Open file of Lesson 1')).toContainText('document.pdf');

  await field(page, 'Course title').fill('Gold');
  await field(page, 'Description').fill('Coins, bonds and funds');
  await field(page, 'Title of Lesson 1').fill('Why gold');
  await field(page, 'Description of Lesson 1').fill('A short history');
  await field(page, 'Course fee').fill('499.99');
  backend.next('createCourseV2', { status: 400, body: { message: 'That title is taken.' } });
  await button(page, 'Save').click();
  await expect(page.getByText('That title is taken.')).toBeVisible();

  backend.next('createCourseV2', { isDone: true, status: 504, body: 'Gateway timeout' });
  await button(page, 'Save').click();
  const doubt = page.getByText("We don't know if this was sent. Look before you send it again.");
  await expect(doubt).toBeVisible();
  await button(page, 'Back').click();
  await expect(doubt).toBeHidden();
  await open(page, 'AddNewCourse');
  await expect(doubt).toBeVisible();
  await expect(field(page, 'Course title')).toHaveValue('Gold');

  // A course that is being created isn't offered as a draft, or it would be created twice.
  const refuse = backend.hold('createCourseV2', { status: 400, body: { message: 'Not today.' } });
  await button(page, 'Save').click();
  await button(page, 'Back').click();
  await button(page, 'Leave').click();
  await open(page, 'AddNewCourse');
  await expect(field(page, 'Course title')).toHaveValue('');
  refuse();
  await expect(page.getByText('Course: Not today.')).toBeVisible();
  await expect(field(page, 'Course title')).toHaveValue('Gold');
  await button(page, 'Save').click();
  await expect(button(page, '1. Why gold')).toBeVisible();
  expect(await namesOf(page)).toEqual(['Home', 'CoursePreview']);
  expect(bodiesOf(backend, 'createCourseV2').at(-1)).toMatchObject({
    title: 'Gold',
    price: 499,
    duration: 60,
    faqs: [],
    introUrl: { type: 'intro_cover' },
    lessons: [{ videoUrl: expect.stringContaining(WITHOUT_PICTURE), imageUrl: null, fileName: 'document.pdf' }],
  });
  await expect.poll(() => page.evaluate("localStorage.getItem('app/keptTexts')")).toBe('[]');
});

test('leaving asks exactly while the form differs, and can keep a draft', async ({ page }) => {
  const isHome = () => expect.poll(() => namesOf(page)).toEqual(['Home']);
  await enter(page, members.creator);
  await open(page, 'AddNewCourse');
  await field(page, 'Course title').fill('Gold');
  await page.getByRole('radio', { name: 'Other' }).click();
  await field(page, 'Enter Language').fill('Tamil');
  await page.goBack();
  await button(page, 'No ! STAY HERE').click();
  await button(page, 'Back').click();
  await button(page, 'I will complete it later').click();
  await isHome();

  await open(page, 'AddNewCourse');
  await expect(field(page, 'Enter Language')).toHaveValue('Tamil');
  await field(page, 'Course title').fill('Silver');
  await field(page, 'Course title').fill('Gold');
  await button(page, 'Back').click();
  await isHome();

  await open(page, 'AddNewCourse');
  await button(page, 'Reset').click();
  await field(page, 'Description').fill('Never mind');
  await button(page, 'Back').click();
  await button(page, 'Yes ! GO BACK').click();
  await isHome();
  await expect.poll(() => page.evaluate("localStorage.getItem('app/keptTexts')")).toBe('[]');
});

test('the editor opens only with the course, and its saves show on the page', async ({ page, backend }) => {
  const _id = 'course-abroad';
  await enter(page, members.creator);
  await open(page, 'CoursePreview', { _id });
  await expect(page.getByText('course valid for 45 days')).toBeVisible();
  backend.next('getCourseFromIdv2', { status: 500 });
  await button(page, 'Edit course').click();
  await expect(page.getByText('Unable to fetch details')).toBeVisible();
  await expect(button(page, 'Save')).toBeHidden();
  await button(page, 'Try again').click();
  await expect(field(page, 'Number of days')).toHaveValue('45');
  await button(page, 'Delete Lesson 2').click();
  await button(page, 'Save').click();
  await expect(button(page, '2. Tax in two countries')).toBeVisible();

  await button(page, 'Edit course').click();
  await page.getByRole('switch', { name: 'Course validity' }).click();
  const answerLate = backend.hold('updateCoursev2');
  await button(page, 'Save').click();
  await expect
    .poll(() => bodiesOf(backend, 'updateCoursev2'))
    .toMatchObject([
      { courseId: _id, expire_in_days: 45, lessons: [{ lessonId: 'abroad-1' }, { lessonId: 'abroad-3' }] },
      { expire_in_days: null },
    ]);
  await button(page, 'Back').click();
  await button(page, 'Leave').click();
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'CoursePreview']);
  answerLate();
  await expect(page.getByText('course valid for 45 days')).toBeHidden();
  expect(await namesOf(page)).toEqual(['Home', 'CoursePreview']);
});

test('a lesson added on another phone survives a save, also that of a draft', async ({ page, backend }) => {
  const _id = 'course-abroad';
  const title = field(page, 'Title of Lesson 1');
  const lessons = () => courseById(backend.state, _id).lessons;
  const titles = () => lessons().map((lesson) => lesson.title);
  const addElsewhere = (name: string) =>
    void lessons().push({ lessonId: name, title: name, description: name, videoUrl: 'video' });
  const [, ...others] = titles();
  await enter(page, members.creator);
  await open(page, 'EditCourse', { _id });
  await title.fill('Open');
  addElsewhere('First');
  backend.next('getCourseFromIdv2', { status: 500 });
  await button(page, 'Save').click();
  await expect(page.getByText('Unable to fetch details')).toBeVisible();
  await expect(title).toHaveValue('Open');
  expect(backend.callsOf('updateCoursev2')).toEqual([]);
  await button(page, 'Save').click();
  await expect.poll(titles).toEqual(['Open', ...others, 'First']);

  await open(page, 'EditCourse', { _id });
  await title.fill('Kept');
  await restart(page);
  addElsewhere('Second');
  await open(page, 'EditCourse', { _id });
  await expect(title).toHaveValue('Kept');
  await expect(field(page, `Title of Lesson ${others.length + 3}`)).toHaveValue('Second');
  await button(page, 'Save').click();
  await expect.poll(titles).toEqual(['Kept', ...others, 'First', 'Second']);
});

test('a lesson whose save got no answer is stored once, also after a restart', async ({ page, backend }) => {
  const _id = 'course-abroad';
  const titles = () => courseById(backend.state, _id).lessons.map((lesson) => lesson.title);
  const before = titles();
  async function addLesson(name: string) {
    await open(page, 'EditCourse', { _id });
    await button(page, 'Add more lesson').click();
    const place = titles().length + 1;
    await field(page, `Title of Lesson ${place}`).fill(name);
    await field(page, `Description of Lesson ${place}`).fill(name);
    await pickFile(page, 'Upload video', VIDEO);
    await expect(button(page, `Remove video of Lesson ${place}`)).toBeVisible();
  }
  await enter(page, members.creator);
  await addLesson('First');
  backend.next('updateCoursev2', { isDone: true, status: 504, body: 'Gateway timeout' });
  await button(page, 'Save').click();
  await expect.poll(titles).toEqual([...before, 'First']);
  // The backend goes on with the video.
  courseById(backend.state, _id).lessons.at(-1)!.is_editable = false;
  await button(page, 'Save').click();
  await expect.poll(() => namesOf(page)).toEqual(['Home']);
  expect(titles()).toEqual([...before, 'First']);

  await addLesson('Second');
  backend.hold('updateCoursev2', { isDone: true });
  await button(page, 'Save').click();
  await expect.poll(titles).toEqual([...before, 'First', 'Second']);
  await restart(page);
  await open(page, 'EditCourse', { _id });
  await field(page, 'Course title').fill('Abroad');
  await button(page, 'Save').click();
  await expect.poll(() => courseById(backend.state, _id).title).toBe('Abroad');
  expect(titles()).toEqual([...before, 'First', 'Second']);

  await addLesson('Thrid');
  backend.next('updateCoursev2', { isDone: true, status: 504, body: 'Gateway timeout' });
  await button(page, 'Save').click();
  await expect.poll(titles).toContain('Thrid');
  await field(page, `Title of Lesson ${titles().length}`).fill('Third');
  await button(page, 'Save').click();
  await expect.poll(titles).toEqual([...before, 'First', 'Second', 'Third']);
});

test('a key in a long form renders only the card around it', async ({ page, backend }) => {
  const faqs = Array.from({ length: 40 }, (_, index) => ({ que: `Question ${index}`, ans: 'Yes' }));
  const _id = 'course-abroad';
  Object.assign(courseById(backend.state, _id), { faqs });
  await enter(page, members.creator);
  for (const [route, params, names] of [
    ['EditCourse', { _id }, ['Question 40', 'Title of Lesson 1']],
    ['EditWhatsAppGroup', { channelData: { ...groupById(backend.state, 'group-swing'), faqs } }, ['Question 40']],
  ] as const) {
    await open(page, route, params);
    for (const name of names) expect(await renderedByKey(field(page, name)), `${route} ${name}`).toBeLessThan(10);
  }
});

test('with feed spaces a save continues to the packages if the course asks for it', async ({ page, backend }) => {
  const offeringId = 'course-first-portfolio';
  courseById(backend.state, offeringId).is_redirection_needed_on_package_crud_page = true;
  await enter(page, members.creator);
  await open(page, 'EditCourse', { _id: offeringId });
  await button(page, 'Save').click();
  await expect
    .poll(async () => (await screensOf(page)).at(-1))
    .toEqual({
      name: 'AddToPackage',
      params: {
        offeringId,
        offeringType: 'Course',
        shipIds: ['ship-year', 'ship-starter'],
        msg: 'Course Edited Successfully',
      },
    });
});
