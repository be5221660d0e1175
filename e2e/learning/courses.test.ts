import type { Locator, Page } from '@playwright/test';

import { cast } from '../../sample-backend/account/cast';
import { courseById } from '../../sample-backend/learning/courseRecords';
import {
  bodiesOf,
  button,
  dialogOf,
  enter,
  exactText,
  expect,
  members,
  namesOf,
  open,
  pullDown,
  screensOf,
  tab,
  test,
} from '../app';
import { applyCoupon, checkOut, comeBack, loseConnection, pay, servePaymentHost } from '../helpers/checkout';
import { confirm, expectOpens } from '../helpers/offerings';

const PAGE = 'CoursePreview';
const PLAYER = 'VideoPlayerScreen';
const REPORTS = '**/refresh-user-lesson-progress';

test.use({ permissions: ['clipboard-read', 'clipboard-write'] });
test.beforeEach(servePaymentHost);

/** Presses a button and waits for the tab that it opens. */
async function opensTab(page: Page, name: string, index = 0) {
  const opened = page.context().waitForEvent('page');
  await button(page, name).nth(index).click();
  await (await opened).close();
}

/** Plays the last moment of a video. */
async function finish(video: Locator) {
  await expect.poll(() => video.evaluate((element: HTMLVideoElement) => element.currentTime)).toBeGreaterThan(0);
  await video.evaluate((element: HTMLVideoElement) => (element.currentTime = element.duration - 0.3));
  await expect(video).toHaveJSProperty('ended', true);
}

test('a visitor gets only the trailer, buys the course and then plays its lessons', async ({ page, backend }) => {
  await enter(page, members.reader);
  backend.next('getCourseFromRefcodev2', { status: 500 });
  await open(page, PAGE, { refCode: 'first-portfolio' });
  await expect(page.getByText('Unable to get course details!')).toBeVisible();
  await button(page, 'Try again').click();
  await expectOpens(page, 'Play intro', PLAYER, { videos: [{ title: 'Your first portfolio in five steps' }] });
  await (await checkOut(page, 'Download attachment')).close();
  await comeBack(page);
  await button(page, '3. Two funds are enough').click();
  await (await checkOut(page, 'Play Two funds are enough')).close();
  await comeBack(page);
  expect(backend.callsOf('refreshProgress')).toEqual([]);

  const checkout = await checkOut(page, 'BUY NOW');
  expect(checkout.url()).toMatch(/\/courses\/first-portfolio\?code=&authToken=/);
  await pay(page, checkout);
  await expect(page.getByText(/^Course valid till/)).toBeVisible();
  await expect(page.getByText(/^(Status|Fee|BUY NOW)$/)).toHaveCount(0);
  const reads = backend.callsOf('getCourseFromRefcodev2').length;
  await comeBack(page);
  await button(page, 'COPY').click();
  await expect(page.getByText('Link copied!')).toBeVisible();
  expect(backend.callsOf('getCourseFromRefcodev2')).toHaveLength(reads);

  await expectOpens(page, 'Play Two funds are enough', PLAYER, {
    videos: [3, 4, 5].map((number) => ({ lessonId: `portfolio-${number}` })),
    totalLessonsCount: 5,
    type: 'video',
    isCourseLessons: true,
  });
});

test('a coupon stays after a refused one, and does not follow to another course', async ({ page, backend }) => {
  await enter(page, members.reader);
  await open(page, PAGE, { _id: 'course-first-portfolio' });
  await button(page, 'Have a coupon code?').click();
  await applyCoupon(page, 'SAVE100');
  await button(page, 'Have a coupon code?').click();
  await loseConnection(page, 'verifyoffer');
  await applyCoupon(page, 'NOPE');
  await expect(page.getByText(/^No connection/)).toBeVisible();
  await expect(dialogOf(page)).toBeHidden();
  await button(page, 'Have a coupon code?').click();
  backend.next('verifyCourseoffer', { status: 404, body: '' });
  await applyCoupon(page, 'NOPE');
  await expect(dialogOf(page).getByText('Please enter a valid coupon code')).toBeVisible();
  await page.getByTestId('backdrop').click({ position: { x: 5, y: 5 } });
  await expect(page.getByText('₹1,061', { exact: true })).toHaveCount(2);
  const checkout = await checkOut(page, 'BUY NOW');
  expect(checkout.url()).toContain('?code=SAVE100&');
  await checkout.close();

  const answerLate = backend.hold('getCourseFromIdv2');
  await comeBack(page);
  await expect.poll(() => backend.callsOf('getCourseFromIdv2').length).toBeGreaterThan(1);
  await open(page, PAGE, { refCode: 'abroad' });
  await expect(page.getByText('course valid for 45 days')).toBeVisible();
  const late = page.waitForResponse(/fetch_course\/id/);
  answerLate();
  await late;
  await button(page, 'Have a coupon code?').click();
  await expect(page.getByPlaceholder('Enter coupon')).toHaveValue('');
  await loseConnection(page, 'verifyoffer');
  await applyCoupon(page, 'SAVE100');
  await expect(page.getByText(/^No connection/)).toBeVisible();
  await expect(dialogOf(page)).toBeHidden();
  await button(page, 'Have a coupon code?').click();
  await applyCoupon(page, 'SAVE100');
  await expect(page.getByText('FLAT coupons are not supported, please enter a valid code.')).toBeVisible();
  await expect(dialogOf(page)).toBeHidden();
  await expect(page.getByText('$49', { exact: true })).toHaveCount(2);
  await expect(page.getByText(/OFF!/)).toHaveCount(0);
});

test('a buyer passes the device limit, sees the saved position and completes a file lesson', async ({
  page,
  backend,
}) => {
  backend.reset('courseDeviceLimit');
  await enter(page, members.reader);
  await open(page, PAGE, { refCode: 'rent-or-buy' });
  await button(page, 'View All Devices').click();
  await button(page, 'Logout from all other devices').click();
  await expect(page.getByTestId('watched')).toHaveAttribute('style', /width: 40%/);

  await button(page, '4. Run your own numbers').click();
  await opensTab(page, 'Download attachment');
  await expect(button(page, '4. Run your own numbers, completed')).toHaveAttribute('aria-expanded', 'true');
  expect(bodiesOf(backend, 'refreshProgress')).toMatchObject([
    { lessonId: 'rent-4', type: 'other', totalLessonsCount: 4 },
  ]);
});

test('a lesson finished offline is complete on a second device after the next opening', async ({
  page,
  backend,
  browser,
}) => {
  test.slow();
  const course = { refCode: 'rent-or-buy' };
  await enter(page, members.reader);
  await open(page, PAGE, course);
  await page.route(REPORTS, (route) => route.abort());
  await button(page, 'Play intro').click();
  await finish(page.locator('video').filter({ visible: true }));
  for (const names of [['Home', PAGE], ['Home']]) {
    await button(page, 'Back').click();
    await expect.poll(() => namesOf(page)).toEqual(names);
  }
  await open(page, PAGE, course);
  // The sample video is a minute long, and the backend's position would be 40%.
  await expect(page.getByTestId('watched')).toHaveAttribute('style', /width: 8%/);
  expect(backend.callsOf('refreshProgress')).toEqual([]);

  await page.unroute(REPORTS);
  await page.reload();
  await expect
    .poll(() => bodiesOf(backend, 'refreshProgress'))
    .toMatchObject([{ courseId: 'course-rent-or-buy', lessonId: 'rent-1', status: 'COMPLETED' }]);

  const other = await (await browser.newContext()).newPage();
  await enter(other, members.reader);
  await open(other, PAGE, course);
  await expect(button(other, '1. What a home really costs, completed')).toBeVisible();
  await other.context().close();
});

test('a lesson learnt shows on every list of courses', async ({ page, backend: { state } }) => {
  const course = courseById(state, 'course-balance-sheet');
  const last = course.lessons.at(-1)!;
  Object.assign(last, { videoUrl: undefined, fileUrl: '/media/document.pdf' });
  course.buyers[cast.rohan] = Date.now();
  state.lessonProgress[cast.rohan] = Object.fromEntries(
    course.lessons.slice(0, -1).map(({ lessonId }) => [lessonId, { status: 'COMPLETED', current_progress: 0 }]),
  );
  state.courses = [course];
  state.cohorts = [];
  state.packages = [];
  state.tabs = [
    { value: 'offerings', label: 'Store' },
    { value: 'purchases', label: 'Purchases' },
    { value: 'premium', label: 'Academy', show_purchases_offerings: true },
  ];

  await enter(page, members.educator);
  const tabs = ['Course', 'Store', 'Purchases', 'Academy'];
  for (const name of tabs) {
    await tab(page, name).click();
    await expect(exactText(page, '92%').first()).toBeVisible();
  }
  await open(page, 'CoursePurchases');
  await expect(tab(page, 'In Progress (1)')).toBeVisible();

  await open(page, 'LessonsJourney', { _id: course._id, index: 2 });
  await opensTab(page, 'Download Tool', -1);
  await expect(dialogOf(page)).toBeVisible();
  await page.evaluate('navigationRef.goBack()');
  await expect(tab(page, 'Completed (1)')).toBeVisible();
  await page.evaluate('navigationRef.goBack()');
  for (const name of tabs) {
    await tab(page, name).click();
    await expect(exactText(page, '100%').first()).toBeVisible();
  }
});

test('the owner stops and resumes selling, and cannot edit while a video is processed', async ({ page, backend }) => {
  const channelID = 'course-first-portfolio';
  courseById(backend.state, channelID).lessons[0]!.is_editable = false;
  await enter(page, members.creator);
  await open(page, PAGE, { _id: channelID });
  await button(page, 'Edit course').click();
  await expect(page.getByText(/^1 video still processing/)).toBeVisible();
  await confirm(page, 'STOP SELLING');
  await expect(page.getByText('Sold Out')).toBeVisible();
  backend.next('getCourseFromIdv2', { status: 500 });
  await confirm(page, 'RESUME SELLING', 'START SELLING');
  await expect(page.getByText('Unable to get course details!')).toBeVisible();
  await expect(button(page, 'RESUME SELLING')).toBeVisible();
  await button(page, 'Play intro').scrollIntoViewIfNeeded();
  await pullDown(page);
  await expect(page.getByText('Selling', { exact: true })).toBeVisible();
  await confirm(page, 'STOP AFFILIATE');
  await expect(page.getByText('Manage Affiliate')).toBeHidden();
  await expectOpens(page, 'OFFER DASHBOARD', 'OfferDashboard', {
    channelID,
    channelType: 'ZoveCourse',
    offeringPrice: 999,
  });
  await expectOpens(page, 'MEMBER DASHBOARD', 'CourseDashboard', { channelID });

  await open(page, 'LessonsJourney', { _id: 'course-balance-sheet', index: 1 });
  await expectOpens(page, 'Equity', PLAYER, { videos: [{ title: 'Equity' }] });
});

test('a sequential path unlocks lesson by lesson and ends with the badge', async ({ page, backend }) => {
  backend.state.lessonProgress[cast.kabir]!['sheet-debts-2'] = { status: 'COMPLETED', current_progress: 0 };
  const { lessons } = courseById(backend.state, 'course-balance-sheet');
  lessons.find(({ title }) => title === 'The footnotes')!.play_on_web_player = true;
  await enter(page, members.reader);
  await open(page, PAGE, { refCode: 'balance-sheet' });
  await expect(page.getByTestId('module-progress')).toHaveCount(2);
  await button(page, 'Module 2: What a company owes').click();
  await button(page, 'Equity, locked').click();
  await expect(page.getByText('Complete the previous episodes to unlock.')).toBeVisible();
  await button(page, 'The footnotes').click();
  await finish(page.frameLocator('iframe').locator('video'));
  await button(page, 'Back').click();
  await button(page, 'Equity').click();
  await finish(page.locator('video').filter({ visible: true }));
  await button(page, 'Back').click();
  await expect(dialogOf(page)).toContainText('No loan hides from you in a footnote.');
  await button(page, 'Continue').click();
  await expect(page.getByText('You earned the Debt Detective Badge')).toBeVisible();
  expect(bodiesOf(backend, 'refreshProgress').at(-1)).toMatchObject({
    moduleId: 'sheet-debts',
    moduleLength: 4,
    totalLessonsCount: 12,
  });
});

test('on the path, opening a file or an expert completes a lesson without a video, unless it is locked', async ({
  page,
  backend,
}) => {
  backend.state.lessonProgress[cast.kabir] = {};
  const lessons = courseById(backend.state, 'course-balance-sheet').lessons.slice(0, 4);
  for (const lesson of lessons) Object.assign(lesson, { videoUrl: undefined, fileUrl: '/media/document.pdf' });
  Object.assign(lessons[3]!, { fileUrl: undefined, redirection_url: '/media/document.pdf' });
  await enter(page, members.reader);
  await open(page, 'LessonsJourney', { _id: 'course-balance-sheet', index: 0 });
  await opensTab(page, 'Download Tool', 2);
  await opensTab(page, 'The two sides');
  await opensTab(page, 'Cash');
  await expect(button(page, 'Stock and bills')).toBeVisible();
  await opensTab(page, 'Download Tool', 2);
  await expect(button(page, 'Plants and goodwill')).toBeVisible();
  await opensTab(page, 'Talk to expert');
  await expect(dialogOf(page)).toContainText('Asset Spotter');
  expect(bodiesOf(backend, 'refreshProgress')).toMatchObject(
    [1, 2, 3, 4].map((number) => ({ lessonId: `sheet-assets-${number}`, moduleId: 'sheet-assets', type: 'other' })),
  );
});

test('the path opens nothing for a visitor until they buy the course there', async ({ page, context }) => {
  await enter(page, members.assistant);
  await open(page, 'LessonsJourney', { _id: 'course-balance-sheet', index: 0 });
  for (const name of ['The two sides', 'Cash, locked', 'Download Tool']) {
    await button(page, name).click();
    await expect(page.getByText('This opens after the purchase.')).toBeVisible();
  }
  expect(await namesOf(page)).toEqual(['Home', 'LessonsJourney']);
  expect(context.pages()).toHaveLength(1);

  await expect(page.getByText('₹1,999')).toBeVisible();
  await pay(page, await checkOut(page, 'BUY NOW'));
  await expect(page.getByText('This opens after the purchase.')).toBeHidden();
  await expectOpens(page, 'The two sides', PLAYER, { courseID: 'course-balance-sheet' });
});

test('a new certificate is celebrated once, and can be downloaded and shared', async ({ page, context, backend }) => {
  await context.route('https://profiles.example/**', (route) => route.fulfill({ body: '' }));
  await enter(page, members.paying);
  await open(page, PAGE, { refCode: 'balance-sheet' });
  await expect
    .poll(() => bodiesOf(backend, 'getCertificateStatus'))
    .toEqual([{ userId: cast.leela, courseId: 'course-balance-sheet' }]);
  await opensTab(page, 'Download');
  await button(page, 'Share').click();
  await opensTab(page, 'Add to Linked In');
  await button(page, 'Share Url').click();
  await expect
    .poll(() => page.evaluate('navigator.clipboard.readText()'))
    .toBe(`https://community.example/achievements/course-balance-sheet-${cast.leela}`);

  await button(page, 'Back').click();
  await expect.poll(() => screensOf(page)).toHaveLength(1);
  await open(page, PAGE, { refCode: 'balance-sheet' });
  await button(page, 'Share').click();
  expect(backend.callsOf('getCertificateStatus')).toHaveLength(1);
});
