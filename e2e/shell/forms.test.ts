import type { Locator, Page } from '@playwright/test';

import type { SampleBackend } from '../../sample-backend/server';
import {
  button,
  enter,
  exactText,
  expect,
  field,
  members,
  namesOf,
  open,
  pickFile,
  pickPicture,
  radio,
  test,
} from '../app';
import { enterWith } from '../helpers/posts';
import { stops } from '../visits/all';
import { type FormRow, forms as areas } from '../visits/forms';
import { resolve } from '../visits/visit';

/** What else a form needs before it can be sent. */
const prepare: Record<string, (page: Page) => Promise<void>> = {
  async AddNewCourse(page) {
    await button(page, 'Upload your course cover image/trailer').click();
    await pickFile(page, 'Upload cover pic');
    await expect(button(page, 'Remove cover')).toBeVisible();
    await pickFile(page, 'Upload file', 'sample-backend/media/document.pdf');
    await expect(button(page, 'Open file of Lesson 1')).toBeVisible();
  },
};

/** Controls of values that can be changed and changed back. */
const KINDS = ['textbox', 'switch', 'checkbox'] as const;
type Kind = (typeof KINDS)[number] | 'radio';

/** A reward refuses the digit that makes it too high, and a date can't lose its last one. */
const UNSTEADY = '[aria-label="Select all"], [aria-label="Reward %"], [type="date"]';

const controls = (page: Page, kind: Kind) =>
  page
    .getByRole(kind, { disabled: false })
    .and(page.locator(`:not([readonly], [placeholder^="Search"], ${UNSTEADY})`))
    .filter({ visible: true });

const firstControl = (page: Page) =>
  controls(page, 'textbox')
    .or(controls(page, 'switch'))
    .or(controls(page, 'checkbox'))
    .or(controls(page, 'radio'))
    .first();

const back = (page: Page) =>
  button(page, /^(Back|Close)$/)
    .filter({ visible: true })
    .last()
    .click();

const isOpen = async (page: Page, route: string) => (await namesOf(page)).at(-1) === route;
const expectClosed = (page: Page, route: string) =>
  expect.poll(() => isOpen(page, route), `${route} closes`).toBe(false);

async function openForm(page: Page, { state }: SampleBackend, route: string, row: Opened) {
  row.store?.(state);
  const { params } = stops.find((stop) => stop.route === route)!;
  await open(page, route, resolve(row.params ?? params, state, new URL(page.url()).origin));
  await expect(firstControl(page), route).toBeVisible();
}

async function change(control: Locator, kind: Kind) {
  if (kind !== 'textbox') return control.click();
  await control.press('End');
  await control.press('1');
}

const changeBack = (control: Locator, kind: Kind) =>
  kind === 'textbox' ? control.press('Backspace') : control.click();

type Opened = Pick<FormRow, 'params' | 'store' | 'hasNoText' | 'cascades'>;

async function asksOnlyAboutChanges(page: Page, backend: SampleBackend, route: string, row: Opened) {
  await openForm(page, backend, route, row);
  for (const kind of KINDS) {
    const all = await controls(page, kind).all();
    for (const control of row.cascades ? all.slice(-1) : all) {
      await change(control, kind);
      await changeBack(control, kind);
    }
  }
  await back(page);
  await expectClosed(page, route);

  await openForm(page, backend, route, row);
  let lastKind: Kind = 'textbox';
  for (const kind of [...KINDS, 'radio'] as const) {
    const control = controls(page, kind).last();
    if (!(await control.count())) continue;
    lastKind = kind;
    await change(control, kind);
    await back(page);
    await button(page, /^(Cancel|No ! STAY HERE)$/).click();
    expect(await isOpen(page, route), `${route}: ${kind}`).toBe(true);
    if (kind !== 'radio') await changeBack(control, kind);
  }
  const kind = row.hasNoText ? lastKind : 'textbox';
  const last = controls(page, kind).last();
  // Another choice can have hidden the field.
  if (await last.count()) await change(last, kind);
  await back(page);
  await button(page, /^(Discard|Yes ! GO BACK)$/).click();
  await expectClosed(page, route);
}

async function fillIn(page: Page, route: string, { fill, choose, opener, picture: upload, hasNoText }: FormRow) {
  await prepare[route]?.(page);
  if (upload) {
    await pickFile(page, upload);
    await expect(page.getByLabel('Uploading image')).toBeHidden();
  }
  for (const [label, text] of Object.entries(fill ?? {}))
    await page.getByLabel(label, { exact: true }).last().fill(text);
  if (opener) await button(page, opener).click();
  if (choose) await radio(page, choose).click();
  if (!fill) await change(firstControl(page), hasNoText ? 'switch' : 'textbox');
}

/** What the first control shows. */
const shown = (page: Page) =>
  firstControl(page).evaluate((control) => {
    const { type, checked, value, ariaChecked } = control as HTMLInputElement;
    return type === 'checkbox' ? checked : (value ?? ariaChecked);
  });

async function leaveWhileSending(page: Page, route: string) {
  await back(page);
  await expect(exactText(page, "This is still being sent. You can leave; we'll tell you how it ends.")).toBeVisible();
  await button(page, 'Leave').click();
  await expectClosed(page, route);
}

async function tellsHowSendingEnds(page: Page, backend: SampleBackend, route: string, row: FormRow) {
  const send = () => button(page, row.send ?? 'Save').click();
  const leave = () => leaveWhileSending(page, route);
  await openForm(page, backend, route, row);
  await fillIn(page, route, row);
  const entered = await shown(page);
  const refuse = backend.hold(row.to, { status: 500, body: { message: 'Not today.' } });
  await send();
  await back(page);
  await button(page, 'Stay').click();
  expect(await isOpen(page, route)).toBe(true);
  await leave();
  refuse();
  await expect(exactText(page, row.failed ?? `${row.subject}: Not today.`)).toBeVisible();

  await openForm(page, backend, route, row);
  expect(await shown(page), `${route} has what wasn't saved`).toBe(entered);
  const accept = backend.hold(row.to);
  await send();
  await leave();
  accept();
  await expect(exactText(page, row.done)).toBeVisible();
}

const checks = {
  'leaving asks once about a change, and never without one': asksOnlyAboutChanges,
  'leaving goes on sending, and the outcome is told': tellsHowSendingEnds,
};

for (const [area, forms] of Object.entries(areas)) {
  for (const [title, check] of Object.entries(checks)) {
    test(`${area}: ${title}`, async ({ page, backend }) => {
      test.setTimeout(60_000 + Object.keys(forms).length * 30_000);
      await enter(page, members.creator);
      for (const [route, row] of Object.entries(forms)) await test.step(route, () => check(page, backend, route, row));
    });
  }
}

test('a form that is opened again while its save runs has what was saved', async ({ page, backend }) => {
  test.setTimeout(90_000);
  await enter(page, members.creator);
  const { account, community, services } = areas;
  const rows = Object.entries({ ...account, ...community, ...services });
  for (const name of ['UserProfileSettings', 'CommunityProfile', 'AddNewServicePersonalInteraction'])
    await test.step(name, async () => {
      const [route, row] = rows.find(([key]) => key === name)!;
      await openForm(page, backend, route, row);
      const before = await shown(page);
      await fillIn(page, route, row);
      const entered = await shown(page);
      const accept = backend.hold(row.to);
      await button(page, row.send ?? 'Save').click();
      await leaveWhileSending(page, route);

      await openForm(page, backend, route, row);
      expect(await shown(page)).toBe(before);
      accept();
      await expect.poll(() => shown(page)).toBe(entered);
      await back(page);
      await expectClosed(page, route);
    });
});

test('leaving asks while a picture uploads', async ({ page, backend }) => {
  await enter(page, members.creator);
  for (const route of ['UserProfileSettings', 'UserBioSettings']) {
    await open(page, route);
    backend.hold('uploadUserProfilePic');
    await pickPicture(page, 'Change the picture');
    await expect.poll(() => backend.callsOf('uploadUserProfilePic').length, route).toBeGreaterThan(0);
    await back(page);
    await button(page, 'Discard').click();
    await expectClosed(page, route);
  }
});

test('a form that sends nothing itself asks too', async ({ page, backend }) => {
  test.setTimeout(90_000);
  backend.reset('accessNew');
  await enter(page, members.creator);
  for (const route of ['AddNewServiceAskQuestionPersonalInteraction', 'SolveQueriesScreen'])
    await test.step(route, () => asksOnlyAboutChanges(page, backend, route, {}));
  await test.step('AskQuestion', () => asksOnlyAboutChanges(page, backend, 'AskQuestion', { hasNoText: true }));
});

test('an order asks until it is as it was', async ({ page, backend }) => {
  await enter(page, members.creator);
  const { params } = stops.find(({ route }) => route === 'SortBanner')!;
  await open(page, 'SortBanner', resolve(params, backend.state, ''));
  await button(page, 'Move down').first().click();
  await back(page);
  await button(page, 'Cancel').click();
  await button(page, 'Move up').nth(1).click();
  await back(page);
  await expectClosed(page, 'SortBanner');
});

test('a refused save shows the field that it is about', async ({ page }) => {
  await enter(page, members.creator);
  await open(page, 'UserProfileSettings');
  const firstName = field(page, 'First name');
  await firstName.fill('');
  await button(page, 'Add More Links').click();
  await button(page, 'Save').click();
  await expect(exactText(page, 'Please set first name')).toBeVisible();
  await expect(firstName).toBeFocused();
  await expect(firstName).toBeInViewport();
  await firstName.fill('Ishaan');
  await button(page, 'Save').click();
  await expect(field(page, 'Link to any website').last()).toBeFocused();

  // There is no cursor in a choice of feeds.
  await open(page, 'AddOppurtunity', {
    currentItem: { _id: 'job-analyst', title: 'a', description: 'b', price_range: 1 },
  });
  const feeds = page.getByRole('checkbox', { name: 'Markets' });
  await expect(field(page, 'Enter Title')).toBeVisible();
  await page.setViewportSize({ width: 390, height: 500 });
  await expect(feeds).not.toBeInViewport();
  await button(page, 'Save').last().click();
  await expect(exactText(page, 'Please select at least one feed.')).toBeVisible();
  await expect(feeds).toBeInViewport();
});

test('a button that closes a sheet asks first, however often it is pressed', async ({ page }) => {
  await enter(page, members.creator);
  await open(page, 'UserProfileSettings');
  await button(page, 'Edit').click();
  const sheet = page.getByTestId('sheet');
  const address = sheet.getByRole('textbox');
  await expect(address).toBeFocused();
  await address.fill('asha@example.org');
  for (let time = 0; time < 2; time++) {
    await button(sheet, 'Close').click();
    await button(page, 'Cancel').click();
    await expect(address).toHaveValue('asha@example.org');
  }
  // A link that opens another screen hides the sheet too.
  await open(page, 'AccountSettings');
  await button(page, 'Cancel').click();
  await expect(address).toHaveValue('asha@example.org');
  expect((await namesOf(page)).at(-1)).toBe('UserProfileSettings');
  await button(sheet, 'Close').click();
  await button(page, 'Discard').click();
  await expect(sheet).toBeHidden();
});

test('the share sheet asks before anything discards a note', async ({ page, backend }) => {
  await enterWith(page, backend, members.reader, 'a3');
  const note = page.getByPlaceholder('Say something about this...');
  const pressBackdrop = () => page.mouse.click(195, 20);

  await button(page, 'Share').click();
  await expect(note).toBeFocused();
  await pressBackdrop();
  await expect(note).toBeHidden();

  await button(page, 'Share').click();
  await expect(note).toBeFocused();
  await note.fill('Read this');
  for (const leave of [
    pressBackdrop,
    () => page.keyboard.press('Escape'),
    () => button(page, 'Copy Link').click(),
    () => button(page, 'Share Link').click(),
    () => open(page, 'NotificationCenter'),
  ]) {
    await leave();
    await button(page, 'Cancel').click();
    await expect(note).toHaveValue('Read this');
  }
  await expect.poll(() => namesOf(page)).toEqual(['Home']);
  await button(page, 'Copy Link').click();
  await button(page, 'Discard').click();
  await expect(exactText(page, 'Link copied!')).toBeVisible();
  await expect(note).toBeHidden();
});

test('"Next" in a lesson asks before it drops a comment', async ({ page }) => {
  await enter(page, members.reader);
  await open(page, 'Lessons', { refCode: 'stock-picking', moduleId: 'picking-ideas', lessonId: 'picking-ideas-2' });
  await button(page, 'Add a comment').click();
  const comment = page.getByPlaceholder('Write a comment');
  await comment.fill('Unsent');
  await button(page, 'Show the lesson').click();
  await button(page, 'Next').click();
  await button(page, 'Cancel').click();
  await button(page, 'Add a comment').click();
  await expect(comment).toHaveValue('Unsent');
});
