import { ballot } from '../../sample-backend/posts/everyKind';
import { post } from '../../sample-backend/posts/store';
import { button, enter, expect, field, members, namesOf, open, test } from '../app';
import { save, saveAndSee } from '../helpers/forms';
import { loseNetwork } from '../helpers/network';

const refused = { status: 400, body: { message: 'Not saved.' } };

test('an error goes with the next attempt, and with its page', async ({ page, backend }) => {
  const message = page.getByText('Not saved.');
  await enter(page, members.creator);
  await open(page, 'AccountSettings');
  backend.next('updateAccountSettings', refused);
  await saveAndSee(page, 'Not saved.');
  const respond = backend.hold('updateAccountSettings', refused);
  await save(page);
  await expect(button(page, 'Save')).toBeHidden();
  expect(await message.isVisible()).toBe(false);
  respond();
  await expect(message).toBeVisible();

  await open(page, 'SupportSettings');
  await expect(page.getByRole('switch', { name: 'Allow Notification' })).toBeVisible();
  expect(await message.isVisible()).toBe(false);
});

test('the report of a save moves along to the page that follows', async ({ page }) => {
  await enter(page, members.creator);
  await open(page, 'SharePost');
  await field(page, 'Text of the post').fill('Good morning');
  await button(page, 'Post').click();
  await expect(page.getByText(/^Post added successfully/)).toBeVisible();
  expect(await namesOf(page)).toEqual(['Home']);
});

test('the message on a step page covers no button', async ({ page }) => {
  await enter(page, members.creator);
  await open(page, 'AddCollabNumberScreen');
  await button(page, 'Continue').click();
  const message = await page.getByText('Please enter name').boundingBox();
  const next = await button(page, 'Continue').boundingBox();
  expect(message!.y + message!.height).toBeLessThan(next!.y);
});

test('a dialog about a save opens only over its own page', async ({ page, backend }) => {
  const dialog = page.getByText('Successfully updated your account settings!');
  await enter(page, members.creator);
  await open(page, 'AccountSettings');
  const respond = backend.hold('updateAccountSettings');
  await save(page);
  await open(page, 'SupportSettings');
  const response = page.waitForResponse(/edituseraccountsettings/);
  respond();
  await response;
  await page.getByRole('switch', { name: 'Allow Notification' }).click();
  await expect(page.getByText('Successfully updated')).toBeVisible();
  expect(await dialog.isVisible()).toBe(false);
  await button(page, 'Back').click();
  await expect(dialog).toBeVisible();
});

test("a gateway's plain text is not shown to members", async ({ page, backend }) => {
  const body = 'upstream connect error or disconnect/reset before headers';
  await enter(page, members.creator);
  backend.next('getSupportSettings', { status: 503, body });
  await open(page, 'SupportSettings');
  await expect(page.getByText('Request failed. Please try again!')).toBeVisible();
  await open(page, 'AccountSettings');
  backend.next('updateAccountSettings', { status: 500, body: 'Internal Server Error' });
  await save(page);
  await expect(page.getByTestId('snackbar')).toBeVisible();
  await expect(page.getByText(/upstream|Internal/)).toHaveCount(0);
});

test('without a connection a like, a vote and a page say so', async ({ page, backend }) => {
  backend.reset('plainFeed');
  backend.state.posts = [post({ activity_id: 'a1', ...ballot('Tea or coffee?', { Tea: 1, Coffee: 1 }) })];
  await enter(page, members.reader);
  const message = page.getByText(/^No connection/);
  await expect(button(page, 'Coffee')).toBeVisible();
  const restore = await loseNetwork(page);
  for (const name of ['Like', 'Coffee']) {
    await button(page, name).click();
    await expect(message, name).toBeVisible();
    await button(page, 'OK').click();
    await expect(message).toBeHidden();
  }
  for (const [route, params] of [
    ['WebinarSingleDetailedPage', { refCode: 'budget' }],
    ['CoursePreview', { refCode: 'abroad' }],
    ['SupportSettings', {}],
  ] as const) {
    await open(page, route, params);
    await expect(message.filter({ visible: true }), route).toBeVisible();
    await button(page, 'Back').last().click();
  }
  await restore();
});

test('the same message again has a time of its own', async ({ page }) => {
  await page.clock.install();
  await enter(page, members.creator);
  await open(page, 'AddCollabNumberScreen');
  await expect(button(page, 'Continue')).toBeVisible();
  await page.clock.pauseAt(Date.now() + 600_000);
  const message = page.getByText('Please enter name');
  await button(page, 'Continue').click();
  await page.clock.runFor(3000);
  await expect(message).toBeVisible();
  await button(page, 'Continue').click();
  await page.clock.runFor(2000);
  await expect(message).toBeVisible();
  await page.clock.runFor(2000);
  await expect(message).toBeHidden();
});
