import type { Page } from '@playwright/test';

import { cast } from '../../sample-backend/account/cast';
import { cohortByCode } from '../../sample-backend/learning/cohortRecords';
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
  pickFile,
  screensOf,
  test,
  visibleText,
} from '../app';
import { checkOut, comeBack, loseConnection, pay, servePaymentHost } from '../helpers/checkout';

const PICKING = { refCode: 'stock-picking' };
const LOCKED = 'Module is locked. Unlocking soon !';

const lesson = (moduleId: string, number: number) => ({ ...PICKING, moduleId, lessonId: `${moduleId}-${number}` });
const sheetOf = (page: Page) => page.getByRole('dialog', { name: 'Payment details' });
const file = (name: string) => ({ name, mimeType: 'application/pdf', buffer: Buffer.from('%PDF') });

test.beforeEach(servePaymentHost);

test('a visitor gets no lesson, buys with a coupon, and then meets the locked module', async ({ page, backend }) => {
  await enter(page, members.silent);
  await open(page, 'Lessons', lesson('picking-ideas', 2));
  await expect(button(page, 'View cohort')).toBeVisible();
  await expect(page.getByText('Your circle of competence')).toHaveCount(0);
  await button(page, 'Back').first().click();

  backend.next('fetchCohort', { status: 500 });
  await open(page, 'LessonRedirection', {
    course_ref_code: 'stock-picking',
    module_id: 'picking-value',
    content_obj_id: 'picking-value-3',
  });
  await button(page, 'Try again').click();
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'Cohort']);

  await button(page, 'View all coupons').click();
  await expect(exactText(page, 'Other Coupons')).toBeVisible();
  await button(page, 'Apply SAVE10').click();
  await expect(exactText(page, 'Coupon code SAVE10 applied! You saved ₹99.90')).toBeVisible();
  await expect(exactText(page, '₹1,061')).toBeVisible();

  await open(page, 'Cohort', { refCode: 'retire-early' });
  await expect(exactText(page, '₹5,499')).toBeVisible();
  await button(page, 'Back').click();
  await expect(exactText(page, '₹1,061')).toBeVisible();
  await button(page, '2. Reading the business').click();
  const first = await checkOut(page, '1. The twenty questions');
  expect(first.url()).toContain('/cohort/stock-picking?code=SAVE10&authToken=');
  await first.close();

  await button(page, 'Remove').click();
  await page.getByLabel('Coupon code').fill('NOPE');
  await button(page, 'Apply').click();
  await expect(exactText(page, 'Please enter a valid coupon code')).toBeVisible();
  await button(page, 'Clear').click();
  await page.getByLabel('Coupon code').fill('50%OFF');
  await loseConnection(page, 'verifyoffer');
  await button(page, 'Apply').click();
  await expect(visibleText(page, /^No connection/)).toBeVisible();
  backend.next('verifyCourseoffer', { status: 500, body: '' });
  await button(page, 'Apply').click();
  await expect(exactText(page, 'Something went wrong. Please try again later')).toBeVisible();
  await button(page, 'Apply').click();
  await expect(exactText(page, '"50%OFF" coupon applied')).toBeVisible();
  const checkout = await checkOut(page, 'BUY NOW');
  expect(new URL(checkout.url()).searchParams.get('code')).toBe('50%OFF');
  await pay(page, checkout);
  await expect(button(page, 'BUY NOW')).toBeHidden();

  await expect(exactText(page, 'Module will unlock 3 days post purchase')).toBeVisible();
  await button(page, '1. The twenty questions').click();
  await exactText(page, LOCKED).click();
  await expect(exactText(page, LOCKED)).toBeHidden();
  await button(page, '4. Check your basics').click();
  await button(page, 'Next').click();
  await expect(exactText(page, LOCKED)).toBeVisible();
  await expect(exactText(page, 'Module 1.4')).toBeVisible();
  expect(backend.callsOf('refreshProgress')).toEqual([]);
});

test('coupons that fail to load can be retried, and one without a code is left out', async ({ page, backend }) => {
  await enter(page, members.silent);
  backend.next(
    'getAllPublicOfferings',
    { status: 500 },
    { edit: ({ data }) => data.unshift({ ...data[0], code: null }) },
  );
  await open(page, 'AllCoupons', PICKING);
  await button(page, 'Try again').click();
  await expect(button(page, 'Apply SAVE10')).toBeVisible();
  await expect(page.getByText('undefined')).toHaveCount(0);
});

test('a visitor keeps mode and coupon through a reload, and buys in instalments', async ({ page, backend }) => {
  await enter(page, members.reader);
  await open(page, 'Cohort', { refCode: 'retire-early' });
  await button(page, 'Pay in Instalment').click();
  const sheet = sheetOf(page);
  await expect(button(sheet, 'View all instalments')).toBeVisible();
  await sheet.getByRole('radio', { name: 'One time payment' }).click();
  await button(sheet, 'Apply FIFTY15').click();
  await expect(sheet.getByText('₹4,675')).toBeVisible();
  await (await checkOut(page, 'PAY NOW')).close();
  const reloaded = page.waitForResponse(/fetch_course/);
  await comeBack(page);
  await reloaded;
  await expect(sheet.getByText('₹4,675')).toBeVisible();

  await sheet.getByRole('radio', { name: 'Instalment plan' }).click();
  await button(sheet, 'Apply FIRSTSTEP').click();
  await expect(sheet.getByText('₹ 799.20')).toBeVisible();
  expect(bodiesOf(backend, 'verifyCourseoffer').at(-1)).toEqual({
    channelID: 'cohort-retire-early',
    offer: 'FIRSTSTEP',
    installment_id: 'retire-early-scheme',
    installment_plan_id: 'retire-early-plan-1',
  });
  await pay(page, await checkOut(page, 'PAY NOW'));
  await expect(sheet).toBeHidden();
  await button(page, 'Pay next instalment').click();
  await expect(sheet.getByText(/^Paid on/)).toBeVisible();
  await expect(sheet.getByText('Coupon Discount')).toBeHidden();
});

test('a coupon for one overdue instalment counts only while it is chosen, on both screens', async ({ page }) => {
  await enter(page, members.reader);
  await open(page, 'Cohort', { refCode: 'tax-season' });
  const sheet = sheetOf(page);
  async function applyAndUntick() {
    await button(page, 'Pay next instalment').click();
    await button(sheet, 'Apply LAST25').click();
    await expect(sheet.getByText('₹ 350.00')).toBeVisible();
    await sheet.getByRole('checkbox', { name: '3rd Instalment' }).click();
    await expect(sheet.getByText('₹200', { exact: true })).toBeVisible();
    await expect(sheet.getByText('Coupon Discount')).toBeHidden();
  }
  await applyAndUntick();
  await button(sheet, 'Close').click();
  await button(page, '1. What to collect').click();
  await expect(exactText(page, 'Module 1.1')).toBeVisible();
  await applyAndUntick();
  await pay(page, await checkOut(page, 'PAY NOW'));
  await expect(sheet).toBeHidden();

  await button(page, 'Pay next instalment').click();
  const checkout = await checkOut(page, 'PAY NOW');
  expect(checkout.url()).toContain('?code=&installment_id=tax-season-scheme&installment_plan_ids=tax-season-plan-3&');
  await pay(page, checkout);
  await expect(button(page, 'Pay next instalment')).toBeHidden();
});

test('who lost access over instalments is asked only for those, and gets back in', async ({ page }) => {
  await enter(page, members.assistant);
  await open(page, 'Lessons', lesson('picking-ideas', 1));
  await expect(page.getByText('once you have paid your next instalment')).toBeVisible();
  await open(page, 'Cohort', { ...PICKING, is_part_of_ship: 'true', url_prefix: 'community.example/', slug: 'year' });
  await button(page, '1. Finding ideas').click();
  const checkout = await checkOut(page, '1. How this cohort works');
  expect(checkout.url()).toContain(
    '?code=&installment_id=stock-picking-scheme&installment_plan_ids=stock-picking-plan-2,stock-picking-plan-3,&',
  );
  await pay(page, checkout);
  await expect(button(page, 'Pay Next Instalment')).toBeHidden();
  await button(page, '1. How this cohort works').click();
  await expect(exactText(page, 'Module 1.1')).toBeVisible();
});

test('who paid in full and lost access buys anew, unless the cohort has ended', async ({ page, backend }) => {
  const cohort = cohortByCode(backend.state, PICKING.refCode);
  cohort.buyers[cast.leela]!.isLapsed = true;
  cohort.c_status = 'CompletedByZove';
  await enter(page, members.paying);
  await open(page, 'Cohort', PICKING);
  await expect(exactText(page, 'Sold out')).toBeVisible();
  await expect(page.getByText(/Instalment|Offers and Discounts/)).toHaveCount(0);

  cohort.c_status = 'PublishedAndSelling';
  await button(page, 'Back').click();
  await open(page, 'Cohort', PICKING);
  await expect(exactText(page, '₹ 1178.82')).toBeVisible();
  await expect(exactText(page, '₹1,179')).toBeVisible();
  await expect(page.getByText(/Instalment/)).toHaveCount(0);
  const checkout = await checkOut(page, 'BUY NOW');
  await expect(checkout.getByText('₹1178.82')).toBeVisible();
  await pay(page, checkout);
  await expect(exactText(page, 'BUY NOW')).toBeHidden();
});

test('a buffer period is announced once, and its button opens the payment sheet', async ({ page, backend }) => {
  await enter(page, members.moderator);
  await open(page, 'Cohort', PICKING);
  await expect(page.getByText(/access to this cohort for 3 days/)).toBeVisible();
  await button(page, 'Pay due instalment').click();
  await expect(sheetOf(page).getByText(/^Buffer Unlocked/)).toBeVisible();
  expect(bodiesOf(backend, 'updateBufferNudgeSeen')).toEqual([{ buffer_days_nudge_seen: true }]);
  await button(sheetOf(page), 'Close').click();
  await expect(page.getByText(/^Buffer period unlocked! Please pay your due instalment\./)).toBeVisible();
  await expect(button(page, 'Close reminder')).toBeHidden();
});

test('a push opens a class whose module was unlocked after the cohort page loaded', async ({ page, backend }) => {
  await enter(page, members.reader);
  await open(page, 'Cohort', PICKING);
  await expect(page.getByText(/^Module will unlock/).first()).toBeVisible();
  cohortByCode(backend.state, PICKING.refCode).is_drip_on = false;
  await open(page, 'LessonRedirection', {
    course_ref_code: PICKING.refCode,
    module_id: 'picking-value',
    content_obj_id: 'picking-value-3',
  });
  await expect(button(page, 'Click here to join live class')).toBeVisible();

  cohortByCode(backend.state, PICKING.refCode).modules[2]!.contents[2]!.live_class_obj!.is_webinar_ended = true;
  await open(page, 'Lessons', lesson('picking-value', 3));
  await comeBack(page);
  await expect(exactText(page, 'This class is over')).toBeVisible();
  await expect(page.getByText(/join live class/).filter({ visible: true })).toHaveCount(0);
});

test('the device limit leads back to the cohort page', async ({ page, backend }) => {
  await enter(page, members.reader);
  backend.state.logins = { active: 3, limit: 3 };
  await open(page, 'Cohort', { refCode: 'tax-season' });
  await expect
    .poll(async () => (await screensOf(page)).at(-1))
    .toMatchObject({
      name: 'LogoutAllInitialScreen',
      params: { courseRef: 'tax-season', isCohort: true, loggedInDevicesCount: 3, limit: 2 },
    });
});

test('the owner pages through locked modules, and the curriculum follows', async ({ page }) => {
  await enter(page, members.creator);
  await open(page, 'Cohort', PICKING);
  await button(page, '1. How this cohort works').click();
  await expect(exactText(page, 'Module 1.1')).toBeVisible();
  await expect(button(page, 'Previous')).toBeHidden();
  await open(page, 'Lessons', lesson('picking-reading', 3));
  await expect(exactText(page, 'Module 2.3')).toBeVisible();
  await button(page, 'Next').click();
  await expect(button(page, 'Start live class')).toBeDisabled();
  await expect(page.getByText('at least 2 hours')).toBeVisible();
  await button(page, 'Next').click();
  await expect(exactText(page, 'Post class message')).toBeVisible();
  await button(page, 'Back').click();
  await expect(button(page, '2. The margin of safety')).toBeInViewport();
  expect(page.context().pages()).toHaveLength(1);
});

test('each assignment keeps its own file through moves and failures', async ({ page, backend }) => {
  await enter(page, members.reader);
  await open(page, 'Lessons', lesson('picking-reading', 2));
  async function leaveBy(name: string, answer: string) {
    await button(page, name).click();
    await expect(dialogOf(page)).toContainText('Are you sure you want to proceed without submitting?');
    await button(dialogOf(page), answer).click();
  }
  const failUpload = backend.hold('uploadCourseFile', { status: 413, body: { message: 'Larger than 20 MB' } });
  await pickFile(page, 'Upload Submission', file('summary.pdf'));
  await expect.poll(() => backend.callsOf('uploadCourseFile')).toHaveLength(1);
  await leaveBy('Back', 'Continue');
  await leaveBy('Next', 'Yes');
  await expect(exactText(page, 'Module 2.3')).toBeVisible();
  await pickFile(page, 'Upload Submission', file('rivals.pdf'));
  await expect(button(page, 'Submit')).toBeEnabled();
  failUpload();
  await expect(button(page, 'rivals.pdf')).toBeEnabled();

  await leaveBy('Previous', 'Yes');
  await expect(exactText(page, 'Larger than 20 MB')).toBeInViewport();
  await expect(button(page, 'Submit')).toBeDisabled();
  await button(page, 'Try again').click();
  backend.next('submitAssign', { status: 500 });
  await button(page, 'Submit').click();
  await expect.poll(() => backend.callsOf('submitAssign')).toHaveLength(1);
  await button(page, 'Submit').click();
  await expect(exactText(page, 'Submission sent for review')).toBeVisible();
  await expect(button(page, 'Re-upload Submission')).toBeVisible();
  expect(bodiesOf(backend, 'submitAssign').at(-1)).toMatchObject({
    content_id: 'picking-reading-2',
    submission: { file_name: 'summary.pdf', file_url: expect.stringContaining('summary.pdf'), text: '' },
  });
  await expect
    .poll(() => bodiesOf(backend, 'refreshProgress'))
    .toMatchObject([{ lessonId: 'picking-reading-2', status: 'COMPLETED' }]);

  await page.setViewportSize({ width: 320, height: 568 });
  await pickFile(page, 'Re-upload Submission', file('better.pdf'));
  await expect(button(page, 'Submit')).toBeInViewport({ ratio: 1 });
});

test('a quiz asks before it is left, and shows its marks even if the progress report fails', async ({
  page,
  backend,
}) => {
  await enter(page, members.reader);
  await open(page, 'Lessons', lesson('picking-ideas', 4));
  const option = (name: string) => page.getByRole('radio', { name, exact: true });
  await button(page, 'Start Quiz').click();
  await option('A loan to the company').click();
  await button(page, 'Back').click();
  await button(dialogOf(page), 'Exit').click();
  await button(page, 'Start Quiz').click();
  await expect(button(page, 'Next')).toBeDisabled();
  for (const name of ['A part of the business', '18']) {
    await option(name).click();
    await button(page, 'Next').click();
  }
  await expect(exactText(page, 'Module 1.4 - 3 of 3')).toBeVisible();
  await option('Steady margins as costs rise').click();
  backend.next('refreshProgress', { status: 500 });
  const answer = backend.hold('submitQuiz');
  await button(page, 'Submit').click();
  await expect(button(page, 'Submit')).toBeDisabled();
  answer();
  await expect(exactText(page, 'Your marks: 2/3')).toBeVisible();

  await button(page, 'View Results').click();
  await button(page, 'Next').click();
  await expect(page.getByLabel('18, your answer')).toBeVisible();
  await expect(page.getByLabel('20, right answer')).toBeVisible();
  await button(page, 'Next').click();
  await button(page, 'Exit').click();
  await expect.poll(() => namesOf(page)).toEqual(['Home']);
});

test('an audio lesson heard to its end at double speed is reported as completed', async ({ page, backend }) => {
  await enter(page, members.reader);
  await open(page, 'Lessons', lesson('picking-ideas', 3));
  await button(page, 'Speed, 1 x').click();
  await page.getByRole('radio', { name: '2 x' }).click();
  await button(page, 'Forward 5 seconds').click();
  await button(page, 'Play').click();
  await expect(button(page, 'Replay')).toBeVisible({ timeout: 30_000 });
  await expect
    .poll(() => bodiesOf(backend, 'refreshProgress'))
    .toMatchObject([{ type: 'audio', status: 'COMPLETED', moduleLength: 4 }]);
  await button(page, 'Replay').click();
  await expect(button(page, 'Show controls')).toBeVisible();
});

test('the forum returns a failed comment and a failed like, and replies, edits and deletes', async ({
  page,
  backend,
}) => {
  await enter(page, members.reader);
  await open(page, 'Lessons', lesson('picking-ideas', 2));
  const input = page.getByPlaceholder('Write a comment');
  await button(page, 'Add a comment').click();
  await input.fill('Unsent');
  await button(page, 'Back').click();
  await button(page, 'Cancel').click();
  await expect(input).toHaveValue('Unsent');
  backend.next('addCommentLike', { status: 500 });
  await button(page, 'Like').click();
  await expect.poll(() => bodiesOf(backend, 'addCommentLike')).toMatchObject([{ reaction_action_type: 'add' }]);
  await expect(button(page, 'Like')).toBeVisible();

  await button(page, 'Comment').click();
  await input.fill('Only two for me');
  backend.next('addCommentReply', { status: 500 });
  await button(page, 'Send').click();
  await expect.poll(() => backend.callsOf('addCommentReply')).toHaveLength(1);
  await expect(input).toHaveValue('Only two for me');
  await expect(page.getByText(/^Replying to: Meera/)).toBeVisible();
  await button(page, 'Send').click();
  await expect(button(page, 'Hide Replies')).toBeVisible();

  await input.fill('Half a thought');
  await button(page, 'Comment options').click();
  await page.getByRole('menuitem', { name: 'Edit' }).click();
  await expect(input).toHaveValue('Only two for me');
  await button(page, 'Cancel edit').click();
  await expect(input).toHaveValue('Half a thought');
  await button(page, 'Comment').click();
  await button(page, 'Cancel reply').click();
  await expect(input).toHaveValue('Half a thought');

  await button(page, 'Comment options').click();
  await page.getByRole('menuitem', { name: 'Edit' }).click();
  await input.fill('Four, on second thought');
  await button(page, 'Send').click();
  await expect(input).toHaveValue('Half a thought');
  await expect(exactText(page, 'Four, on second thought')).toBeVisible();
  await button(page, 'Comment options').click();
  await page.getByRole('menuitem', { name: 'Edit' }).click();
  await button(page, 'Comment options').click();
  await page.getByRole('menuitem', { name: 'Delete' }).click();
  await button(dialogOf(page), 'Delete').click();
  await expect(button(page, 'Hide Replies')).toBeHidden();
  await expect(input).toHaveValue('Half a thought');

  await input.fill('Does a bank count?');
  await button(page, 'Send').click();
  await expect(button(page, 'Comment')).toHaveCount(2);
});

test('in a long forum a new comment is in view, and a reply leaves the list where it is', async ({ page, backend }) => {
  const [post] = backend.state.lessonForum.filter(({ parent }) => parent === 'picking-ideas-2');
  backend.state.lessonForum.unshift(
    ...Array.from({ length: 25 }, (_, at) => ({ ...post!, id: `old-${at}`, text: `Thought ${at}` })),
  );
  await enter(page, members.reader);
  await open(page, 'Lessons', lesson('picking-ideas', 2));
  await button(page, 'Add a comment').click();
  const input = page.getByPlaceholder('Write a comment');
  const old = exactText(page, 'Thought 8');
  await expect(async () => {
    await page.mouse.move(200, 400);
    await page.mouse.wheel(0, 400);
    await expect(old).toBeInViewport({ timeout: 300 });
  }).toPass();

  const reads = backend.callsOf('getCohortForum').length;
  const { y: place } = (await old.boundingBox())!;
  await page.getByTestId('thread').filter({ has: old }).getByRole('button', { name: 'Comment', exact: true }).click();
  await input.fill('Mine too');
  await button(page, 'Send').click();
  await expect(exactText(page, 'Mine too')).toBeInViewport();
  expect((await old.boundingBox())!.y).toBeCloseTo(place, -1);
  await button(page, 'Hide Replies').click();
  await expect(button(page, 'View 1 Reply')).toBeVisible();
  expect(backend.callsOf('getCohortForum')).toHaveLength(reads);

  // The other pages don't delay it.
  backend.next('getCohortForum', {}, { until: new Promise(() => {}) });
  await input.fill('A new thought');
  await button(page, 'Send').click();
  await expect(exactText(page, 'A new thought')).toBeInViewport();
});

test('"Next" shows the lesson also when the tabs were raised', async ({ page }) => {
  await enter(page, members.reader);
  await open(page, 'Lessons', lesson('picking-ideas', 1));
  await button(page, 'Enlarge the tabs').click();
  await expect(button(page, 'Show the lesson')).toBeVisible();
  await button(page, 'Next').click();
  await expect(button(page, 'Enlarge the tabs')).toBeVisible();
  await expect(exactText(page, 'Module 1.2')).toBeVisible();
});

test('the way to the payment summary shows only while the summary is out of sight', async ({ page }) => {
  await enter(page, members.silent);
  await open(page, 'Cohort', PICKING);
  const jump = button(page, 'View payment summary');
  await jump.click();
  await expect(jump).toBeHidden();
  await open(page, 'Home');
  await page.setViewportSize({ width: 390, height: 4000 });
  await open(page, 'Cohort', PICKING);
  await expect(exactText(page, 'BUY NOW')).toBeVisible();
  await expect(jump).toBeHidden();
});
